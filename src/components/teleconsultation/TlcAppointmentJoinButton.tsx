// Only the gallery uses this file.
import { useState } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { cancelledText } from '@/components/appointments/changes';
import { Icon } from '@/components/atoms/Icon';
import { Spinner } from '@/components/atoms/Spinner';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { updateAppointmentReducer } from '@/components/booking/afterBooking';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { Appointments } from '@/models/Appointments';
import { DataModelConstants } from '@/models/constants/dataModelConstants';
import { liveSessions } from '@/models/operations/videoSessions';
import { navigation } from '@/navigation/navigation';
import { TO_TLC_FIND } from '@/navigation/routes';
import { failureText } from '@/services/failures';
import { messageError } from '@/services/messages';
import { t } from '@/services/translation';
import { patActions } from '@/store/resourceActions';
import { colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/metrics';
import { asyncActions } from '@core/serial/asyncActions';
import type { RequestFailure } from '@core/types';
import { useFillTunnelTlcWithAppointment } from './useFillTunnelTlcWithAppointment';

interface TlcAppointmentJoinButtonProps {
  appointment: Appointments | null;
  /** It begins in a moment, or has begun. */
  isSoon?: boolean;
  style?: StyleProp<ViewStyle>;
}

const { COMPLETED, DELETED, TELECONSULTATION } = DataModelConstants;
const OPENING_TIME = 250;

/** The bar under a booked teleconsultation that leads into it. */
export function TlcAppointmentJoinButton({
  appointment,
  isSoon = false,
  style,
}: TlcAppointmentJoinButtonProps) {
  const dispatch = useAppDispatch();
  const running = useAppSelector((state) => liveSessions(state.videoSessions)[0]);
  const [fill] = useFillTunnelTlcWithAppointment();
  const [isBusy, setBusy] = useState(false);

  if (appointment?.type !== TELECONSULTATION) return null;
  if (appointment.appointmentStatus === COMPLETED || appointment.isCancelled()) return null;
  const isRunning = running !== undefined && running.appointmentId === appointment.id;

  const join = async () => {
    if (!isSoon || !appointment.id || isBusy) return;
    setBusy(true);
    let current: Pick<Appointments, 'status' | 'cancelReason'>;
    try {
      current = await asyncActions(dispatch, patActions.appointmentsActions.getOne(appointment.id));
    } catch (failure) {
      setBusy(false);
      messageError(failureText(failure as RequestFailure, t('RDV_CANT_GET')));
      return;
    }
    if (current.status === DELETED) {
      messageError(cancelledText(current));
      updateAppointmentReducer(new Appointments({ ...appointment, status: DELETED }));
    } else if (isRunning) {
      navigation.navigate(TO_TLC_FIND, { date: Date.now() });
    } else {
      fill(appointment);
    }
    setTimeout(() => setBusy(false), OPENING_TIME);
  };
  return (
    <TouchableOpacity
      testID="TlcAppointmentJoinButton"
      aria-disabled={!isSoon}
      aria-busy={isBusy}
      onPress={() => void join()}
      style={[styles.bar, style, !isSoon && styles.early]}
    >
      <Text white numberOfLines={1} style={styles.label}>
        {t(isRunning ? 'pending_video_session_title' : 'JOIN_TLC')}
      </Text>
      {isBusy ? (
        <Spinner size="small" color={colors.trueWhite} />
      ) : (
        <Icon name="videocam" size={20} color={colors.trueWhite} />
      )}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  bar: {
    minHeight: TOUCH_TARGET,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderBottomLeftRadius: 8,
    borderBottomRightRadius: 8,
    backgroundColor: colors.secondary,
  },
  early: { backgroundColor: colors.grey },
  label: { flexShrink: 1 },
});
