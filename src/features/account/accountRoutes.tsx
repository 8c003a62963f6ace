import {
  ACCOUNT_IDENTIFIERS,
  ADD_RELATIVE,
  CHANGE_EMAIL,
  CHANGE_PASSWORD,
  CHANGE_PHONE_NUMBER,
  CONGRATS_CHANGED_EMAIL,
  MENU,
  MENU_ACCOUNT_IDENTIFIERS,
  MENU_PAYMENT_INFORMATION,
  PATIENT_CREATE_MODAL,
  PAYMENT_INFORMATION,
  UPDATE_RELATIVE_ACCOUNT,
} from '@/navigation/routes';
import { header, type RouteRow } from '@/navigation/stacks';
import { t } from '@/services/translation';
import { titled } from './shared/titled';

const relative = { later: 'AddRelative', options: titled(t('addRelative')) } as const;
const identifiers = { later: 'AccountIdentifiers', options: header.plain(t('ACCOUNT_INFOS')) } as const;
const cards = { later: 'PaymentInformations', options: titled(t('payment_informations')) } as const;

/** Inside the account tab; the first one is shown first. */
export const accountRoutes: RouteRow[] = [
  { name: MENU, later: 'Menu', options: header.none },
  { name: UPDATE_RELATIVE_ACCOUNT, ...relative },
  { name: MENU_ACCOUNT_IDENTIFIERS, ...identifiers },
  { name: MENU_PAYMENT_INFORMATION, ...cards },
];

/** Above the tabs. */
export const accountRootRoutes: RouteRow[] = [
  { name: PATIENT_CREATE_MODAL, ...relative },
  { name: PAYMENT_INFORMATION, ...cards },
  { name: ACCOUNT_IDENTIFIERS, ...identifiers },
  { name: CHANGE_PASSWORD, later: 'ChangePassword', options: titled(t('MODIFY_PASSWORD')) },
  {
    name: CHANGE_PHONE_NUMBER,
    later: 'ChangePhoneNumber',
    options: titled(t('change_phone')),
  },
  { name: CHANGE_EMAIL, later: 'ChangeEmail', options: titled(t('CHANGE_EMAIL')) },
  {
    name: CONGRATS_CHANGED_EMAIL,
    later: 'EmailChanged',
    options: titled(t('new_mail_success_title')),
  },
  { name: ADD_RELATIVE, ...relative },
];
