import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/hooks/store';
import { colors } from '@/theme/colors';
import { OpenTok } from '../call/OpenTok';
import { NoSession } from './NoSession';
import { selectVideoSession } from './selectVideoSession';
import { TeleconsultationWaitingRoom } from './TeleconsultationWaitingRoom';
import { useSessionBack } from './useSessionBack';

/** Shows one teleconsultation, from its request to its end. */
export function Teleconsultation() {
  const held = useAppSelector(selectVideoSession);
  const session = held?.id ? held : null;
  useSessionBack(session);
  const content = () => {
    if (!session) return <NoSession />;
    if (session.isVideoSessionStarted()) return <OpenTok />;
    return <TeleconsultationWaitingRoom videoSession={session} />;
  };
  return <View style={styles.page}>{content()}</View>;
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.trueWhite } });
