import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { keepSignsWithWords } from '@/components/atoms/keepSignsWithWords';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { colors } from '@/theme/colors';
import { formsV2 } from '@/theme/formStyles';
import { normalize, TOUCH_TARGET } from '@/theme/metrics';
import type { InputProps } from '../types';
import { TextHtml } from './TextHtml';

export interface InputCheckboxProps extends Partial<Omit<InputProps, 'callbackIsFocused'>> {
  /** The first state. Later changes do not move the box; a change to true still reaches the form. */
  selected?: boolean;
  /** Drawn in place of the label. */
  children?: ReactNode;
  iconRight?: boolean;
  /** Makes the label a control of its own, so that only the icon ticks the box. */
  onLabelPress?: () => void;
  asHTML?: boolean;
  numberOfLines?: number;
  /** Told of each change. */
  handleSubmit?: (isTicked: boolean) => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  styleText?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<TextStyle>;
}

export function InputCheckbox({
  id,
  form,
  selected = false,
  placeholder,
  children,
  iconRight = false,
  onLabelPress,
  asHTML = false,
  numberOfLines = 1,
  handleSubmit,
  disabled = false,
  ErrorComponent,
  testID,
  spokenFault,
  style,
  styleText,
  iconStyle,
}: InputCheckboxProps) {
  const bound = form && id ? { form, id } : null;
  const [isTicked, setTicked] = useState(selected || bound?.form.values[bound.id] === true);

  const tellForm = useEffectEvent(() => bound?.form.setFieldValue(bound.id, true));
  useEffect(() => {
    if (selected) tellForm();
  }, [selected]);

  const flip = () => {
    if (disabled) return;
    setTicked(!isTicked);
    bound?.form.setFieldTouched(bound.id);
    bound?.form.setFieldValue(bound.id, !isTicked);
    handleSubmit?.(!isTicked);
  };

  const isShownTicked = isTicked && !disabled;
  const hasOwnLabel = Boolean(onLabelPress && placeholder && !children);
  const glyph = (
    <Icon
      type="FontAwesome"
      name={isShownTicked ? 'check-square-o' : 'square-o'}
      size={normalize(20)}
      color={isShownTicked ? colors.secondary : colors.txtLightGrey}
      style={iconStyle}
    />
  );
  const box = hasOwnLabel ? (
    <TouchableOpacity
      {...spokenFault}
      testID={`${testID}/SpecificCheckbox`}
      accessibilityRole="checkbox"
      aria-checked={isShownTicked}
      aria-disabled={disabled}
      accessibilityLabel={placeholder}
      onPress={flip}
      style={styles.icon}
    >
      {glyph}
    </TouchableOpacity>
  ) : (
    <View testID={`${testID}/SpecificCheckbox`} style={styles.icon}>
      {glyph}
    </View>
  );

  const label = () => {
    if (children) return children;
    if (!placeholder) return null;
    const text = (
      <Text numberOfLines={numberOfLines} style={[formsV2.textLabel, styleText]}>
        {keepSignsWithWords(placeholder)}
      </Text>
    );
    if (hasOwnLabel) {
      return (
        <TouchableOpacity
          testID={`${testID}Placeholder`}
          accessibilityRole="link"
          onPress={onLabelPress}
          style={styles.ownLabel}
        >
          {text}
        </TouchableOpacity>
      );
    }
    return asHTML ? <TextHtml style={[styles.html, styleText]}>{placeholder}</TextHtml> : text;
  };
  const content = (
    <>
      {iconRight ? null : box}
      <View style={styles.label}>{label()}</View>
      {iconRight ? box : null}
    </>
  );
  const rowStyle = [styles.row, ErrorComponent ? formsV2.inputError : null, style];

  return (
    <View style={styles.field}>
      {hasOwnLabel ? (
        <View testID={testID} style={rowStyle}>
          {content}
        </View>
      ) : (
        <TouchableOpacity
          {...spokenFault}
          testID={testID}
          accessibilityRole="checkbox"
          aria-checked={isShownTicked}
          aria-disabled={disabled}
          accessibilityLabel={asHTML ? undefined : placeholder}
          onPress={flip}
          style={rowStyle}
        >
          {content}
        </TouchableOpacity>
      )}
      {ErrorComponent}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { width: '100%' },
  row: { minHeight: TOUCH_TARGET, flexDirection: 'row', alignItems: 'center' },
  icon: { minWidth: TOUCH_TARGET, minHeight: TOUCH_TARGET, alignItems: 'center', justifyContent: 'center' },
  label: { flex: 1, minWidth: 0 },
  html: { color: colors.txtBlack },
  ownLabel: { minHeight: TOUCH_TARGET, justifyContent: 'center' },
});
