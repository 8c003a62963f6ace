import {
  StyleSheet,
  Text as PlatformText,
  type ColorValue,
  type TextProps,
  type TextStyle,
} from 'react-native';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';

export interface TypographyProps extends TextProps {
  /** Decides the weight alone: "body" is normal, "title" sets none, anything else is bold. */
  type?: 'body' | 'title' | (string & {});
  color?: ColorValue;
  fontSize?: number;
  fontFamily?: string;
}

const looks = new Map<string, TextStyle>();

/** One style for all texts of a look: a browser compiles each new one, which costs more than the text itself. */
function lookOf(style: TextStyle): TextStyle {
  const key = JSON.stringify(style);
  const known = looks.get(key);
  if (known) return known;
  const { look } = StyleSheet.create({ look: style });
  looks.set(key, look);
  return look;
}

export function Typography({
  type = 'body',
  color = colors.txtBlack,
  fontSize = 12,
  fontFamily,
  style,
  children = 'Default text',
  ...rest
}: TypographyProps) {
  const isBold = type !== 'body' && type !== 'title';
  // The bold cut is a family of its own: asking it for a bold weight too would thicken it twice.
  const face: TextStyle =
    isBold && !fontFamily
      ? { fontFamily: fonts.bold }
      : {
          fontFamily: fontFamily ?? fonts.regular,
          fontWeight: isBold ? 'bold' : type === 'body' ? '400' : undefined,
        };
  return (
    <PlatformText {...rest} style={[lookOf({ ...face, color, fontSize }), style]}>
      {children}
    </PlatformText>
  );
}
