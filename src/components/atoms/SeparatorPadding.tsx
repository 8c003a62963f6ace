// Only the gallery uses this file.
import { View, type StyleProp, type ViewStyle } from 'react-native';

export interface SeparatorPaddingProps {
  padding?: number | string;
  style?: StyleProp<ViewStyle>;
}

/** An empty space, twice `padding` high. */
export function SeparatorPadding({ padding = 5, style }: SeparatorPaddingProps) {
  return <View style={[style, { padding: Number.parseInt(String(padding), 10) }]} />;
}
