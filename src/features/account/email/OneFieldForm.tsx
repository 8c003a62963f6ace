import { useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { FormFieldInput } from '@/forms/FormFieldInput';
import type { FieldDescriptor } from '@/forms/types';
import { useForms } from '@/forms/useForms';
import { Paragraph } from '@/components/atoms/Paragraph';
import { submitField } from '@/forms/submitField';

export interface OneFieldFormProps {
  text: string;
  field: FieldDescriptor & { id: string };
  initialValue?: string;
  /** The submit control's text. */
  submit: string;
  loading?: boolean;
  onSubmit: (value: string) => void;
}

/** One question of a change in several steps: what to type, the field, and the way on once it holds something. */
export function OneFieldForm({
  text,
  field,
  initialValue = '',
  submit,
  loading,
  onSubmit,
}: OneFieldFormProps) {
  const fields = useMemo(() => [field], [field]);
  // A refreshed account must not take back what was typed.
  const [initialValues] = useState({ [field.id]: initialValue });
  const form = useForms(fields, { initialValues, handleSubmit: (values) => onSubmit(values[field.id]) });

  return (
    <>
      <Paragraph style={styles.text}>{text}</Paragraph>
      <FormFieldInput {...field} form={form} />
      <FormFieldInput
        {...submitField}
        form={form}
        placeholder={submit}
        disabled={!form.values[field.id] || loading}
        loading={loading}
      />
    </>
  );
}

const styles = StyleSheet.create({
  text: { marginBottom: 24 },
});
