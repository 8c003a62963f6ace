import { StyleSheet, View, type ColorValue, type StyleProp, type ViewStyle } from 'react-native';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';

export interface KnobProps {
  handleDismiss?: () => void;
  color?: ColorValue;
  style?: StyleProp<ViewStyle>;
}

/** The grip bar of a sheet. Who cannot see it closes the sheet by the back key or the area beside it. */
export function Knob({ handleDismiss, color, style }: KnobProps) {
  return (
    <TouchableOpacity
      testID="DismissBottomSheetWrapper"
      accessible={false}
      importantForAccessibility="no-hide-descendants"
      aria-hidden
      focusable={false}
      onPress={() => handleDismiss?.()}
      style={styles.area}
    >
      <View style={[styles.bar, { backgroundColor: color }, style]} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  area: { alignItems: 'center', paddingBottom: 10 },
  bar: { width: 30, height: 3, borderRadius: 1.5, opacity: 0.8 },
});
