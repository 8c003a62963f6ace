import { useAppDispatch } from '@/hooks/store';
import { AppConstants } from '@/models/constants/appConstants';
import type { VideoSession } from '@/models/VideoSession';
import { navigation } from '@/navigation/navigation';
import { ReduxStore } from '@/services/handles';
import { messageConfirm } from '@/services/messages';
import { t } from '@/services/translation';
import { setTlcCameraSetting } from '@/store/slices/globalActions';
import { selectVideoSession } from '../session/selectVideoSession';

export function hangUp({ id }: VideoSession, onHangUp?: (session: VideoSession) => void) {
  const end = () => {
    // Behind the question the call may have begun, or ended.
    const session = ReduxStore.current && selectVideoSession(ReduxStore.current.getState());
    if (session?.id !== id || !session?.isVideoSessionOn()) return;
    session.closeTlc();
    onHangUp?.(session);
  };
  messageConfirm('TLC_END_POPUP_TXT', end, null, {
    title: t('TLC_END_POPUP_TITLE'),
    validateTxt: t('TLC_END_POPUP_CONFIRM'),
    closeTxt: t('TLC_END_POPUP_BACK'),
  });
}

/** Gives what lets the patient add a document; the practitioner is told why the patient looks away. */
export function useSendDocument(videoSession: VideoSession) {
  const dispatch = useAppDispatch();
  return () => {
    dispatch(setTlcCameraSetting('isUploadingDocument', true));
    const context = AppConstants.DOCUMENT_CONTEXT.TLC;
    navigation.navigate('documents_upload_modal', { context, videoSession });
  };
}
