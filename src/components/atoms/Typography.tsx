import { Text as PlatformText, type ColorValue, type TextProps, type TextStyle } from 'react-native';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { keepSignsWithWords } from './keepSignsWithWords';
import { lookOf } from './lookOf';

export interface TypographyProps extends TextProps {
  /** Decides the weight alone: "body" is normal, "title" sets none, anything else is bold. */
  type?: 'body' | 'title' | (string & {});
  color?: ColorValue;
  fontSize?: number;
  fontFamily?: string;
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
      {keepSignsWithWords(children)}
    </PlatformText>
  );
}
