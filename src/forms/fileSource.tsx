import { useState, type ComponentType } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import type { AnyRecord } from '@core/types';
import { Icon } from '@/components/atoms/Icon';
import { filePicker } from '@/platform/filePicker';
import { messageError } from '@/services/messages';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { formsV2 } from '@/theme/formStyles';
import { screenWidth } from '@/theme/metrics';

/** A file of the device, or a stored document, which answers `isHosted` with true. */
export interface ChosenDocument extends AnyRecord {
  uri?: string;
  isHosted?: () => boolean;
  getThumbnailURL?: () => string;
}

/** Where the file field's document comes from, and how it is shown. */
export interface FileSource {
  useDocument: () => {
    document: ChosenDocument | null;
    setDocument: (document: ChosenDocument | null) => void;
    /** Lets the patient choose; the choice becomes the document. */
    choose: () => void;
  };
  Preview: ComponentType<{ item: ChosenDocument; uri: string }>;
}

function useDeviceFile() {
  const [document, setDocument] = useState<ChosenDocument | null>(null);
  const choose = async () => {
    try {
      const file = await filePicker.pickFile();
      if (file) setDocument(file);
    } catch {
      messageError(t('error_picking_up_file'));
    }
  };
  return { document, setDocument, choose: () => void choose() };
}

const FilePreview = ({ item, uri }: { item: ChosenDocument; uri: string }) =>
  String(item.mimeType ?? item.type ?? 'image/').startsWith('image/') ? (
    <Image source={{ uri }} resizeMode="contain" accessibilityLabel={item.name} style={styles.picture} />
  ) : (
    <View style={styles.file}>
      <Icon type="FontAwesome" name="file-text-o" size={30} color={colors.greyIcon} />
      <Text numberOfLines={2} style={formsV2.textLabel}>
        {item.name}
      </Text>
    </View>
  );

let source: FileSource = { useDocument: useDeviceFile, Preview: FilePreview };

/** The feature that knows the patient's documents gives its own source, before any form is drawn. */
export const registerFileSource = (other: FileSource): void => {
  source = other;
};

/** The source never changes while a form is drawn. */
export const useDocument: FileSource['useDocument'] = () => source.useDocument();

export const DocumentPreview: FileSource['Preview'] = (props) => <source.Preview {...props} />;

const side = Math.min(screenWidth / 1.5, 300);
const styles = StyleSheet.create({
  picture: { width: side, height: side },
  file: { alignItems: 'center', gap: 8, padding: 20 },
});
