import { Component, type ReactNode } from 'react';
import {
  ActivityIndicator,
  StyleSheet,
  TouchableOpacity,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { trackEvent } from '@/services/analytics';
import { button } from '@/theme/buttonStyles';
import { colors } from '@/theme/colors';
import { sizes, TOUCH_TARGET } from '@/theme/metrics';
import { css } from '@/theme/styles';
import { Icon, type IconType } from './Icon';
import { Text } from './Text';

export interface ButtonProps {
  onPress?: () => void;
  /** Also the identifier under which a press is reported. */
  testID?: string;
  /** How long, in milliseconds, further presses are ignored after an accepted one: 2000 when absent or 0. */
  mutexTime?: number;
  disabled?: boolean;
  disabledColor?: string;
  /** A number is shown as a percentage beside the spinner. */
  loading?: boolean | number;
  text?: string;
  children?: ReactNode;
  numberOfLines?: number;
  noCaps?: boolean;
  /** A glyph's name, or an element. */
  icon?: ReactNode;
  iconType?: IconType;
  appendChildren?: () => ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Replaces the whole container style; used only without `style`. */
  styleContainer?: StyleProp<ViewStyle>;
  styleText?: StyleProp<TextStyle>;
  underline?: boolean;
  cta?: boolean;
  primary?: boolean;
  secondary?: boolean;
  full?: boolean;
  progress?: unknown;
  accessibilityLabel?: string;
}

interface ButtonState {
  container: ViewStyle;
  label: TextStyle;
}

const { buttons } = button;

/**
 * A button's looks. Its container keeps what the last variant set until this one sets it anew, so that a button that
 * switches variants keeps its shape. The label starts afresh each time.
 */
export function configureButton(previous: ViewStyle, props: ButtonProps): ButtonState {
  const { style, styleContainer, cta, primary, secondary, full } = props;
  const base: ViewStyle = {
    ...previous,
    borderRadius: sizes.borderRadius,
    overflow: 'hidden',
    backgroundColor: undefined,
  };
  const withoutPadding = props.progress !== undefined && props.progress !== false;
  return {
    container: StyleSheet.flatten<ViewStyle>([
      !style && styleContainer ? styleContainer : [base, style],
      cta && { backgroundColor: colors.cta },
      withoutPadding && css.reset.padding,
      primary && buttons.primary,
      secondary && buttons.secondary,
      full && buttons.full,
    ]),
    label: StyleSheet.flatten<TextStyle>([
      { textAlign: 'center' },
      props.underline && { textDecorationLine: 'underline' },
      props.styleText,
      cta && { color: colors.textOverAccentuation },
      primary && buttons.primaryText,
      secondary && buttons.secondaryText,
    ]),
  };
}

/** Ignores further presses for two seconds. New screens take `Button2`, whose caller says for how long it is busy. */
export class Button extends Component<ButtonProps, ButtonState> {
  override state: ButtonState = { container: {}, label: {} };
  private isLocked = false;
  private release?: ReturnType<typeof setTimeout>;

  static getDerivedStateFromProps(props: ButtonProps, state: ButtonState): ButtonState {
    return configureButton(state.container, props);
  }

  override componentWillUnmount() {
    clearTimeout(this.release);
  }

  onPress = () => {
    const { disabled, loading, onPress, testID, mutexTime } = this.props;
    if (disabled || loading || this.isLocked) return;
    this.isLocked = true;
    if (typeof onPress === 'function') {
      trackEvent(testID ?? '');
      onPress();
    }
    clearTimeout(this.release);
    this.release = setTimeout(() => {
      this.isLocked = false;
    }, mutexTime || 2000);
  };

  private renderLabel() {
    const { text, children, noCaps, numberOfLines = 1 } = this.props;
    const label = text || children;
    if (typeof label !== 'string') return label;
    return (
      <Text bold numberOfLines={numberOfLines} style={[styles.label, this.state.label]}>
        {noCaps ? label.toLowerCase() : label}
      </Text>
    );
  }

  private renderIcon() {
    const { icon, iconType = 'MaterialCommunityIcons' } = this.props;
    if (!icon) return null;
    const { color } = this.state.label;
    return typeof icon === 'string' ? (
      <Icon name={icon} type={iconType} size={22} color={color} style={styles.icon} />
    ) : (
      <Text>{icon}</Text>
    );
  }

  override render() {
    const { testID, disabled, disabledColor, loading, text, children, appendChildren, accessibilityLabel } =
      this.props;
    const { container, label } = this.state;
    const spoken = accessibilityLabel ?? (text || (typeof children === 'string' ? children : undefined));
    return (
      <TouchableOpacity
        testID={testID}
        accessibilityRole="button"
        accessibilityLabel={spoken}
        aria-disabled={!!disabled || !!loading}
        aria-busy={!!loading}
        onPress={this.onPress}
        style={[
          container.height === undefined && styles.target,
          container,
          disabled && { backgroundColor: disabledColor ?? colors.grey },
        ]}
      >
        <View style={styles.row}>
          {this.renderIcon()}
          {this.renderLabel()}
          {typeof loading === 'number' && loading ? (
            <Text bold style={label}>{` (${Math.ceil(loading)}%)`}</Text>
          ) : null}
          {loading ? <ActivityIndicator size="small" color={label.color} style={styles.spinner} /> : null}
        </View>
        {appendChildren?.()}
      </TouchableOpacity>
    );
  }
}

const styles = StyleSheet.create({
  target: { minHeight: TOUCH_TARGET, justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  // The glyph must not make a button higher than its neighbours.
  icon: { paddingVertical: 0 },
  label: { flexShrink: 1 },
  spinner: { marginLeft: 8 },
});
