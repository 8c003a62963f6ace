import { StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { AppConstants } from '@/models/constants/appConstants';
import type { VideoSession } from '@/models/VideoSession';
import { navigation } from '@/navigation/navigation';
import { messageConfirm } from '@/services/messages';
import { t } from '@/services/translation';
import { setTlcCameraSetting } from '@/store/slices/globalActions';
import { ButtonVisioconference, type ButtonVisioconferenceProps } from './ButtonVisioconference';
import { showSummarySheet } from './useSummarySheet';

interface Item {
  name: string;
  type: ButtonVisioconferenceProps['type'];
  label: string;
  status?: boolean;
  text?: string;
  onPress: () => void;
}

const hangUp = (session: VideoSession) =>
  messageConfirm('TLC_END_POPUP_TXT', () => session.closeTlc(), null, {
    title: t('TLC_END_POPUP_TITLE'),
    validateTxt: t('TLC_END_POPUP_CONFIRM'),
    closeTxt: t('TLC_END_POPUP_BACK'),
  });

/** What the patient can do during a call, and while waiting for it. */
export function ButtonsVisioConference({ videoSession }: { videoSession: VideoSession }) {
  const dispatch = useAppDispatch();
  const { publishVideo, publishAudio } = useAppSelector((state) => state.global.findImmediateTlc.camera);
  if (!videoSession.isVideoSessionOn()) return null;

  const sendDocument = () => {
    // The practitioner is told why the patient looks away.
    dispatch(setTlcCameraSetting('isUploadingDocument', true));
    const context = AppConstants.DOCUMENT_CONTEXT.TLC;
    navigation.navigate('documents_upload_modal', { context, videoSession });
  };
  const openSummary = () => void dispatch(showSummarySheet(videoSession));
  const flip = (name: string) => () => void dispatch(setTlcCameraSetting(name));

  const items: Item[] = [
    {
      name: 'publishVideo',
      type: 'camera',
      label: publishVideo ? 'Couper la caméra' : 'Activer la caméra',
      status: publishVideo,
      onPress: flip('publishVideo'),
    },
    {
      name: 'publishAudio',
      type: 'microphone',
      label: publishAudio ? 'Couper le micro' : 'Activer le micro',
      status: publishAudio,
      onPress: flip('publishAudio'),
    },
    { name: 'cameraPosition', type: 'selfie', label: 'Changer de caméra', onPress: flip('cameraPosition') },
    {
      name: 'phone',
      type: 'phone',
      label: t('TLC_END_POPUP_CONFIRM'),
      onPress: () => hangUp(videoSession),
    },
  ];
  if (!videoSession.isVideoSessionPending()) {
    const text = t('TLC_FINALIZE');
    items.push({ name: 'payments', type: 'payments', label: text, text, onPress: openSummary });
  }

  return (
    <View pointerEvents="box-none" style={styles.buttons}>
      <ButtonVisioconference type="documents" text={t('TLC_SEND_DOC')} onPress={sendDocument} />
      <View style={styles.row}>
        {items.map(({ name, label, ...item }) => (
          <ButtonVisioconference
            key={name}
            testID={`Teleconsultation/ButtonTLC/${name}`}
            accessibilityLabel={label}
            mutexTime={1}
            {...item}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { alignItems: 'flex-end' },
  row: { flexDirection: 'row', alignItems: 'center' },
});
