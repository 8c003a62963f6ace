import { StyleSheet, View } from 'react-native';
import { ScrollView } from '@/components/atoms/ScrollView';
import { Text } from '@/components/atoms/Text';
import { Button2 } from '@/forms/inputs/Button2';
import { useAppSelector } from '@/hooks/store';
import { navigation } from '@/navigation/navigation';
import {
  GO_TO_LOGIN,
  GO_TO_REGISTER,
  GO_TO_REGISTER_FINAL,
  GO_TO_REGISTER_STEP_2,
} from '@/navigation/routes';
import { messageConfirm } from '@/services/messages';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';
import { css } from '@/theme/styles';

/** The booking goes on once the account is there. */
const inBooking = { doNotRedirectHome: true };

/** Asks who isn't signed in for an account, in the middle of the booking. */
export function AuthenticationPicker() {
  const user = useAppSelector((state) => state.users.item);

  const register = () => {
    const step = user?.hasToken?.() && !user.isLoggedIn() ? user.registerStep : 0;
    if (!step) {
      navigation.navigate(GO_TO_REGISTER, inBooking);
      return;
    }
    messageConfirm('pending_registration', () =>
      navigation.navigate(step === 1 ? GO_TO_REGISTER_STEP_2 : GO_TO_REGISTER_FINAL, inBooking),
    );
  };
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View style={styles.card}>
        <Text center pageTitle>
          {t('newOnKelvo')}
        </Text>
        <Button2 testID="AuthenticationPicker/Register" text={t('signUp')} onPress={register} />
      </View>
      <View style={styles.card}>
        <Text center pageTitle>
          {t('alreadyHaveAccount')}
        </Text>
        <Button2
          testID="AuthenticationPicker/Login"
          outline
          text={t('login')}
          onPress={() => navigation.navigate(GO_TO_LOGIN)}
        />
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { gap: 20, padding: 16, paddingTop: 24 },
  card: {
    ...css.shadows.floattingBlockVeryLight,
    gap: 20,
    padding: 20,
    borderRadius: sizes.borderRadius,
    backgroundColor: colors.trueWhite,
  },
});
