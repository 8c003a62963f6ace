import { StyleSheet } from 'react-native';
import { t, type TextKey } from '@/services/translation';
import { FormFieldInput } from '../FormFieldInput';
import { FormScroll } from '../FormScroll';
import { inputLastname, inputSubmit } from '../presets';
import type { FieldDescriptor, FormObject } from '../types';
import { useForms } from '../useForms';
import { ruleRequired } from '../validators';

export interface ManualAddress {
  number: string;
  street: string;
  zipCode: string;
  city: string;
}

const field = (
  id: keyof ManualAddress,
  placeholder: TextKey,
  autoCompleteType: FieldDescriptor['autoCompleteType'],
): FieldDescriptor => ({
  ...inputLastname,
  id,
  placeholder: t(placeholder),
  autoCompleteType,
  validation: ruleRequired(),
});

const fields = [
  field('number', 'STREET_NUMBER', 'off'),
  field('street', 'STREET_NAME', 'street-address'),
  { ...field('zipCode', 'ZIP_CODE', 'postal-code'), keyboardType: 'number-pad' as const },
  field('city', 'CITY', 'postal-address-locality'),
];

export interface FormProManualAddressProps {
  handleSubmit: (address: ManualAddress) => void;
  /** The form that asks for the address; one that it holds already fills this form. */
  mainForm: FormObject;
  loading?: boolean;
}

export function FormProManualAddress({ handleSubmit, mainForm, loading = false }: FormProManualAddressProps) {
  const form = useForms<ManualAddress & Record<string, unknown>>(fields, {
    initialValues: mainForm.values.address,
    handleSubmit,
  });
  return (
    <FormScroll contentContainerStyle={styles.content}>
      {fields.map((descriptor) => (
        <FormFieldInput key={descriptor.id} {...descriptor} form={form} />
      ))}
      <FormFieldInput
        {...inputSubmit}
        form={form}
        placeholder={t('validate')}
        loading={loading}
        submitStyle={styles.submit}
      />
    </FormScroll>
  );
}

const styles = StyleSheet.create({
  content: { width: '100%', maxWidth: 560, alignSelf: 'center', padding: 20 },
  submit: { marginTop: 12 },
});
