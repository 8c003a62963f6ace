import { useContext } from 'react';
import { StyleSheet } from 'react-native';
import type { ChosenDocument, FileSource } from '@/forms/fileSource';
import { screenWidth } from '@/theme/metrics';
import { DocumentDetail } from './DocumentDetail';
import { FileName } from './FileName';
import { DocumentUploadContext, useDocumentActionSheet } from './useDocumentActionSheet';

function useDocument() {
  const context = useContext(DocumentUploadContext);
  const { image, setImage, handleUploadMenu } = useDocumentActionSheet();
  return { document: image, setDocument: setImage, choose: () => handleUploadMenu(context) };
}

/** A longer text would take the device seconds to lay out, for the ten lines that show. */
const LONGEST_TEXT = 100_000;

function Preview({ item, uri }: { item: ChosenDocument; uri: string }) {
  if (item.mimeType === 'text/plain' && item.size > LONGEST_TEXT) return <FileName name={item.name} />;
  return (
    <DocumentDetail
      item={item}
      uri={uri}
      imagePinchable={false}
      textProps={{ numberOfLines: 10, ellipsizeMode: 'head' }}
      stylesPdfViewer={{ style: styles.pdf }}
      stylesTextViewer={{ styleContainer: styles.text }}
      stylesImageViewer={{ style: styles.picture }}
    />
  );
}

/** The file field's documents: new ones from the device, or the patient's own. */
export const documentSource: FileSource = { useDocument, Preview };

const side = Math.min(screenWidth / 1.5, 300);
/** The form's column. */
const column = Math.min(screenWidth, 560);
const styles = StyleSheet.create({
  pdf: {
    width: column - 100,
    height: column / 2,
    marginHorizontal: 10,
    backgroundColor: 'transparent',
  },
  text: { paddingVertical: 16, paddingHorizontal: 50 },
  picture: { width: side, height: side, margin: 5 },
});
