import {
  ActivityIndicator,
  StyleSheet,
  View,
  type ColorValue,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { PulsingDots } from './PulsingDots';
import { Text } from './Text';

export interface SpinnerProps {
  size?: 'small' | 'large' | number;
  color?: ColorValue;
  /** Shown over pulsing dots, in place of the ring. */
  text?: string;
  style?: StyleProp<ViewStyle>;
}

export function Spinner({ size = 'large', color = 'black', text, style }: SpinnerProps) {
  return (
    <View style={style}>
      {text ? (
        <>
          <Text h3 center style={styles.text}>
            {text}
          </Text>
          <PulsingDots />
        </>
      ) : (
        <ActivityIndicator size={size} color={color} accessibilityLabel="Chargement en cours" />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ text: { marginBottom: 15 } });
