import { StyleSheet, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { Text } from '@/components/atoms/Text';
import { Document } from '@/components/documents/Document';
import type { Document as DocumentModel } from '@/models/Document';
import { stringifyDate } from '@/services/dates';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { normalize } from '@/theme/metrics';

interface DocumentBottomSheetProps {
  documents: readonly DocumentModel[];
  onPressDocument: (document: DocumentModel) => void;
}

/** Offers a few documents of the practitioner, side by side. */
export const DocumentBottomSheet = ({ documents, onPressDocument }: DocumentBottomSheetProps) => (
  <View style={styles.content}>
    <Text bold style={styles.title}>
      {t('SENT_BY_PRACTIONER')}
    </Text>
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
      {documents.map((document) => (
        <View key={document.id} style={styles.tile}>
          <Document
            document={document}
            onPress={() => onPressDocument(document)}
            styleContainer={styles.thumbnail}
          />
          <Text center style={styles.date}>
            {stringifyDate(document.updateDate, { format: 'DD MMM YYYY' })}
          </Text>
        </View>
      ))}
    </ScrollView>
  </View>
);

const styles = StyleSheet.create({
  content: { gap: 12, paddingHorizontal: 16 },
  title: { fontSize: normalize(14), color: colors.primary },
  // Room for the tiles' shadows and dots.
  row: { gap: 12, padding: 6 },
  tile: { width: 90 },
  thumbnail: { width: 90, height: 108.9 },
  date: { marginTop: 8, fontSize: 11, color: colors.txtDarkGrey },
});
