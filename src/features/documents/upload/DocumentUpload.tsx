import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useStore } from 'react-redux';
import { LinearGradient } from '@/components/atoms/LinearGradient';
import { documentSource } from '@/components/documents/documentSource';
import { useNotedUpload } from '@/components/documents/lostPhoto';
import { DocumentUploadContext } from '@/components/documents/useDocumentActionSheet';
import { registerFileSource } from '@/forms/fileSource';
import { FormScroll } from '@/forms/FormScroll';
import type { DocumentUploadParams } from '@/navigation/routeParams';
import { setTlcCameraSetting } from '@/store/slices/globalActions';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';
import { FormDocumentUpload } from './FormDocumentUpload';
import { initialProfile } from './initialProfile';
import { useDocumentSubmit } from './useDocumentSubmit';

registerFileSource(documentSource);

/** The practitioner of a running call is told that a document is being chosen, for as long as this screen is open. */
function useUploadNotice() {
  const store = useStore<RootState>();
  useEffect(
    () => () => {
      const { isUploadingDocument } = store.getState().global.findImmediateTlc.camera;
      if (isUploadingDocument) store.dispatch(setTlcCameraSetting('isUploadingDocument', false));
    },
    [store],
  );
}

/**
 * Sends one document: to the patient's own ones, an appointment, a teleconsultation or a pharmacy. An open page may be
 * asked to send to somebody else, and begins anew.
 */
export function DocumentUpload({ route: { params = {} } }: { route: { params?: DocumentUploadParams } }) {
  const { appointment, videoSession, centersTree } = params;
  return <UploadPage key={appointment?.id ?? videoSession?.id ?? centersTree?.[0]?.id} params={params} />;
}

function UploadPage({ params }: { params: DocumentUploadParams }) {
  const [profile] = useState(() => initialProfile(params));
  const { handleSubmit, loadingUpload, isUploading } = useDocumentSubmit(params, profile?.patientId);
  useUploadNotice();
  useNotedUpload(params);

  return (
    <LinearGradient {...colors.gradientHeader} style={styles.page}>
      <FormScroll nestedScrollEnabled style={styles.sheet} contentContainerStyle={styles.content}>
        <DocumentUploadContext value={params.context ?? ''}>
          <FormDocumentUpload
            handleSubmit={handleSubmit}
            initialValues={{ profile, file: params.file }}
            loadingProgress={loadingUpload}
            isUploading={isUploading}
          />
        </DocumentUploadContext>
      </FormScroll>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  sheet: {
    overflow: 'hidden',
    backgroundColor: colors.trueWhite,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
  },
  content: {
    flexGrow: 1,
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    paddingTop: 28,
    paddingBottom: 200,
    paddingHorizontal: 24,
  },
});
