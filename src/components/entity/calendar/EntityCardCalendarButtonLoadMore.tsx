/*
 * Shows a text button with an icon on a chosen side, greyed and closed to presses when disabled.
 */
import { StyleSheet, TouchableOpacity, type StyleProp, type ViewStyle } from 'react-native';
import { TextIcon } from '@/components/atoms/TextIcon';
import { colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/metrics';

export interface EntityCardCalendarButtonLoadMoreProps {
  title: string;
  iconName: string;
  iconPosition: 'left' | 'right';
  disabled?: boolean;
  /**
   * Comes after the base style, so it wins where both set the same property.
   */
  styleBtn?: StyleProp<ViewStyle>;
  onPress: () => void;
}

export function EntityCardCalendarButtonLoadMore({
  title,
  iconName,
  iconPosition,
  disabled = false,
  styleBtn,
  onPress,
}: EntityCardCalendarButtonLoadMoreProps) {
  // Icon and title both take this colour, so they change together.
  const color = disabled ? colors.grey : colors.primary;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      disabled={disabled}
      aria-disabled={disabled}
      style={[styles.button, styleBtn]}
      onPress={onPress}
    >
      <TextIcon
        iconType="Entypo"
        iconName={iconName}
        iconPosition={iconPosition}
        iconColor={color}
        iconSize={20}
        styleText={{ color, fontSize: 16 }}
      >
        {title}
      </TextIcon>
    </TouchableOpacity>
  );
}

/**
 * A minimum rather than a fixed height: a larger text can stretch the button, but it never gets
 * smaller than a finger needs.
 */
const styles = StyleSheet.create({
  button: { justifyContent: 'center', minHeight: TOUCH_TARGET, paddingHorizontal: 8 },
});
