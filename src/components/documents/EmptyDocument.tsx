import { StyleSheet, View } from 'react-native';
import { EmptyDocumentsIllustration } from '@/assets/illustrations/documents/EmptyDocumentsIllustration';
import { Text } from '@/components/atoms/Text';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';

export const EmptyDocument = () => (
  <View style={styles.view}>
    <EmptyDocumentsIllustration width={150} height={150} />
    <Text center style={styles.title}>
      {t('download_document')}
    </Text>
    <Text center style={styles.types}>
      Types de documents acceptés : pdf, jpg, jpeg, png, txt.
    </Text>
  </View>
);

const styles = StyleSheet.create({
  view: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 20 },
  title: { fontSize: sizes.font, color: colors.txtDarkGrey },
  types: { fontSize: 12, color: colors.textGray },
});
