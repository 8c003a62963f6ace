import { StyleSheet, View } from 'react-native';
import { MedicationHomeIllustration } from '@/assets/illustrations/medication/MedicationHomeIllustration';
import { MedicationWordmark } from '@/assets/illustrations/medication/MedicationWordmark';
import { Paragraph } from '@/components/atoms/Paragraph';
import { ScrollView } from '@/components/atoms/ScrollView';
import { navigation } from '@/navigation/navigation';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { screenWidth } from '@/theme/metrics';
import { PharmacySearchButton } from './PharmacySearchButton';
import { SearchMedicationButton } from './SearchMedicationButton';

/** Where a patient looks a drug up, or finds a pharmacy. */
export const Medication = () => (
  <ScrollView style={styles.page} contentContainerStyle={styles.content}>
    <MedicationWordmark width="100%" height={100} style={styles.wordmark} />
    <Paragraph style={styles.question}>{t('MEDICATION_HOME_QUESTION')}</Paragraph>
    <SearchMedicationButton
      placeholder={t('MEDICATION_SEARCH')}
      onPressSearch={() => navigation.navigate('medication_search')}
    />
    <PharmacySearchButton isHome />
    <View style={styles.rest}>
      <View style={styles.picture}>
        <MedicationHomeIllustration width="100%" height="100%" />
      </View>
    </View>
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { backgroundColor: colors.blue },
  content: { flexGrow: 1, gap: 16, paddingHorizontal: 20 },
  wordmark: { flexShrink: 0 },
  question: { color: colors.trueWhite },
  // The picture makes do with the room that is left, so that the page needn't scroll for it.
  rest: { flex: 1, marginHorizontal: -20 },
  picture: { position: 'absolute', top: 0, bottom: 0, left: 0, right: 0, maxHeight: screenWidth },
});
