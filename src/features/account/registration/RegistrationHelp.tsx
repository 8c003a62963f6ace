import { StyleSheet } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { getEnv } from '@/config/getEnv';
import { kelvoCall } from '@/services/device';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { normalize, TOUCH_TARGET } from '@/theme/metrics';

/** The support line for those who cannot get through the registration: a press anywhere calls it. */
export function RegistrationHelp() {
  return (
    <TouchableOpacity style={styles.block} onPress={() => void kelvoCall()}>
      <Text center style={styles.text}>
        {t('CONTACT_CUSTOMER_SERVICE_REGISTER')}
        {'\n'}
        <Text style={styles.phone}>{getEnv('SUPPORT_PHONE_NUMBER')}</Text>
      </Text>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  block: { minHeight: TOUCH_TARGET, justifyContent: 'center', marginVertical: 16 },
  text: { fontSize: normalize(11), lineHeight: normalize(18), color: colors.textGray },
  phone: { color: colors.blue, textDecorationLine: 'underline' },
});
