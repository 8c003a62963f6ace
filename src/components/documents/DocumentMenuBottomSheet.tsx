import { StyleSheet } from 'react-native';
import { ScrollView } from '@/components/atoms/ScrollView';
import { AppConstants } from '@/models/constants/appConstants';
import { colors } from '@/theme/colors';
import { SheetRow } from './SheetRow';

export interface DocumentMenuBottomSheetProps {
  /** Where the document is shown: see `DOCUMENT_CONTEXT`. */
  context?: string;
  onPressDownload: () => void;
  onPressShare: () => void;
  onPressDelete: () => void;
}

/** What can be done with a document. Those of an appointment belong to the practitioner as well, and stay. */
export const DocumentMenuBottomSheet = ({
  context,
  onPressDownload,
  onPressShare,
  onPressDelete,
}: DocumentMenuBottomSheetProps) => (
  <ScrollView contentContainerStyle={styles.content}>
    <SheetRow
      testID="DocumentMenu/Download"
      icon={{ type: 'AntDesign', name: 'download', size: 16 }}
      text="Enregistrer sur l’appareil"
      onPress={onPressDownload}
    />
    {context === AppConstants.DOCUMENT_CONTEXT.PAT.APPOINTMENT ? null : (
      <>
        <SheetRow
          testID="DocumentMenu/Share"
          icon={{ type: 'FontAwesome', name: 'share', size: 16 }}
          text="Partager avec le praticien"
          onPress={onPressShare}
        />
        <SheetRow
          testID="DocumentMenu/Delete"
          icon={{ type: 'AntDesign', name: 'delete', size: 16 }}
          text="Supprimer"
          color={colors.redInvalid}
          onPress={onPressDelete}
        />
      </>
    )}
  </ScrollView>
);

const styles = StyleSheet.create({ content: { gap: 10, paddingHorizontal: 20, paddingVertical: 8 } });
