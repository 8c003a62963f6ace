import { StyleSheet } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { navigation } from '@/navigation/navigation';
import { TERMS } from '@/navigation/routes';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';

/** The beginning of the data-protection notice, with a link to the whole of it. */
export function RegistrationCNIL() {
  return (
    <Text style={styles.notice}>
      {`${t('REGISTRATION_CNIL_INFOS_FIRST')} `}
      <Text style={styles.link} onPress={() => navigation.navigate(TERMS)}>
        {t('show_more')}
      </Text>
    </Text>
  );
}

const styles = StyleSheet.create({
  notice: { fontSize: 9, lineHeight: 14, textAlign: 'justify', color: colors.txtDarkGrey },
  // The text is small: more height makes its link easier to hit.
  link: { fontSize: 12, lineHeight: 24, color: colors.blue },
});
