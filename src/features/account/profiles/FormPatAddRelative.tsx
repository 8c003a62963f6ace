import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { equalContent } from '@/forms/equalContent';
import { FormFieldInput } from '@/forms/FormFieldInput';
import {
  inputAddress,
  inputBirthdate,
  inputFirstname,
  inputLastname,
  inputSecuritysocial,
  inputSexAsRadio,
} from '@/forms/presets';
import { useForms } from '@/forms/useForms';
import { ruleAddress } from '@/forms/validators';
import { stringifyAddressFromDatabase, type WrittenAddress } from '@/services/strings';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { formsV2 } from '@/theme/formStyles';
import { normalize } from '@/theme/metrics';
import { submitField } from '@/forms/submitField';
import { profileRequest, profileValuesOf, type ProfileFields, type ProfileValues } from './profileValues';

const person = [inputFirstname, inputLastname, inputSexAsRadio, inputBirthdate, inputSecuritysocial];
const address = {
  ...inputAddress,
  validation: ruleAddress(false),
  label: stringifyAddressFromDatabase,
  renderItem: (item: WrittenAddress) => (
    <Text style={formsV2.textLabel}>{stringifyAddressFromDatabase(item)}</Text>
  ),
};

export interface FormPatAddRelativeProps {
  handleSubmit: (values: ProfileValues) => void;
  /** The edited profile; false or absent for a new one. */
  initialValues?: ProfileFields | false | null;
  isMainRelative?: boolean;
  loading?: boolean;
}

/** Who a profile is. Its submit control wakes up once there is something new to save. */
export function FormPatAddRelative({
  handleSubmit,
  initialValues,
  isMainRelative = false,
  loading = false,
}: FormPatAddRelativeProps) {
  const hasAddress = Boolean(initialValues) || isMainRelative;
  const fields = useMemo(() => (hasAddress ? [...person, address] : person), [hasAddress]);
  const start = useMemo(() => (initialValues ? profileValuesOf(initialValues) : undefined), [initialValues]);
  const form = useForms(fields, { initialValues: start, handleSubmit });

  // Compared as they would be saved: a date field writes the stored day in a way of its own.
  const isUnchanged = equalContent(profileRequest(form.values), profileRequest(form.initialValues));

  return (
    <>
      <Text center style={styles.message}>
        {t(isMainRelative ? 'FORM_PAT_MESSAGE' : 'FORM_RELATIVE_MESSAGE')}
      </Text>
      <FormFieldInput {...inputFirstname} form={form} autoCapitalize="words" />
      <FormFieldInput {...inputLastname} form={form} autoCapitalize="words" />
      <FormFieldInput {...inputSexAsRadio} form={form} notUnderline />
      <FormFieldInput {...inputBirthdate} form={form} />
      <FormFieldInput {...inputSecuritysocial} form={form} />
      {isMainRelative ? <FormFieldInput {...address} form={form} /> : null}
      <FormFieldInput
        {...submitField}
        form={form}
        placeholder={initialValues ? 'Valider' : 'Enregistrer'}
        disabled={isUnchanged || !form.isValid || loading}
        loading={loading}
      />
    </>
  );
}

const styles = StyleSheet.create({
  message: {
    marginBottom: 20,
    fontFamily: fonts.italic,
    fontSize: normalize(11),
    lineHeight: normalize(17),
    color: colors.txtBlack,
  },
});
