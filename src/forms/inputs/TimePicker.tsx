import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { Keyboard, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { dayjs, type DateInput } from '@/services/dates/dayjs';
import { stringUpperCaseFirst } from '@/services/strings';
import { formsV2 } from '@/theme/formStyles';
import { fieldPlaceholder, fieldText } from '../fieldText';
import type { InputProps } from '../types';
import { useFocusReport } from '../useFocusReport';
import { DateTimePicker } from './DateTimePicker';
import type { TextFieldHandle } from './Input';

export interface TimePickerProps extends InputProps {
  type?: 'date' | 'time';
  dateFormat?: string;
  /** The latest that can be picked; now by default. */
  maximumDate?: Date;
  style?: StyleProp<ViewStyle>;
  inputContainerStyle?: StyleProp<ViewStyle>;
  ref?: Ref<TextFieldHandle>;
}

const isTimeText = (value: unknown): value is string =>
  typeof value === 'string' && /^\d{1,2}:\d{2}$/.test(value);

const readValue = (value: DateInput) => (isTimeText(value) ? dayjs(value, 'H:mm') : dayjs(value));

/** A date or a time of day: a text that opens the platform's picker. */
export function TimePicker({
  form,
  id,
  type = 'time',
  dateFormat = 'dddd DD MMMM',
  placeholder,
  maximumDate,
  ErrorComponent,
  callbackIsFocused,
  style,
  inputContainerStyle,
  testID,
  spokenFault,
  ref,
}: TimePickerProps) {
  const { isFocused: isOpen, focus: open, blur: close } = useFocusReport(callbackIsFocused);
  const value = form.values[id] as DateInput | '' | null | undefined;
  const date = value ? readValue(value) : null;

  const [openedAt, setOpenedAt] = useState<Date>();
  const press = () => {
    Keyboard.dismiss();
    setOpenedAt(new Date());
    form.setFieldTouched(id);
    open();
  };
  useImperativeHandle(ref, () => ({ focus: press }));

  const control = useRef<View>(null);
  // Who came by keyboard goes on from here.
  useEffect(() => (isOpen ? () => control.current?.focus() : undefined), [isOpen]);

  const text = date
    ? stringUpperCaseFirst(date.locale('fr').format(type === 'time' ? 'HH:mm' : dateFormat))
    : '';
  return (
    <View style={styles.field}>
      <TouchableOpacity
        {...spokenFault}
        ref={control}
        testID={`${testID}/NonClassic/modal/${type}`}
        aria-haspopup="dialog"
        accessibilityLabel={[placeholder, text].filter(Boolean).join(' : ') || undefined}
        onPress={press}
        style={[formsV2.input, styles.row, inputContainerStyle, style]}
      >
        <Text numberOfLines={1} style={[fieldText, !text && fieldPlaceholder]}>
          {text || placeholder}
        </Text>
      </TouchableOpacity>
      {isOpen ? (
        <DateTimePicker
          testID={`${testID}/Classic`}
          mode={type}
          value={date?.isValid() ? date.toDate() : undefined}
          maximumDate={maximumDate ?? openedAt}
          placeholder={placeholder}
          onConfirm={(picked) => {
            close();
            form.setFieldValue(id, picked);
          }}
          onCancel={close}
        />
      ) : (
        ErrorComponent
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { width: '100%', height: '100%' },
  row: { justifyContent: 'center' },
});
