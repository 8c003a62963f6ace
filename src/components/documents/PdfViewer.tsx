import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Spinner } from '@/components/atoms/Spinner';
import { PdfView } from '@/platform/documents';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { DocumentCopy } from './DocumentCopy';
import type { ShownDocument } from './useDocumentCopy';

export interface PdfViewerProps {
  document: ShownDocument;
  uri?: string;
  style?: StyleProp<ViewStyle>;
  styleContainer?: StyleProp<ViewStyle>;
}

export const PdfViewer = ({ document, uri, style, styleContainer }: PdfViewerProps) => (
  <DocumentCopy
    document={document}
    uri={uri}
    failureText={t('ERROR_LOADING_PDF_FILE')}
    style={[styles.container, styleContainer]}
  >
    {(copy, onBroken) => (
      <PdfView
        uri={copy}
        placeholder={<Spinner size="large" color={colors.grey} style={styles.spinner} />}
        onError={onBroken}
        style={[styles.pdf, style]}
      />
    )}
  </DocumentCopy>
);

const styles = StyleSheet.create({
  container: { alignItems: 'center' },
  pdf: { width: '100%', height: '100%' },
  spinner: { marginTop: 60 },
});
