import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import {
  Keyboard,
  StyleSheet,
  Text,
  View,
  type ColorValue,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import type { AnyRecord } from '@core/types';
import { Icon } from '@/components/atoms/Icon';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { openSheet } from '@/services/messages';
import { colors } from '@/theme/colors';
import { formsV2 } from '@/theme/formStyles';
import { TOUCH_TARGET } from '@/theme/metrics';
import { fieldPlaceholder, fieldText } from '../fieldText';
import { equalContent } from '../equalContent';
import type { InputProps } from '../types';
import { SelectListItems } from './SelectListItems';

const CLOSING_DELAY = 500;

export interface SelectProps extends Partial<Omit<InputProps, 'callbackIsFocused'>> {
  /** The first choice, without a form. */
  value?: AnyRecord;
  items?: readonly AnyRecord[];
  /** The property of a record that is shown. */
  label?: string;
  renderSelectItem?: (item: AnyRecord, isInField: boolean) => ReactNode;
  onChange?: (item: AnyRecord) => void;
  /** A tap in the list then only marks a row, and a button accepts it. */
  isValidationRequired?: boolean;
  disabled?: boolean;
  caretColor?: ColorValue;
  caretSize?: number;
  style?: StyleProp<ViewStyle>;
}

/** Picks one record out of a list in the root bottom sheet. */
export function Select({
  form,
  id,
  value,
  items = [],
  label,
  placeholder,
  renderSelectItem,
  onChange,
  isValidationRequired = false,
  disabled = false,
  caretColor = colors.txtGrey,
  caretSize = 17,
  ErrorComponent,
  style,
  testID,
  spokenFault,
}: SelectProps) {
  const [given, setGiven] = useState(value);
  const [ownChoice, setOwnChoice] = useState(value);
  if (!equalContent(value, given)) {
    setGiven(value);
    if (value) setOwnChoice(value);
  }

  const bound = form && id ? { form, id } : null;
  const chosen: AnyRecord | undefined = (bound ? bound.form.values[bound.id] : ownChoice) || undefined;
  // An untouched select counts among the form's values from the start.
  const begin = useEffectEvent(() => bound?.form.setFieldValue(bound.id, chosen));
  useEffect(() => begin(), []);

  const fieldId = testID ? `${testID}/Select` : 'Select';
  const accept = (item: AnyRecord) => {
    onChange?.(item);
    if (bound) bound.form.setFieldValue(bound.id, item);
    else setOwnChoice(item);
  };
  const open = () => {
    Keyboard.dismiss();
    const close = openSheet({
      snapPoints: ['70%'],
      content: (
        <SelectListItems
          items={items}
          label={label}
          id={id}
          testID={fieldId}
          chosen={chosen}
          isValidationRequired={isValidationRequired}
          renderSelectItem={renderSelectItem}
          onAccept={(item) => {
            accept(item);
            // The chosen row shows its mark first.
            setTimeout(close, CLOSING_DELAY);
          }}
        />
      ),
    });
  };

  const text = label && chosen?.[label] ? String(chosen[label]) : '';
  const isDrawnOnly = Boolean(chosen && !text);
  return (
    <View style={styles.field}>
      <TouchableOpacity
        {...spokenFault}
        testID={fieldId}
        disabled={disabled}
        aria-disabled={disabled}
        aria-haspopup="dialog"
        // What `renderSelectItem` draws says more of the choice than the placeholder.
        accessibilityLabel={isDrawnOnly ? undefined : [placeholder, text].filter(Boolean).join(' : ')}
        onPress={open}
        style={[formsV2.input, styles.row, style]}
      >
        <View style={styles.content}>
          {renderSelectItem && chosen ? (
            renderSelectItem(chosen, true)
          ) : (
            <Text style={text ? fieldText : fieldPlaceholder}>{text || placeholder}</Text>
          )}
        </View>
        <Icon type="Entypo" name="chevron-down" size={caretSize} color={caretColor} />
      </TouchableOpacity>
      {ErrorComponent}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { width: '100%' },
  // In a page that scrolls, phones take the field's 100 % for the height of the page.
  row: {
    height: 'auto',
    minHeight: TOUCH_TARGET + 5,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 8,
  },
  content: { flex: 1, minWidth: 0 },
});
