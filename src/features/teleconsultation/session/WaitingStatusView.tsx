import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/atoms/Button';
import { ScrollView } from '@/components/atoms/ScrollView';
import { Text } from '@/components/atoms/Text';
import { Timer } from '@/components/molecules/Timer';
import { useAppState } from '@/hooks/useAppState';
import { DataModelConstants } from '@/models/constants/dataModelConstants';
import type { VideoSession } from '@/models/VideoSession';
import { navigation } from '@/navigation/navigation';
import { t, type TextKey } from '@/services/translation';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';
import { StatusRing } from './StatusRing';
import type { Expiry } from './useExpiry';
import { useLeaveTlc } from './useLeaveTlc';
import { waitingStatus } from './waitingStatuses';

/** How long a patient without appointment is asked to wait for an answer. */
const ANSWER_MINUTES = 5;

interface WaitingStatusViewProps {
  session: VideoSession;
  expiry: Expiry;
}

const WayOn = ({ text, color, onPress }: { text: TextKey; color: string; onPress: () => void }) => (
  <Button
    testID="Teleconsultation/WayOn"
    text={t(text)}
    onPress={onPress}
    numberOfLines={2}
    style={[styles.button, { backgroundColor: color }]}
    styleText={styles.label}
  />
);

function PendingHints({ session, expiry: { isTimeOver, expire } }: WaitingStatusViewProps) {
  // A countdown stands still while the app is away: it starts anew from the date when it comes back.
  const { isActive } = useAppState();
  if (session.type !== DataModelConstants.DIRECT_TELECONSULTATION)
    return (
      <Text center style={styles.hint}>
        {t('TLC_WAITING_ROOM_PRAT_NOTIFIED')}
      </Text>
    );
  if (isTimeOver) return <WayOn text="TLC_CHOOSE_A_PRAT" color={colors.secondary} onPress={expire} />;
  return (
    <>
      <Timer
        key={`${session.creationDate} ${isActive}`}
        reverse
        numberOfMinutes={ANSWER_MINUTES}
        startDate={session.creationDate}
        onTimerEnd={expire}
        styleText={styles.time}
      />
      <Text center style={styles.hint}>
        {t('TLC_WAITING_ROOM_CHOOSE_AN_OTHER_PRAT')}
      </Text>
    </>
  );
}

/** Where the patient stands, and the way on. */
export function WaitingStatusView({ session, expiry }: WaitingStatusViewProps) {
  const { text, ring, button, isHome } = waitingStatus(session);
  const { goHome, leave } = useLeaveTlc();
  const color = session.colorCode(session.getStatus());
  const isPending = session.isVideoSessionPending();
  const pressText = isHome ? goHome : navigation.popToFirstScreenOfStack;
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Text
        bold
        center
        accessibilityLiveRegion="polite"
        onPress={isPending ? undefined : pressText}
        style={[styles.status, button !== undefined && styles.plain]}
      >
        {t(text)}
      </Text>
      {ring ? <StatusRing color={color} isTurning={ring === 'turning'} /> : null}
      {button ? <WayOn text={button} color={color} onPress={isHome ? goHome : () => leave(session)} /> : null}
      {isPending ? (
        <View>
          <PendingHints session={session} expiry={expiry} />
        </View>
      ) : null}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 28, padding: sizes.appPadding },
  status: { maxWidth: 420, fontSize: sizes.big, lineHeight: 26, color: colors.black },
  // The button below it is the plainer way on.
  plain: { textDecorationLine: 'none' },
  button: { maxWidth: 420, paddingVertical: 10, paddingHorizontal: 24 },
  label: { color: colors.trueWhite },
  time: { textAlign: 'center', fontSize: sizes.veryBig, color: colors.txtDarkGrey },
  hint: { marginTop: 6, fontSize: sizes.smallFont, lineHeight: 20, color: colors.txtDarkGrey },
});
