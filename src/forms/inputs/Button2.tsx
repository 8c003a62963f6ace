import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  StyleSheet,
  Text,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { sizes, TOUCH_TARGET } from '@/theme/metrics';

export interface Button2Props {
  text?: string;
  onPress?: () => void;
  /** Drawn in place of the label. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  styleText?: StyleProp<TextStyle>;
  /** Shows a spinner and blocks presses. */
  loading?: boolean;
  disabled?: boolean;
  testID?: string;
  accessibilityLabel?: string;
}

/** The rounded action button. It has no guard against quick presses: the caller sets `loading` or `disabled` meanwhile. */
export function Button2({
  text = '',
  onPress,
  children,
  style,
  styleText,
  loading = false,
  disabled = false,
  testID = 'Undefined',
  accessibilityLabel,
}: Button2Props) {
  // A disabled button still takes the touch, with its feedback: only `loading` switches the touchable itself off.
  return (
    <TouchableOpacity
      testID={testID}
      disabled={loading}
      aria-disabled={disabled || loading}
      aria-busy={loading}
      accessibilityLabel={accessibilityLabel ?? (text || undefined)}
      onPress={() => {
        if (!disabled && !loading) onPress?.();
      }}
      style={[styles.frame, disabled && styles.disabled, style]}
    >
      {children ?? (
        <Text
          style={[styles.label, disabled && styles.labelDisabled, styleText, loading && styles.besideSpinner]}
        >
          {text}
        </Text>
      )}
      {loading ? <ActivityIndicator color={colors.textOverSecondary} style={styles.spinner} /> : null}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    padding: 10,
    minHeight: TOUCH_TARGET,
    maxWidth: '100%',
    borderRadius: 30,
    backgroundColor: colors.secondary,
  },
  disabled: { backgroundColor: colors.disabled },
  label: {
    textAlign: 'center',
    fontFamily: fonts.semiBold,
    fontSize: sizes.smallFont,
    color: colors.textOverSecondary,
  },
  labelDisabled: { color: colors.txtDarkGrey },
  besideSpinner: { marginRight: 40 },
  spinner: { position: 'absolute', right: 7, top: 0, bottom: 0 },
});
