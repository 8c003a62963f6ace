import {
  FORGET_PASSWORD,
  LOGIN,
  REGISTER,
  REGISTER_FINAL,
  REGISTER_STEP_2,
  TERMS,
} from '@/navigation/routes';
import { header, type RouteRow } from '@/navigation/stacks';
import { t } from '@/services/translation';
import { titled } from './shared/titled';

/** The way into the account; the first route is shown first. */
export const loginRoutes: RouteRow[] = [
  { name: LOGIN, later: 'LoginScreen', options: header.none },
  { name: FORGET_PASSWORD, later: 'ForgotPassword', options: titled(t('forgot_password?')) },
  { name: REGISTER, later: 'RegisterAccount', options: titled(t('register')) },
  { name: TERMS, later: 'Terms', options: titled(t('register')) },
  { name: REGISTER_STEP_2, later: 'PhoneCodeValidation', options: titled(t('Validation')) },
  { name: REGISTER_FINAL, later: 'RegisterFinal', options: titled(t('create_your_account')) },
];
