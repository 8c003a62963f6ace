import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spinner } from '@/components/atoms/Spinner';
import { openCopy } from '@/components/documents/copies';
import { useDocumentCopy } from '@/components/documents/useDocumentCopy';
import type { Document } from '@/models/Document';
import { colors } from '@/theme/colors';
import { DocumentBottomSheet } from './DocumentBottomSheet';

function OpeningDocument({ document, onEnd }: { document: Document; onEnd: () => void }) {
  const { uri, failed } = useDocumentCopy(document);
  const end = useEffectEvent(() => {
    onEnd();
    openCopy(document, uri);
  });
  useEffect(() => {
    if (uri || failed) end();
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
