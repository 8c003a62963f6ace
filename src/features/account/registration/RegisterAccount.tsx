import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { getEnv } from '@/config/getEnv';
import { equalContent } from '@/forms/equalContent';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { setCurrentUser } from '@/models/session';
import { navigation } from '@/navigation/navigation';
import type { RouteParams } from '@/navigation/routeParams';
import { LOGIN, REGISTER_STEP_2 } from '@/navigation/routes';
import { messageError } from '@/services/messages';
import { t } from '@/services/translation';
import { patActions } from '@/store/resourceActions';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';
import { serialActions, type SerialStep } from '@core/serial/serialActions';
import { blankPasswords } from '@core/utils/passwords';
import { AccountPage } from '../shared/AccountPage';
import { FormSignUp, type SignUp } from './FormSignUp';
import { RegistrationCNIL } from './RegistrationCNIL';
import { RegistrationHelp } from './RegistrationHelp';
import { registrationRefusal } from './registrationRefusal';

/** The first step of the registration: it opens the account, which the next steps confirm and complete. */
export function RegisterAccount({ route }: { route?: { params?: RouteParams['register'] } }) {
  const dispatch = useAppDispatch();
  const [loading, setLoading] = useState(false);
  const [isSignInError, setSignInError] = useState(false);

  const screen = useNavigation();
  const isFocused = useIsFocused();
  const isPending = useAppSelector(({ users }) => Boolean(users.item?.registerStep));
  /** What the open account was registered with. */
  const registered = useRef<SignUp>(undefined);

  const goOn = () => {
    // Who has left meanwhile is asked on the login screen whether to go on.
    if (!screen.isFocused()) return;
    navigation.push(REGISTER_STEP_2, {
      sendCode: false,
      doNotRedirectHome: route?.params?.doNotRedirectHome,
    });
  };

  const handleSubmit = (form: SignUp) => {
    // Who comes back and changes nothing has that account already.
    if (isPending && equalContent(form, registered.current)) {
      goOn();
      return;
    }
    setLoading(true);
    const request = patActions.registrationsActions.create({
      // As the login will send them.
      password: form.password.trim(),
      username: form.email.toLowerCase(),
      phone: form.phoneNumber,
      country: form.country || 'FR',
      'h-captcha-response': form.captchaCode,
    });
    const finish: SerialStep = ({ registrations }: RootState, { prevData: account }) => {
      if (account) {
        registered.current = form;
        setCurrentUser(blankPasswords(account));
        setTimeout(
          () => {
            goOn();
            setLoading(false);
          },
          getEnv('IS_UI_AUTOMATION') ? 4000 : 1000,
        );
      } else {
        setTimeout(() => setLoading(false), 900);
        setSignInError(true);
        messageError(registrationRefusal(registrations.error ?? {}));
      }
    };
    dispatch(serialActions.serial([() => request, finish], false));
    setSignInError(false);
  };

  return (
    <AccountPage>
      <Text pageTitle>{t('new_on_kelvo?')}</Text>
      <Text pageSubTitle style={styles.subtitle}>
        {t('time_to_create_your_account')}
      </Text>
      <Text center style={styles.login} onPress={() => navigation.navigate(LOGIN)}>
        {t('login')}
      </Text>
      <FormSignUp onSubmit={handleSubmit} loading={loading || !isFocused} isSignInError={isSignInError} />
      <RegistrationHelp />
      <RegistrationCNIL />
    </AccountPage>
  );
}

const styles = StyleSheet.create({
  subtitle: { marginTop: 8 },
  login: { alignSelf: 'center', padding: 12, marginBottom: 12, color: colors.txtDarkGrey },
});
