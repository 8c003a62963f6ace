/*
 * Builds a whole form from an array of field descriptions. The same array goes to useForms and is
 * mapped to one FormFieldInput per entry, and the form object that comes back is handed to each of
 * them, which ties them together. The submit button gets that form too but is drawn apart from the
 * array, while the last checkbox gets none and so stands outside the form.
 */
import { View } from 'react-native';
import { FormFieldInput } from '@/forms/FormFieldInput';
import { InputCheckbox } from '@/forms/inputs/InputCheckbox';
import {
  inputAddress,
  inputAllowSaveCard,
  inputBirthdate,
  inputCard,
  inputDocumentType,
  inputEmail,
  inputFile,
  inputLastname,
  inputPassword,
  inputPhone,
  inputSecuritysocial,
  inputSexAsRadio,
  inputSubmit,
} from '@/forms/presets';
import { useForms } from '@/forms/useForms';
import { rulePhone } from '@/forms/validators';
import { messageSuccess } from '@/services/messages';
import { stringifyAddressFromDatabase } from '@/services/strings';
import { Section } from './Section';

/**
 * Declared outside the component so that useForms receives the same array at each render. Ids must
 * differ, as they serve as React keys. The phone and address presets are spread into new objects
 * before being changed, which leaves the shared presets as they were.
 */
const fields = [
  inputLastname,
  inputEmail,
  inputPassword,
  { ...inputPhone, placeholder: 'Téléphone', validation: rulePhone(true) },
  inputSexAsRadio,
  inputBirthdate,
  inputSecuritysocial,
  { ...inputAddress, label: stringifyAddressFromDatabase },
  inputDocumentType,
  inputCard,
  inputAllowSaveCard,
  inputFile,
];

const initialValues = { healthId: '12345', lastName: 'Dupont' };

/** Every kind of field in one form. */
export function FormsSection() {
  // A submission handled here only shows a message; the values are not read.
  const form = useForms(fields, { initialValues, handleSubmit: () => messageSuccess('Formulaire valide') });
  return (
    <Section title="Formulaires">
      <View>
        {fields.map((field) => (
          <FormFieldInput key={field.id} {...field} form={form} />
        ))}
        <FormFieldInput {...inputSubmit} form={form} disabled={false} />
      </View>
      <InputCheckbox asHTML placeholder="J’ai lu les <b>conditions</b> de la téléconsultation" />
    </Section>
  );
}
