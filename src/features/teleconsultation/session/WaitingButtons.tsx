import { StyleSheet, View } from 'react-native';
import { useAppDispatch } from '@/hooks/store';
import { AppConstants } from '@/models/constants/appConstants';
import type { VideoSession } from '@/models/VideoSession';
import { navigation } from '@/navigation/navigation';
import { messageConfirm } from '@/services/messages';
import { t } from '@/services/translation';
import { setTlcCameraSetting } from '@/store/slices/globalActions';
import { ButtonVisioconference } from '../call/ButtonVisioconference';

const hangUp = (session: VideoSession) =>
  messageConfirm('TLC_END_POPUP_TXT', () => session.closeTlc(), null, {
    title: t('TLC_END_POPUP_TITLE'),
    validateTxt: t('TLC_END_POPUP_CONFIRM'),
    closeTxt: t('TLC_END_POPUP_BACK'),
  });

/** What a patient can do until the practitioner starts the call. */
export function WaitingButtons({ videoSession }: { videoSession: VideoSession }) {
  const dispatch = useAppDispatch();
  const sendDocument = () => {
    dispatch(setTlcCameraSetting('isUploadingDocument', true));
    const context = AppConstants.DOCUMENT_CONTEXT.TLC;
    navigation.navigate('documents_upload_modal', { context, videoSession });
  };
  return (
    <View style={styles.row}>
      <ButtonVisioconference type="documents" text={t('upload_documents')} onPress={sendDocument} />
      <ButtonVisioconference
        type="phone"
        testID="Teleconsultation/ButtonTLC/phone"
        accessibilityLabel={t('TLC_END_POPUP_CONFIRM')}
        onPress={() => hangUp(videoSession)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'center', gap: 16 },
});
