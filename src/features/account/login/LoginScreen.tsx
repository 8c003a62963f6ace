import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ProductWordmark } from '@/assets/illustrations/ProductWordmark';
import { BehindClock } from '@/components/atoms/BehindClock';
import { LinearGradient } from '@/components/atoms/LinearGradient';
import { Text } from '@/components/atoms/Text';
import { Button2 } from '@/forms/inputs/Button2';
import { useLogin } from '@/hooks/useLogin';
import { navigation } from '@/navigation/navigation';
import { REGISTER, REGISTER_FINAL, REGISTER_STEP_2 } from '@/navigation/routes';
import { messageConfirm } from '@/services/messages';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { heightBottomTab } from '@/components/organisms/TabBar';
import { FormScroll } from '@/forms/FormScroll';
import { FormSharedLogin } from './FormSharedLogin';
import { readRememberedLogin, rememberLogin, type RememberedLogin } from './rememberedLogin';
import { useLoginRequest } from './useLoginRequest';
import { WaveBottomLogin } from './WaveBottomLogin';
import { WaveTopLogin } from './WaveTopLogin';

const registrationSteps: (string | undefined)[] = [REGISTER, REGISTER_STEP_2, REGISTER_FINAL];

/** Signs a patient in, and brings those back who left in the middle of their registration. */
export function LoginScreen() {
  const insets = useSafeAreaInsets();
  const [, isLoggedIn, , user] = useLogin();
  const [wasLoggedIn] = useState(isLoggedIn);
  const [remembered, setRemembered] = useState<RememberedLogin>();
  const { login, loading, brutForce, endBlock } = useLoginRequest();

  useEffect(() => {
    if (!wasLoggedIn) void readRememberedLogin().then(setRemembered);
  }, [wasLoggedIn]);

  useEffect(() => {
    const step = user?.registerStep;
    if (step !== 1 && step !== 2) return;
    // This screen stays below the steps of the registration, where the account changes as well.
    if (registrationSteps.includes(navigation.getRouteName())) return;
    messageConfirm('pending_registration', () =>
      navigation.navigate(step === 1 ? REGISTER_STEP_2 : REGISTER_FINAL, {}),
    );
  }, [user]);

  const handleSubmit = (typed: RememberedLogin) => {
    void rememberLogin(typed);
    login(typed);
  };

  return (
    <LinearGradient {...colors.gradientHeader} style={styles.page}>
      <FormScroll contentContainerStyle={[styles.content, { paddingTop: insets.top + 16 }]}>
        <ProductWordmark width={150} height={40} />
        <WaveTopLogin />
        <View style={styles.section}>
          <View style={styles.form}>
            <Text pageTitle style={styles.title}>
              {t('login_on')}
            </Text>
            <FormSharedLogin
              handleSubmit={handleSubmit}
              initialValues={remembered}
              loading={loading}
              brutForce={brutForce}
              onEndCountdown={endBlock}
            />
          </View>
        </View>
        <WaveBottomLogin />
        <Button2
          text={t('register_still_no_account')}
          style={styles.register}
          styleText={styles.registerText}
          onPress={() => navigation.navigate(REGISTER, {})}
        />
      </FormScroll>
      <BehindClock />
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingBottom: heightBottomTab + 16,
  },
  section: { width: '100%', alignItems: 'center', backgroundColor: colors.trueWhite, marginBottom: -16 },
  form: { width: '100%', maxWidth: 480, paddingHorizontal: 28 },
  title: { marginBottom: 12 },
  // Up into the wave's last curve: on a small phone every line counts.
  register: { marginTop: -12, paddingHorizontal: 32, backgroundColor: colors.trueWhite },
  registerText: { color: colors.txtBlack },
});
