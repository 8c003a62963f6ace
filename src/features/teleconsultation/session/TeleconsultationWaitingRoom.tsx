import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loading } from '@/components/atoms/Loading';
import { heightBottomTab } from '@/components/organisms/TabBar';
import { AppConstants } from '@/models/constants/appConstants';
import { useCallKit } from '@/models/operations/systemCall';
import type { VideoSession } from '@/models/VideoSession';
import { useKeepAwake } from '@/platform/keepAwake';
import { colors } from '@/theme/colors';
import { ButtonsVisioConference } from '../call/ButtonsVisioConference';
import { useRefreshVideoSession } from '../call/useRefreshVideoSession';
import { TeleconsultationEnd } from './TeleconsultationEnd';
import { TeleconsultationExpiredSuggestions } from './TeleconsultationExpiredSuggestions';
import { TlcWaitingRoomPractitionerCard } from './TlcWaitingRoomPractitionerCard';
import { useExpiry } from './useExpiry';
import { useWaitingCalls } from './useWaitingCalls';
import { WaitingStatusView } from './WaitingStatusView';

const { PATIENT_EXPIRED, WAITING } = AppConstants.TLC_STATUS;

/** Everything that a patient sees of a teleconsultation but the call itself. */
export function TeleconsultationWaitingRoom({ videoSession }: { videoSession: VideoSession }) {
  useRefreshVideoSession(videoSession);
  useKeepAwake(videoSession.isVideoSessionOn());
  useWaitingCalls(videoSession);
  // Kept here: the status, and with it the view, changes and changes back when the platform refuses.
  const expiry = useExpiry(videoSession);

  // The store gets a new version of the session once the platform has taken the end, or refused it.
  const [hungUp, setHungUp] = useState<VideoSession>();
  useCallKit(videoSession, setHungUp);
  if (hungUp === videoSession) return <Loading size="large" color={colors.primary} />;

  const status = videoSession.getStatus();
  if (status === WAITING)
    return <TlcWaitingRoomPractitionerCard videoSession={videoSession} onHangUp={setHungUp} />;
  if (videoSession.isVideoSessionFinished()) return <TeleconsultationEnd videoSession={videoSession} />;
  if (status === PATIENT_EXPIRED) return <TeleconsultationExpiredSuggestions />;
  return (
    <View style={styles.page}>
      <WaitingStatusView session={videoSession} expiry={expiry} />
      <View style={styles.buttons}>
        <ButtonsVisioConference videoSession={videoSession} onHangUp={setHungUp} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingBottom: heightBottomTab, backgroundColor: colors.trueWhite },
  buttons: { paddingHorizontal: 10 },
});
