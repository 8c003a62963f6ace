import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { Button2 } from '@/forms/inputs/Button2';
import { navigation } from '@/navigation/navigation';
import { LOGIN } from '@/navigation/routes';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { normalize } from '@/theme/metrics';

/** In place of an appointment that a link names, while nobody is signed in. The link is followed again after the login. */
export const SignInFirst = () => (
  <View style={styles.content}>
    <Text center accessibilityRole="alert" style={styles.text}>
      {t('PLEASE_LOG_IN_TO_SEE_YOUR_APPOINTMENT')}
    </Text>
    <Button2
      testID="AppointmentDetails/Login"
      text={t('login')}
      onPress={() => navigation.navigate(LOGIN)}
      style={styles.button}
    />
  </View>
);

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 20, paddingVertical: 40, paddingHorizontal: 16 },
  text: { fontSize: normalize(13), color: colors.txtBlack },
  button: { paddingHorizontal: 32 },
});
