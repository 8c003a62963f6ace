import { StyleSheet } from 'react-native';
import { FormFieldInput } from '@/forms/FormFieldInput';
import { inputEmail, inputLastname, inputSubmit, inputText, inputTextMultiline } from '@/forms/presets';
import { useForms } from '@/forms/useForms';
import { ruleRequired } from '@/forms/validators';
import { t } from '@/services/translation';

export interface SupportMessage {
  mail: string;
  name: string;
  object: string;
  message: string;
}

interface FormPatContactProps {
  handleSubmit: (message: SupportMessage) => void;
  loading: boolean;
}

const validation = ruleRequired();
const lines = {
  ...inputTextMultiline,
  id: 'message',
  placeholder: t('contact_message'),
  validation,
};
const fields = [
  { ...inputEmail, id: 'mail', validation },
  { ...inputLastname, id: 'name', validation },
  { ...inputText, id: 'object', placeholder: t('contact_object'), validation },
  lines,
];

export function FormPatContact({ handleSubmit, loading }: FormPatContactProps) {
  const form = useForms<SupportMessage>(fields, { handleSubmit });
  return (
    <>
      {fields.map((field) => (
        <FormFieldInput
          key={field.id}
          {...field}
          form={form}
          {...(field === lines && { styleContainer: styles.high, style: styles.lines })}
        />
      ))}
      <FormFieldInput
        {...inputSubmit}
        form={form}
        placeholder={t('send_message')}
        loading={loading}
        submitStyle={styles.submit}
      />
    </>
  );
}

const styles = StyleSheet.create({
  submit: { marginTop: 16 },
  high: { height: 200 },
  // Below the label.
  lines: { height: '100%', paddingTop: 16, textAlignVertical: 'top' },
});
