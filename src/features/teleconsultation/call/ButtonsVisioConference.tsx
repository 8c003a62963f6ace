import { StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import type { VideoSession } from '@/models/VideoSession';
import { t } from '@/services/translation';
import { setTlcCameraSetting } from '@/store/slices/globalActions';
import { ButtonVisioconference, type ButtonVisioconferenceProps } from './ButtonVisioconference';
import { hangUp, useSendDocument } from './sessionActions';
import { showSummarySheet } from './useSummarySheet';

interface Item {
  name: string;
  type: ButtonVisioconferenceProps['type'];
  label: string;
  status?: boolean;
  text?: string;
  onPress: () => void;
}

interface ButtonsVisioConferenceProps {
  videoSession: VideoSession;
  /** The platform doesn't know of it yet. */
  onHangUp?: (session: VideoSession) => void;
}

/** What the patient can do during a call, and while waiting for it. */
export function ButtonsVisioConference({ videoSession, onHangUp }: ButtonsVisioConferenceProps) {
  const dispatch = useAppDispatch();
  const { publishVideo, publishAudio } = useAppSelector((state) => state.global.findImmediateTlc.camera);
  const sendDocument = useSendDocument(videoSession);
  if (!videoSession.isVideoSessionOn()) return null;

  const openSummary = () => void dispatch(showSummarySheet(videoSession));
  const flip = (name: Parameters<typeof setTlcCameraSetting>[0]) => () =>
    void dispatch(setTlcCameraSetting(name));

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
      onPress: () => hangUp(videoSession, onHangUp),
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
