import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { normalize, sizes } from '@/theme/metrics';

/** When the national health insurance covers a teleconsultation. */
export const TlcConditions = () => (
  <View style={styles.page}>
    <Text pageTitle>{t('conditions_tlc_title')}</Text>
    <Text style={styles.text}>{t('conditions_tlc_subtitle')}</Text>
    {[1, 2, 3, 4, 5, 6].map((number) => (
      <Text key={number} style={styles.text}>{`• ${t(`conditions_tlc_text_${number}`)}`}</Text>
    ))}
  </View>
);

const styles = StyleSheet.create({
  page: { gap: 12, padding: sizes.appPadding },
  text: { fontSize: normalize(12), color: colors.txtBlack },
});
