import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spinner } from '@/components/atoms/Spinner';
import { Text } from '@/components/atoms/Text';
import type { Document } from '@/models/Document';
import { documents } from '@/platform/documents';
import type { DocumentFile } from '@/platform/documents/types';
import { isPlatformAndroid } from '@/services/device';
import { errorCatalog } from '@/services/errorCatalog';
import { error, messageSuccess, openSheet } from '@/services/messages';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';
import { useDocumentCopy } from './useDocumentCopy';

interface FetchingProps {
  document: Document;
  /** Without a copy when there is none to be had. */
  onEnd: (uri?: string) => void;
}

/** Stands in the sheet until the copy is there: a patient who closes it wants it no more. */
function Fetching({ document, onEnd }: FetchingProps) {
  const { uri, failed } = useDocumentCopy(document);
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    if (uri || failed) end(uri);
  }, [uri, failed]);
  return (
    <View style={styles.fetching}>
      <Spinner size="large" color={colors.grey} />
      <Text center style={styles.text}>
        Téléchargement du document…
      </Text>
    </View>
  );
}

type Take = (file: DocumentFile) => Promise<unknown>;

function handOver({ name, type }: Document, uri: string | undefined, take: Take): void {
  const tellFailure = () => error(errorCatalog.DOCUMENTS.CANT_DOWNLOAD);
  if (uri) take({ uri, name: name ?? '', mimeType: type ?? '' }).catch(tellFailure);
  else tellFailure();
}

function withCopy(document: Document, take: Take): void {
  const end = (uri?: string) => {
    close();
    handOver(document, uri, take);
  };
  const close = openSheet({
    snapPoints: ['25%'],
    content: <Fetching document={document} onEnd={end} />,
  });
}

/** Puts a document where the patient finds it outside the app. */
export const saveDocument = (document: Document): void =>
  withCopy(document, async (file) => {
    const isSaved = await documents.save(file);
    // Browsers and iOS show by themselves where it went.
    if (isSaved && isPlatformAndroid()) messageSuccess('Document enregistré dans vos téléchargements');
  });

/** Where no other application shows it, the patient gets the file. */
const openOrSave: Take = (file) => documents.open(file).catch(() => documents.save(file));

/** Shows a document in another application. */
export const openDocument = (document: Document): void => withCopy(document, openOrSave);

/** The same for whoever has fetched the copy; without one it says so. */
export const openCopy = (document: Document, uri?: string): void => handOver(document, uri, openOrSave);

const styles = StyleSheet.create({
  fetching: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 20 },
  text: { fontSize: sizes.smallFont, color: colors.txtDarkGrey },
});
