import { StyleSheet, View } from 'react-native';
import type { VideoSession } from '@/models/VideoSession';
import { t } from '@/services/translation';
import { ButtonVisioconference } from '../call/ButtonVisioconference';
import { hangUp, useSendDocument } from '../call/sessionActions';

export interface WaitingButtonsProps {
  videoSession: VideoSession;
  /** The platform doesn't know of it yet. */
  onHangUp: (session: VideoSession) => void;
}

/** What a patient can do until the practitioner starts the call. */
export function WaitingButtons({ videoSession, onHangUp }: WaitingButtonsProps) {
  const sendDocument = useSendDocument(videoSession);
  return (
    <View style={styles.row}>
      <ButtonVisioconference type="documents" text={t('upload_documents')} onPress={sendDocument} />
      <ButtonVisioconference
        type="phone"
        testID="Teleconsultation/ButtonTLC/phone"
        accessibilityLabel={t('TLC_END_POPUP_CONFIRM')}
        onPress={() => hangUp(videoSession, onHangUp)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'center', gap: 16 },
});
