import { StyleSheet } from 'react-native';
import { FormFieldInput } from '@/forms/FormFieldInput';
import {
  inputCaptcha,
  inputEmail,
  inputPassword,
  inputPhone,
  inputSubmit,
  inputTermsAndUsages,
} from '@/forms/presets';
import { useForms } from '@/forms/useForms';
import { ruleEmailConfirm, rulePassword, rulePhone } from '@/forms/validators';
import { t } from '@/services/translation';
import { PasswordRules } from '../password/PasswordRules';
import { usePasswordRules } from '../password/usePasswordRules';
import { FormCaptcha } from './FormCaptcha';
import { TermsAndUsages } from './TermsAndUsages';

export interface SignUp {
  phoneNumber: string;
  /** Written by the phone field. */
  country?: string;
  email: string;
  emailConf: string;
  password: string;
  termsAndUsages: boolean;
  captchaCode: string;
}

const phone = { ...inputPhone, placeholder: t('phoneNumber'), validation: rulePhone(true) };
const email = { ...inputEmail, placeholder: t('email') };
const emailConfirmation = {
  ...inputEmail,
  id: 'emailConf',
  placeholder: t('confirmEmail'),
  validation: ruleEmailConfirm(true),
  contextMenuHidden: true,
};
const password = {
  ...inputPassword,
  placeholder: t('password'),
  validation: rulePassword(true),
  contextMenuHidden: true,
  autoCompleteType: 'new-password' as const,
};
const fields = [phone, email, emailConfirmation, password, inputTermsAndUsages, inputCaptcha];

export interface FormSignUpProps {
  onSubmit: (values: SignUp) => void;
  loading?: boolean;
  /** The last registration was refused: the captcha has to be passed again. */
  isSignInError?: boolean;
}

export function FormSignUp({ onSubmit, loading = false, isSignInError }: FormSignUpProps) {
  const form = useForms(fields, { handleSubmit: onSubmit });
  const rules = usePasswordRules();
  const [updateRules] = rules;
  return (
    <>
      <FormFieldInput {...phone} form={form} />
      <FormFieldInput {...email} form={form} />
      <FormFieldInput {...emailConfirmation} form={form} />
      <FormFieldInput {...password} form={form} onChangeText={updateRules} />
      <PasswordRules rules={rules} />
      <TermsAndUsages id={inputTermsAndUsages.id} form={form} />
      <FormCaptcha id={inputCaptcha.id} form={form} shouldReload={isSignInError} styles={styles.captcha} />
      <FormFieldInput
        {...inputSubmit}
        form={form}
        placeholder={t('register')}
        loading={loading}
        // A press on an incomplete form shows what is missing.
        disabled={false}
        submitStyle={styles.submit}
      />
    </>
  );
}

const styles = StyleSheet.create({ captcha: { marginTop: 20 }, submit: { marginTop: 24 } });
