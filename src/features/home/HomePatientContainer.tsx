import { LinearGradient } from 'expo-linear-gradient';
import React, { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ProductWordmark } from '@/assets/illustrations/ProductWordmark';
import { SignUp } from '@/assets/illustrations/SignUp';
import { Text } from '@/components/atoms/Text';
import { heightBottomTab } from '@/components/organisms/TabBar';
import { Button2 } from '@/forms/inputs/Button2';
import { useAppSelector } from '@/hooks/store';
import { useDeepLink } from '@/hooks/useDeepLink';
import { useLogin } from '@/hooks/useLogin';
import { errorsHandleCrash } from '@/services/monitoring';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { normalize } from '@/theme/metrics';
import { Walkthrough } from './Walkthrough';

/** The first screen: the introduction on a new installation, then the home. */
export function HomePatientContainer() {
  useDeepLink();
  useEffect(errorsHandleCrash, []);
  const firstLaunch = useAppSelector((state) => state.global.firstLaunch);
  return firstLaunch ? <Walkthrough /> : <Home />;
}

function Home() {
  const { top } = useSafeAreaInsets();
  const [requireLogin, isLoggedIn, , user] = useLogin();
  const profile = isLoggedIn && user?.getDefaultProfile();
  return (
    <View style={styles.page}>
      <LinearGradient {...colors.gradientHeader} style={[styles.header, { paddingTop: top + 24 }]}>
        <ProductWordmark width={120} height={39} style={styles.wordmark} />
        <Text style={styles.greeting}>{profile ? `Bonjour ${profile.firstName}` : 'Bonjour'}</Text>
      </LinearGradient>
      <View style={styles.content}>
        <SignUp width={220} height={180} />
        <Text center style={styles.text}>
          {'Vos rendez-vous et téléconsultations\navec vos soignants'}
        </Text>
        {!isLoggedIn && <Button2 text={t('login')} style={styles.login} onPress={requireLogin} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  header: {
    paddingHorizontal: 24,
    paddingBottom: 28,
    borderBottomLeftRadius: 24,
    borderBottomRightRadius: 24,
  },
  // The letters begin a little inside the drawing.
  wordmark: { marginLeft: -6 },
  greeting: { marginTop: 16, color: colors.trueWhite, fontFamily: fonts.title, fontSize: normalize(20) },
  content: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    padding: 24,
    paddingBottom: 24 + heightBottomTab,
  },
  login: { paddingHorizontal: 32 },
  text: { fontSize: normalize(14), color: colors.txtDarkGrey },
});
