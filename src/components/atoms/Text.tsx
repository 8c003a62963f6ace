import {
  ActivityIndicator,
  Platform,
  StyleSheet,
  Text as PlatformText,
  View,
  type GestureResponderEvent,
  type TextProps as PlatformTextProps,
  type TextStyle,
} from 'react-native';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { keepFontSizesFixed } from './fixedFontSize';
import { Icon, type IconType } from './Icon';
import { keepSignsWithWords } from './keepSignsWithWords';
import { lookOf } from './lookOf';

keepFontSizesFixed();

/** Later ones override earlier ones, field by field. */
const headings = {
  pageTitle: { fontSize: 17, fontFamily: fonts.title, color: colors.primary, textAlign: 'center' },
  pageSubTitle: { fontSize: 13, fontFamily: fonts.regular, color: colors.txtDarkGrey, textAlign: 'center' },
  h1: { fontSize: 23, fontFamily: fonts.title },
  h2: { fontSize: 19, fontFamily: fonts.title },
  h3: { fontSize: 17, fontFamily: fonts.title },
  h4: { fontSize: 15, fontFamily: fonts.title },
} satisfies Record<string, TextStyle>;

type Heading = keyof typeof headings;
const headingNames = Object.keys(headings) as Heading[];

export interface TextProps extends PlatformTextProps, Partial<Record<Heading, boolean>> {
  bold?: boolean;
  underline?: boolean;
  center?: boolean;
  primary?: boolean;
  white?: boolean;
  red?: boolean;
  green?: boolean;
  orange?: boolean;
  /** Shows an activity indicator in place of the text. */
  loading?: boolean;
  padding?: number;
  /** Drawn before the text, in its colour and size. */
  icon?: { name?: string; type?: IconType | (string & {}) };
}

/** What the props ask for; the style that comes with them overrides it. */
function ownLook(props: TextProps): TextStyle {
  const accent = (['white', 'red', 'green', 'orange'] as const).find((name) => props[name]);
  const look: TextStyle = { fontFamily: props.bold ? fonts.bold : fonts.regular };
  for (const name of headingNames) if (props[name]) Object.assign(look, headings[name]);
  if (props.underline || typeof props.onPress === 'function') look.textDecorationLine = 'underline';
  if (props.center) look.textAlign = 'center';
  if (props.padding) look.padding = props.padding;
  if (props.primary) look.color = colors.primary;
  if (accent) look.color = colors[accent];
  return lookOf(look);
}

function roleOf(props: TextProps): PlatformTextProps['accessibilityRole'] {
  if (typeof props.onPress === 'function') return 'link';
  return headingNames.some((name) => name !== 'pageSubTitle' && props[name]) ? 'header' : undefined;
}

/** A browser gives a text that can be pressed the focus, but not the key to press it with. */
function keyProps({ onPress }: TextProps): object | undefined {
  if (Platform.OS !== 'web' || typeof onPress !== 'function') return undefined;
  return {
    onKeyDown: (event: GestureResponderEvent & { key: string }) => {
      if (event.key === 'Enter') onPress(event);
    },
  };
}

export function Text(props: TextProps) {
  const { loading, icon } = props;
  const style = [ownLook(props), props.style];
  const text = (
    <PlatformText accessibilityRole={roleOf(props)} {...keyProps(props)} {...props} style={style}>
      {keepSignsWithWords(props.children)}
    </PlatformText>
  );
  if (!loading && !icon) return text;

  const look = StyleSheet.flatten(style);
  const content = loading ? (
    <ActivityIndicator color={look.color ?? colors.primary} accessibilityLabel="Chargement en cours" />
  ) : (
    text
  );
  if (!icon) return content;

  return (
    <View style={[styles.row, look.textAlign === 'center' && styles.centred]}>
      <Icon name={icon.name} type={icon.type} style={look} />
      {content}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  centred: { width: '100%', justifyContent: 'center' },
});
