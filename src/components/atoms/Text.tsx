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

function textStyle(props: TextProps): TextStyle {
  const given = StyleSheet.flatten(props.style) ?? {};
  const accent = (['white', 'red', 'green', 'orange'] as const).find((name) => props[name]);
  return StyleSheet.flatten<TextStyle>([
    { fontFamily: props.bold ? fonts.bold : fonts.regular },
    headingNames.filter((name) => props[name]).map((name) => headings[name]),
    props.underline && { textDecorationLine: 'underline' },
    (props.center || given.textAlign === 'center') && { textAlign: 'center' },
    typeof props.onPress === 'function' && { textDecorationLine: 'underline' },
    !!props.padding && { padding: props.padding },
    props.primary && { color: colors.primary },
    accent && { color: colors[accent] },
    given,
  ]);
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
  const style = textStyle(props);

  const content = loading ? (
    <ActivityIndicator color={style.color ?? colors.primary} accessibilityLabel="Chargement en cours" />
  ) : (
    <PlatformText accessibilityRole={roleOf(props)} {...keyProps(props)} {...props} style={style} />
  );
  if (!icon) return content;

  return (
    <View style={[styles.row, style.textAlign === 'center' && styles.centred]}>
      <Icon name={icon.name} type={icon.type} style={style} />
      {content}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  centred: { width: '100%', justifyContent: 'center' },
});
