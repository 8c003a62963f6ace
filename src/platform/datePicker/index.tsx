import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useEffect, useEffectEvent, useState } from 'react';
import { Platform } from 'react-native';
import { PickerDialog } from './PickerDialog';
import type { DatePickerProps } from './types';

/** Android's picker comes with its own dialog. As a component it would open anew whenever the form is drawn. */
function AndroidPicker({ mode, value, maximumDate, ...dialog }: DatePickerProps) {
  const confirm = useEffectEvent((date: Date) => dialog.onConfirm(date));
  const cancel = useEffectEvent(() => dialog.onCancel());
  const open = useEffectEvent(() =>
    DateTimePickerAndroid.open({
      testID: dialog.testID,
      mode,
      display: 'spinner',
      value,
      maximumDate,
      is24Hour: true,
      positiveButton: { label: dialog.confirmText },
      negativeButton: { label: dialog.cancelText },
      onValueChange: (_event, date) => confirm(date),
      onDismiss: () => cancel(),
    }),
  );
  useEffect(() => {
    open();
    return () => void DateTimePickerAndroid.dismiss(mode);
  }, [mode]);
  return null;
}

/** iOS draws its picker inside the page. */
function IosPicker({ mode, value, maximumDate, locale, ...dialog }: DatePickerProps) {
  const [picked, setPicked] = useState(value);
  return (
    <PickerDialog {...dialog} onConfirm={() => dialog.onConfirm(picked)}>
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

/** The phone's own picker, as a dialog over the screen for as long as it is drawn. */
export const DatePicker = Platform.OS === 'android' ? AndroidPicker : IosPicker;
