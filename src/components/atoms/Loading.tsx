import { ActivityIndicator, View, type ColorValue, type StyleProp, type ViewStyle } from 'react-native';

export interface LoadingProps {
  size?: 'small' | 'large' | number;
  color?: ColorValue;
  style?: StyleProp<ViewStyle>;
}

/** A spinner in the middle of its parent. */
export function Loading({ size = 'small', color, style }: LoadingProps) {
  return (
    <View
      style={[
        { flex: 1, width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center' },
        style,
      ]}
    >
      <ActivityIndicator size={size} color={color} accessibilityLabel="Chargement en cours" />
    </View>
  );
}
