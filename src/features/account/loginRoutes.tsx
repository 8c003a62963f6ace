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
import { ForgotPassword } from './login/ForgotPassword';
import { LoginScreen } from './login/LoginScreen';
import { Terms } from './login/Terms';
import { PhoneCodeValidation } from './registration/PhoneCodeValidation';
import { RegisterAccount } from './registration/RegisterAccount';
import { RegisterFinal } from './registration/RegisterFinal';
import { titled } from './shared/titled';

/** The way into the account; the first route is shown first. */
export const loginRoutes: RouteRow[] = [
  { name: LOGIN, component: LoginScreen, options: header.none },
  { name: FORGET_PASSWORD, component: ForgotPassword, options: titled(t('forgot_password?')) },
  { name: REGISTER, component: RegisterAccount, options: titled(t('register')) },
  { name: TERMS, component: Terms, options: titled(t('register')) },
  { name: REGISTER_STEP_2, component: PhoneCodeValidation, options: titled(t('Validation')) },
  { name: REGISTER_FINAL, component: RegisterFinal, options: titled(t('create_your_account')) },
];
