import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spinner } from '@/components/atoms/Spinner';
import { useDocumentCopy } from '@/components/documents/useDocumentCopy';
import type { Document } from '@/models/Document';
import { documents as deviceDocuments } from '@/platform/documents';
import { errorCatalog } from '@/services/errorCatalog';
import { error } from '@/services/messages';
import { colors } from '@/theme/colors';
import { DocumentBottomSheet } from './DocumentBottomSheet';

/** Fetches the clear copy, then hands it to the device; where nothing shows it, the patient gets the file. */
function OpeningDocument({ document, onEnd }: { document: Document; onEnd: () => void }) {
  const { uri, failed } = useDocumentCopy(document);
  const end = useEffectEvent(async () => {
    onEnd();
    const file = { uri: uri ?? '', name: document.name ?? '', mimeType: document.type ?? '' };
    try {
      if (failed) throw new Error('No copy');
      await deviceDocuments.open(file).catch(() => deviceDocuments.save(file));
    } catch {
      error(errorCatalog.DOCUMENTS.CANT_DOWNLOAD);
    }
  });
  useEffect(() => {
    if (uri || failed) void end();
  }, [uri, failed]);
  return <Spinner size="small" color={colors.primary} />;
}

/** The sheet stays while documents open from it, one after the other. */
export function PrescriptionChooser({ documents }: { documents: readonly Document[] }) {
  const [opening, setOpening] = useState<Document>();
  return (
    <>
      <DocumentBottomSheet documents={documents} onPressDocument={setOpening} />
      <View style={styles.progress}>
        {opening ? (
          <OpeningDocument key={opening.id} document={opening} onEnd={() => setOpening(undefined)} />
        ) : null}
      </View>
    </>
  );
}

const styles = StyleSheet.create({ progress: { minHeight: 30, marginTop: 8 } });
