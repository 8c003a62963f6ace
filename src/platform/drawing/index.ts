/** A shape that joins these needs its line in the browser's file too. */
export { Circle, ClipPath, Defs, G, LinearGradient, Path, Rect, Stop, Svg, Text } from 'react-native-svg';
export type { GProps, SvgProps } from 'react-native-svg';
