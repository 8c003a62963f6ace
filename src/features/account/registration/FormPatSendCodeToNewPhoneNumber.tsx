import { useImperativeHandle, type ReactNode, type Ref } from 'react';
import { View } from 'react-native';
import { FormFieldInput } from '@/forms/FormFieldInput';
import { inputPhone } from '@/forms/presets';
import { useForms } from '@/forms/useForms';
import { rulePhone } from '@/forms/validators';
import { t } from '@/services/translation';

export interface NewPhoneNumber {
  /** In international form, possibly with blanks. */
  phoneNumber: string;
  country: string;
}

export interface NewPhoneNumberForm {
  /** The values as they are, without any check. */
  submit: () => NewPhoneNumber;
}

export interface FormPatSendCodeToNewPhoneNumberProps {
  initialValues?: Partial<NewPhoneNumber>;
  /** Draws the button, which belongs to the form's owner. */
  renderSubmit?: (isValid: boolean) => ReactNode;
  ref?: Ref<NewPhoneNumberForm>;
}

const field = { ...inputPhone, placeholder: t('phoneNumber'), validation: rulePhone(true) };
const fields = [field];

export function FormPatSendCodeToNewPhoneNumber({
  initialValues,
  renderSubmit,
  ref,
}: FormPatSendCodeToNewPhoneNumberProps) {
  const form = useForms(fields, { initialValues });
  useImperativeHandle(ref, () => ({ submit: () => form.values as unknown as NewPhoneNumber }));
  return (
    <View>
      <FormFieldInput {...field} form={form} />
      {renderSubmit?.(form.isValid)}
    </View>
  );
}
