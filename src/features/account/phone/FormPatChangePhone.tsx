import { useState } from 'react';
import { FormFieldInput } from '@/forms/FormFieldInput';
import { inputPhone } from '@/forms/presets';
import { useForms } from '@/forms/useForms';
import { rulePhone } from '@/forms/validators';
import { formatFrenchPhoneNumber } from '@/forms/inputs/phoneNumbers';
import { t } from '@/services/translation';
import type { AnyRecord } from '@core/types';
import { submitField } from '@/forms/submitField';

export interface PhoneChange extends AnyRecord {
  /** As written, blanks included. */
  phoneNumber: string;
  country: string;
}

export interface FormPatChangePhoneProps {
  handleSubmit: (values: PhoneChange) => void;
  initialValues?: { phoneNumber?: string };
}

const phoneField = { ...inputPhone, placeholder: t('phone'), validation: rulePhone(true) };
const fields = [phoneField];

/** The account's phone number. Saving is possible from the first change on. */
export function FormPatChangePhone({ handleSubmit, initialValues }: FormPatChangePhoneProps) {
  const form = useForms(fields, { initialValues, handleSubmit });

  const comparable = (phoneNumber?: string) => formatFrenchPhoneNumber(phoneNumber ?? '');
  const [hasChanged, setChanged] = useState(false);
  const differs = comparable(form.values.phoneNumber) !== comparable(initialValues?.phoneNumber);
  if (differs && !hasChanged) setChanged(true);

  return (
    <>
      <FormFieldInput {...phoneField} form={form} />
      <FormFieldInput {...submitField} form={form} placeholder="Enregistrer" disabled={!hasChanged} />
    </>
  );
}
