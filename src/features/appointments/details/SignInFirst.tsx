import { StyleSheet, View } from 'react-native';
import type { Id } from '@core/types';
import { Text } from '@/components/atoms/Text';
import { Button2 } from '@/forms/inputs/Button2';
import { navigation } from '@/navigation/navigation';
import { LOGIN } from '@/navigation/routes';
import { ReduxStore } from '@/services/handles';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { normalize } from '@/theme/metrics';

/** The login itself goes home first. */
const AFTER_LOGIN = 500;

let stopWaiting = () => {};

/** Leads to the login, and to the appointment once somebody is signed in. */
function signInFor(itemId?: Id): void {
  const store = ReduxStore.current;
  stopWaiting();
  const unsubscribe = store?.subscribe(() => {
    if (!store.getState().users.item?.isLoggedIn?.()) return;
    stopWaiting();
    if (itemId) setTimeout(() => navigation.navigate('AppointmentDetailsModal', { itemId }), AFTER_LOGIN);
  });
  stopWaiting = () => unsubscribe?.();
  navigation.navigate(LOGIN);
}

/** In place of an appointment that a link names, while nobody is signed in. */
export const SignInFirst = ({ itemId }: { itemId?: Id }) => (
  <View style={styles.content}>
    <Text center accessibilityRole="alert" style={styles.text}>
      {t('PLEASE_LOG_IN_TO_SEE_YOUR_APPOINTMENT')}
    </Text>
    <Button2
      testID="AppointmentDetails/Login"
      text={t('login')}
      onPress={() => signInFor(itemId)}
      style={styles.button}
    />
  </View>
);

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 20, paddingVertical: 40, paddingHorizontal: 16 },
  text: { fontSize: normalize(13), color: colors.txtBlack },
  button: { paddingHorizontal: 32 },
});
