import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { Circle, Path, Svg } from '@/platform/drawing';

export interface LogoGlyphProps {
  width?: number;
  height?: number;
  /** Its colour fills the drawing. */
  style?: StyleProp<TextStyle>;
}

/** The sign of the brand in one colour, for small sizes. */
export function LogoGlyph({ width = 17, height = 34, style }: LogoGlyphProps) {
  const { color = 'black' } = StyleSheet.flatten(style) ?? {};
  return (
    <Svg viewBox="0 0 17 34" width={width} height={height} aria-hidden>
      <Path
        d="M2.6 8.5V30.5M14 30.5L5.4 19.5L11 13.2"
        fill="none"
        stroke={color}
        strokeWidth={4.4}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <Circle cx={13.7} cy={6.3} r={2.9} fill={color} />
    </Svg>
  );
}
