/*
 * Opens, saves and shows documents on phones. On iOS, opening and saving both end in the share
 * sheet; on Android, opening hands a named copy to another application, while saving settles the
 * storage permission first and then copies the file into the downloads. The PDF view covers the
 * page with its placeholder until the document is loaded.
 */
import { useState } from 'react';
import { PermissionsAndroid, Platform, Share, StyleSheet, View } from 'react-native';
import BlobUtil from 'react-native-blob-util';
import Pdf from 'react-native-pdf';
import { fileNameOf } from './fileName';
import { namedCopy } from './namedCopy';
import type { DeviceDocuments, DocumentFile, PdfViewProps } from './types';

const FIRST_WITH_OPEN_DOWNLOADS = 29;

const pathOf = (uri: string) => decodeURIComponent(uri.replace('file://', ''));

/** The sheet of iOS with everything that takes the file: applications, the printer, "Enregistrer dans Fichiers". */
async function share(file: DocumentFile): Promise<boolean> {
  const { action } = await Share.share({ url: (await namedCopy(file)).uri });
  return action !== Share.dismissedAction;
}

/** Older Androids guard the downloads like all shared files. */
async function mayWriteDownloads(): Promise<boolean> {
  // From this version on, an app may add files of its own to the downloads without the permission,
  // so nobody is asked.
  if (Number(Platform.Version) >= FIRST_WITH_OPEN_DOWNLOADS) return true;
  const answer = await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.WRITE_EXTERNAL_STORAGE);
  return answer === PermissionsAndroid.RESULTS.GRANTED;
}

export const documents: DeviceDocuments = {
  async open(file) {
    if (Platform.OS === 'ios') {
      await share(file);
      return;
    }
    const path = pathOf((await namedCopy(file)).uri);
    // Android's applications name the types that they open in small letters.
    await BlobUtil.android.actionViewIntent(path, file.mimeType.toLowerCase());
  },
  async save(file) {
    if (Platform.OS === 'ios') return share(file);
    if (!(await mayWriteDownloads())) return false;
    const place = { name: fileNameOf(file), parentFolder: '', mimeType: file.mimeType };
    await BlobUtil.MediaCollection.copyToMediaStore(place, 'Download', pathOf(file.uri));
    return true;
  },
};

/**
 * `isDrawn` only ever turns true, and only on a complete load: after an error the placeholder
 * stays.
 */
export function PdfView({ uri, placeholder, onError, style }: PdfViewProps) {
  const [isDrawn, setDrawn] = useState(false);
  return (
    <View style={style}>
      <Pdf
        source={{ uri }}
        fitPolicy={0}
        trustAllCerts={false}
        renderActivityIndicator={() => <View />}
        onLoadComplete={() => setDrawn(true)}
        onError={onError}
        style={StyleSheet.absoluteFill}
      />
      {!isDrawn && placeholder}
    </View>
  );
}
