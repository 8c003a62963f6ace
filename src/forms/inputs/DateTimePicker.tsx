import { useState } from 'react';
import { DatePicker } from '@/platform/datePicker';
import type { DatePickerProps } from '@/platform/datePicker/types';
import { t } from '@/services/translation';

export interface DateTimePickerProps extends Omit<DatePickerProps, 'value'> {
  /** Now by default. */
  value?: Date;
  placeholder?: string;
}

/** The platform's picker, in French. */
export function DateTimePicker({ placeholder, ...props }: DateTimePickerProps) {
  const [now] = useState(() => new Date());
  return (
    <DatePicker
      locale="fr_FR"
      title={placeholder ? t(placeholder) : ''}
      header={props.mode === 'time' ? 'Sélectionner une heure' : 'Sélectionner une date'}
      cancelText="Annuler"
      confirmText="Confirmer"
      {...props}
      value={props.value ?? now}
    />
  );
}
