/*
 * Lays out a row with an icon, a text and optional children at the start, and a spinner, label and
 * arrow at the end. The content is built once and then wrapped either in a touchable or, when
 * there is no handler, in a plain view. Two separate flags block the press: one shows that work is
 * going on, the other greys the row out and drops its trailing part.
 */
import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  StyleSheet,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Icon, type IconType } from '@/components/atoms/Icon';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { Typography } from '@/components/atoms/Typography';
import { colors } from '@/theme/colors';

export interface RowIconProps {
  /**
   * Without it the row is a plain view, though the busy spinner and the grey look still apply.
   */
  onPress?: () => void;
  text?: string;
  iconName?: string;
  iconColor?: string;
  iconType?: IconType;
  iconSize?: number;
  /** Shows the trailing label and arrow. */
  iconRight?: boolean;
  iconRightColor?: string;
  /**
   * Appears only with iconRight, and not while fullDisable is set.
   */
  rightLabel?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** Busy: not pressable, with a spinner. */
  disable?: boolean;
  /** Not available: not pressable, and grey. */
  fullDisable?: boolean;
  /**
   * Hides the trailing arrow as well as the leading icon; a trailing label stays.
   */
  hideIcon?: boolean;
  children?: ReactNode;
}

const LIGHT_GREY = '#a6a6a6';

export function RowIcon({
  onPress,
  text = 'Default text',
  iconName = 'home',
  iconColor = LIGHT_GREY,
  iconType,
  iconSize = 20,
  iconRight = false,
  iconRightColor = LIGHT_GREY,
  rightLabel,
  style,
  textStyle,
  disable = false,
  fullDisable = false,
  hideIcon = false,
  children,
}: RowIconProps) {
  // Either flag stops the press; only their looks differ.
  const isDisabled = disable || fullDisable;
  // While disable is set the spinner stands before the trailing label and arrow, which remain.
  // With fullDisable those go, and grey replaces even an iconColor that the caller gave.
  const content = (
    <>
      <View style={styles.start}>
        {hideIcon ? null : (
          <Icon
            name={iconName}
            type={iconType}
            size={iconSize}
            color={fullDisable ? colors.grey : iconColor}
          />
        )}
        <Typography
          fontSize={16}
          color={fullDisable ? colors.grey : colors.txtBlack}
          numberOfLines={1}
          style={[styles.label, textStyle]}
        >
          {text}
        </Typography>
        {children}
      </View>
      {disable ? (
        <ActivityIndicator
          color={colors.grey}
          accessibilityLabel="Chargement en cours"
          style={styles.spinner}
        />
      ) : null}
      {iconRight && !fullDisable ? (
        <View style={styles.end}>
          {rightLabel ? <Typography color={iconRightColor}>{rightLabel}</Typography> : null}
          {hideIcon ? null : (
            <Icon name="arrow-forward" color={iconRightColor} size={20} style={styles.arrow} />
          )}
        </View>
      ) : null}
    </>
  );
  // A row that does nothing must not be announced or focused as a button.
  if (typeof onPress !== 'function') return <View style={[styles.row, style]}>{content}</View>;

  return (
    <TouchableOpacity
      onPress={onPress}
      disabled={isDisabled}
      aria-disabled={isDisabled}
      accessibilityLabel={text}
      style={[styles.row, style]}
    >
      {content}
    </TouchableOpacity>
  );
}

/**
 * The start group and its label may shrink, so a long text is cut to one line instead of pushing
 * the trailing part out of the row.
 */
const styles = StyleSheet.create({
  row: {
    width: '100%',
    height: 75,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 15,
  },
  start: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  label: { marginLeft: 15, flexShrink: 1 },
  spinner: { marginLeft: 8 },
  end: { flexDirection: 'row', alignItems: 'center' },
  arrow: { marginLeft: 8 },
});
