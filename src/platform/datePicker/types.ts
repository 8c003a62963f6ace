export interface DatePickerProps {
  mode: 'date' | 'time';
  /** Where the picker starts. */
  value: Date;
  maximumDate?: Date;
  locale?: string;
  title?: string;
  header?: string;
  cancelText?: string;
  confirmText?: string;
  testID?: string;
  onConfirm: (date: Date) => void;
  onCancel: () => void;
}
