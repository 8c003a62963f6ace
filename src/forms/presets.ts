import { Linking, Platform } from 'react-native';
import { addressesActions } from '@core/addresses/addressesActions';
import { getEnv } from '@/config/getEnv';
import { AppConstants } from '@/models/constants/appConstants';
import { ReduxStore } from '@/services/handles';
import { t } from '@/services/translation';
import type { FieldDescriptor } from './types';
import {
  ruleAcceptConditionsUse,
  ruleAddress,
  ruleCaptcha,
  ruleDate,
  ruleEmail,
  rulePassword,
  rulePhone,
  ruleRequired,
  ruleRequiredCard,
  ruleSecuritySocial,
} from './validators';

/** Shared by all forms: a form copies a preset and lays its own fields over it. */
type Preset = Readonly<FieldDescriptor>;

const FRAGILE_BRANDS = ['redmi', 'xiaomi', 'poco', 'pocophone'];

/** On these phones, from Android 10 on, the cursor of an e-mail field crashes the platform's text field. */
export function shouldFixEmailCrashTextInput(): boolean {
  if (Platform.OS !== 'android') return false;
  return FRAGILE_BRANDS.includes(Platform.constants.Brand.toLowerCase()) && Number(Platform.Version) > 28;
}

export const inputText: Preset = { id: 'text', type: 'input', placeholder: 'input' };
export const inputTextMultiline: Preset = { ...inputText, multiline: true };
export const inputSelect2: Preset = { id: 'select2', type: 'select2' };
export const inputSubmit: Preset = { id: 'submit', type: 'submit' };

const emailOptions = {
  type: 'input',
  placeholder: t('email'),
  validation: ruleEmail(),
  autoCapitalize: 'none',
  autoCorrect: false,
  autoCompleteType: 'email',
  keyboardType: 'email-address',
  trimSpaces: true,
  caretHidden: shouldFixEmailCrashTextInput(),
} satisfies Partial<FieldDescriptor>;

export const inputLogin: Preset = { ...emailOptions, id: 'username', autoFocus: false };
export const inputEmail: Preset = { ...emailOptions, id: 'email' };

/** A form that sets a new password says so with the `autoCompleteType` "new-password". */
export const inputPassword: Preset = {
  id: 'password',
  type: 'input',
  placeholder: t('password'),
  validation: rulePassword(),
  secureTextEntry: true,
  autoCapitalize: 'none',
  autoCorrect: false,
  autoCompleteType: 'current-password',
};

export const inputPhone: Preset = {
  id: 'phoneNumber',
  type: 'input-phone',
  placeholder: t('PLACEHOLDER_PHONE'),
  validation: rulePhone(),
};

export const inputFirstname: Preset = {
  id: 'firstName',
  type: 'input',
  placeholder: t('firstName'),
  validation: ruleRequired(),
};
export const inputLastname: Preset = {
  id: 'lastName',
  type: 'input',
  placeholder: t('lastName'),
  validation: ruleRequired(),
};

export const inputBirthdate: Preset = {
  id: 'birthDate',
  type: 'date',
  placeholder: t('birthDate'),
  validation: ruleDate(),
  dateFormat: 'DD MMMM YYYY',
};

export const inputSexAsRadio: Preset = {
  id: 'sex',
  type: 'radio',
  placeholder: t('SELECT_SEX'),
  validation: ruleRequired(),
  items: [
    { id: 'F', placeholder: t('madame'), icon: 'venus' },
    { id: 'M', placeholder: t('mister'), icon: 'mars' },
    { id: 'U', placeholder: t('sex_undetermined'), icon: 'transgender' },
  ],
};

export const inputSecuritysocial: Preset = {
  id: 'healthId',
  type: 'input',
  placeholder: t('healthId'),
  validation: ruleSecuritySocial(),
  // Who was born in Corsica has a letter in it, which a phone's number pad lacks.
  keyboardType: 'numbers-and-punctuation',
  autoCapitalize: 'characters',
  autoCorrect: false,
};

export const inputAddress: Preset = {
  id: 'address',
  type: 'input-searchable',
  placeholder: t('PLACEHOLDER_ADDRESSE'),
  validation: ruleAddress(true),
  label: 'label',
  searchFunction: (text, answer) =>
    ReduxStore.current?.dispatch({ ...addressesActions.search(text), ...answer }),
  cleanFunction: () => ReduxStore.current?.dispatch(addressesActions.setItems([])),
  searchResultStorePath: 'addresses.items',
};

export const inputRememberMe: Preset = {
  id: 'rememberMe',
  type: 'checkbox',
  placeholder: t('rememberMe'),
  selected: true,
};

export const inputTermsAndUsages: Preset = {
  id: 'termsAndUsages',
  type: 'checkbox',
  placeholder: t('acceptConditionsOfUse'),
  validation: ruleAcceptConditionsUse(),
  onLabelPress: () => void Linking.openURL(getEnv('URL_CONDITIONS_OF_USE')),
};

export const inputCaptcha: Preset = { id: 'captchaCode', type: 'input', validation: ruleCaptcha() };

export const inputCard: Preset = {
  id: 'card',
  type: 'input-card',
  placeholder: t('cardNumber'),
  validation: ruleRequiredCard(),
};
export const inputCardName: Preset = {
  id: 'cardHolderName',
  type: 'input',
  placeholder: t('cardHolderName'),
  validation: ruleRequired(),
};
/** Whether the card becomes the account's default card. */
export const inputSaveCard: Preset = {
  id: 'saveCard',
  type: 'checkbox',
  placeholder: t('defaultCard'),
  selected: true,
};
export const inputAllowSaveCard: Preset = {
  id: 'allowSaveCard',
  type: 'checkbox',
  placeholder: t('SAVE_CARD_FOR_FUTURE_APPOINTMENTS'),
  selected: false,
};

export const inputFile: Preset = {
  id: 'file',
  type: 'file',
  placeholder: t('SEND_DOCUMENT_BUTTON'),
  validation: ruleRequired(),
};
export const inputDocumentType: Preset = {
  id: 'type',
  type: 'select2',
  placeholder: t('DOCUMENT_CHOOSE_CATEGORY'),
  validation: ruleRequired(),
  label: 'text',
  items: AppConstants.DOCUMENT_CATEGORIES,
};
