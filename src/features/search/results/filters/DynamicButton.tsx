import { ActivityIndicator, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Icon, type IconProps } from '@/components/atoms/Icon';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { Typography } from '@/components/atoms/Typography';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { TOUCH_TARGET } from '@/theme/metrics';

export interface DynamicButtonProps {
  title: string;
  onPress: () => void;
  /** Of the title, while the button isn't active. */
  color?: string;
  iconLeft?: IconProps;
  iconRight?: IconProps;
  /** Follows the title in brackets. */
  number?: number;
  active?: boolean;
  activeColor?: string;
  disabled?: boolean;
  /** The number is on its way. */
  loading?: boolean;
  /** One of several choices, and not a command. */
  isChoice?: boolean;
  customStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A rounded button, filled while it is active. */
export function DynamicButton({
  title,
  onPress,
  color = colors.primary,
  iconLeft,
  iconRight,
  number,
  active = false,
  activeColor = colors.primary,
  disabled = false,
  loading = false,
  isChoice = false,
  customStyle,
  testID,
}: DynamicButtonProps) {
  const isFilled = active || disabled;
  const contentColor = isFilled ? colors.trueWhite : colors.primary;
  const fill = disabled ? colors.grey : activeColor;
  const count = number && !loading ? ` (${number})` : '';
  return (
    <TouchableOpacity
      testID={testID}
      accessibilityRole={isChoice ? 'radio' : 'button'}
      accessibilityLabel={title + count}
      aria-checked={isChoice ? active : undefined}
      aria-busy={loading}
      disabled={disabled}
      onPress={onPress}
      style={[
        styles.button,
        {
          borderColor: isFilled ? fill : colors.primary,
          backgroundColor: isFilled ? fill : colors.trueWhite,
        },
        customStyle,
      ]}
    >
      {iconLeft ? <Icon color={contentColor} {...iconLeft} /> : null}
      <Typography
        fontSize={14}
        fontFamily={fonts.semiBold}
        color={isFilled ? colors.trueWhite : color}
        style={styles.title}
      >
        {title + count}
      </Typography>
      {iconRight ? <Icon color={contentColor} {...iconRight} /> : null}
      {loading ? (
        <ActivityIndicator size="small" color={contentColor} accessibilityLabel="Chargement en cours" />
      ) : null}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 22,
  },
  title: { flexShrink: 1, textAlign: 'center' },
});
