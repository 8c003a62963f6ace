import DateTimePicker from '@react-native-community/datetimepicker';
import { useState } from 'react';
import { Platform } from 'react-native';
import { PickerDialog } from './PickerDialog';
import type { DatePickerProps } from './types';

/** The phone's own picker, as a dialog over the screen for as long as it is drawn. */
export function DatePicker({ mode, value, maximumDate, locale, ...dialog }: DatePickerProps) {
  const { cancelText, confirmText, testID, onConfirm, onCancel } = dialog;
  const [picked, setPicked] = useState(value);

  // Android's picker comes with its own dialog.
  if (Platform.OS === 'android') {
    return (
      <DateTimePicker
        testID={testID}
        mode={mode}
        display="spinner"
        value={value}
        maximumDate={maximumDate}
        is24Hour
        positiveButton={{ label: confirmText }}
        negativeButton={{ label: cancelText }}
        onValueChange={(_event, date) => onConfirm(date)}
        onDismiss={onCancel}
      />
    );
  }
  return (
    <PickerDialog {...dialog} onConfirm={() => onConfirm(picked)}>
      <DateTimePicker
        mode={mode}
        display="spinner"
        themeVariant="light"
        value={picked}
        maximumDate={maximumDate}
        locale={locale}
        onValueChange={(_event, date) => setPicked(date)}
      />
    </PickerDialog>
  );
}
