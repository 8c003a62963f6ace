import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  StyleSheet,
  Text,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { keepSignsWithWords } from '@/components/atoms/keepSignsWithWords';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { DOUBLE_TAP, useSinglePress } from '@/components/atoms/useSinglePress';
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
  numberOfLines?: number;
  /** Blocks presses. True shows a spinner, a number its percentage beside the label. */
  loading?: boolean | number;
  /** Above 0, presses do nothing. */
  progression?: number;
  disabled?: boolean;
  /** In the first colour of the brand rather than its second. */
  primary?: boolean;
  /** A border in place of the filling. */
  outline?: boolean;
  /** The label alone. */
  raw?: boolean;
  testID?: string;
  accessibilityLabel?: string;
}

/** The rounded action button. A double tap counts once; for as long as its action runs, the caller sets `loading`. */
export function Button2({
  text = '',
  onPress,
  children,
  style,
  styleText,
  numberOfLines,
  loading = false,
  progression = 0,
  disabled = false,
  primary = false,
  outline = false,
  raw = false,
  testID = 'Undefined',
  accessibilityLabel,
}: Button2Props) {
  const isLoading = Boolean(loading);
  const press = useSinglePress(onPress, { pause: DOUBLE_TAP, isBusy: isLoading });
  const isBare = outline || raw;
  const color = primary ? colors.primary : colors.secondary;
  // Only `loading` switches the touchable itself off. A plain `false` there would have phones' screen readers say that a
  // disabled button can be pressed.
  return (
    <TouchableOpacity
      testID={testID}
      disabled={isLoading || undefined}
      aria-disabled={disabled || isLoading}
      aria-busy={isLoading}
      accessibilityLabel={accessibilityLabel ?? (text || undefined)}
      onPress={() => {
        if (!disabled && !isLoading && progression <= 0) press();
      }}
      style={[
        styles.frame,
        !isBare && { backgroundColor: color },
        outline && { borderWidth: 2, borderColor: color },
        disabled && !isBare && styles.disabled,
        style,
      ]}
    >
      {children ?? (
        <Text
          numberOfLines={numberOfLines}
          style={[
            styles.label,
            (disabled || isBare) && styles.darkLabel,
            styleText,
            loading === true && styles.besideSpinner,
          ]}
        >
          {keepSignsWithWords(
            typeof loading === 'number' && isLoading ? `${text} (${Math.ceil(loading)}%)` : text,
          )}
        </Text>
      )}
      {loading === true ? (
        <ActivityIndicator color={isBare ? color : colors.textOverSecondary} style={styles.spinner} />
      ) : null}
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
  },
  disabled: { backgroundColor: colors.disabled },
  label: {
    textAlign: 'center',
    fontFamily: fonts.semiBold,
    fontSize: sizes.smallFont,
    color: colors.textOverSecondary,
  },
  darkLabel: { color: colors.txtDarkGrey },
  besideSpinner: { marginRight: 40 },
  spinner: { position: 'absolute', right: 7, top: 0, bottom: 0 },
});
