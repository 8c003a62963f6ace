import { Linking, StyleSheet } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { getEnv } from '@/config/getEnv';
import { Button2 } from '@/forms/inputs/Button2';
import { navigation } from '@/navigation/navigation';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { normalize } from '@/theme/metrics';
import { AccountPage } from '../shared/AccountPage';

/** The data-protection notice that the registration leads to. */
export function Terms() {
  const fullNotice = getEnv('URL_CNIL_COVID');
  return (
    <AccountPage style={styles.content}>
      <Text style={styles.text}>{t('REGISTRATION_CNIL_INFOS_1')}</Text>
      <Text style={styles.text}>{t('REGISTRATION_CNIL_INFOS_2')}</Text>
      {fullNotice ? (
        <Text style={[styles.text, styles.link]} onPress={() => void Linking.openURL(fullNotice)}>
          {t('TERMS_LINK')}
        </Text>
      ) : null}
      <Button2 text={t('RETURN_TO_REGISTER')} style={styles.button} onPress={() => navigation.pop()} />
    </AccountPage>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16 },
  text: { fontSize: normalize(12), lineHeight: normalize(20), color: colors.txtBlack },
  link: { paddingVertical: 8, color: colors.blue },
  button: { marginTop: 8, paddingHorizontal: 32, alignSelf: 'center' },
});
