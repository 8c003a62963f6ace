import type { LinearGradientProps } from 'expo-linear-gradient';
import { View, type ViewStyle } from 'react-native';

/** From left to right, as all of ours: the library would measure each one, and draw it a second time for its angle. */
export const LinearGradient = ({ colors, style, ...view }: LinearGradientProps) => (
  <View
    {...view}
    style={[style, { backgroundImage: `linear-gradient(90deg, ${colors.join(', ')})` } as ViewStyle]}
  />
);
