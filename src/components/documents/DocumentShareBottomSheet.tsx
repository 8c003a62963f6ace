import { StyleSheet } from 'react-native';
import { ScrollView } from '@/components/atoms/ScrollView';
import { AppConstants } from '@/models/constants/appConstants';
import { t } from '@/services/translation';
import { SheetRow } from './SheetRow';

export interface DocumentShareBottomSheetProps {
  /** What the document is for: see `DOCUMENT_CONTEXT`. */
  context: string;
  onPressTakePhoto: () => void;
  onPressOpenGallery: () => void;
  onPressDocumentPicker: () => void;
  onPressDocumentKelvoPicker: () => void;
}

/** Where a new document can come from. */
export const DocumentShareBottomSheet = ({
  context,
  onPressTakePhoto,
  onPressOpenGallery,
  onPressDocumentPicker,
  onPressDocumentKelvoPicker,
}: DocumentShareBottomSheetProps) => (
  <ScrollView contentContainerStyle={styles.content}>
    <SheetRow
      testID="DocumentSource/Camera"
      icon={{ type: 'FontAwesome', name: 'camera', size: 16 }}
      text={t('takePhotoButtonTitle')}
      onPress={onPressTakePhoto}
    />
    <SheetRow
      testID="DocumentSource/Gallery"
      icon={{ type: 'FontAwesome', name: 'picture-o', size: 16 }}
      text={t('importFromLibraryButtonTitle')}
      onPress={onPressOpenGallery}
    />
    <SheetRow
      testID="DocumentSource/Files"
      icon={{ type: 'MaterialCommunityIcons', name: 'file-import', size: 18 }}
      text={t('importFromFilesButtonTitle')}
      onPress={onPressDocumentPicker}
    />
    {context === AppConstants.DOCUMENT_CONTEXT.PAT.APPOINTMENT ? (
      <SheetRow
        testID="DocumentSource/Kelvo"
        icon={{ type: 'MaterialIcons', name: 'library-add', size: 18 }}
        text={t('importFromKelvoFilesButtonTitle')}
        onPress={onPressDocumentKelvoPicker}
      />
    ) : null}
  </ScrollView>
);

const styles = StyleSheet.create({ content: { gap: 12, paddingHorizontal: 20, paddingVertical: 12 } });
