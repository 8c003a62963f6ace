import { StyleSheet, View } from 'react-native';
import { LinearGradient } from '@/components/atoms/LinearGradient';
import { Spinner } from '@/components/atoms/Spinner';
import { AvailabilityPicker } from '@/components/booking/AvailabilityPicker';
import { FailedRead } from '@/components/molecules/FailedRead';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import type { Appointments } from '@/models/Appointments';
import { showModal } from '@/services/messages';
import { t } from '@/services/translation';
import { showOverlay } from '@/store/slices/overlay';
import { colors } from '@/theme/colors';
import { ErrorBottomSheetEditAppointment } from './ErrorBottomSheetEditAppointment';
import { MissingAppointment } from './MissingAppointment';
import { useDeleteAppointment } from './useDeleteAppointment';
import { useFreeSlots } from './useFreeSlots';
import { useMoveAppointment } from './useMoveAppointment';
import { useOpenedAppointment } from './useOpenedAppointment';

const subjectOf = ({
  centerId,
  practitionerId,
  consultationReason,
  consultationReasonId,
  type,
}: Appointments) => ({
  centerId,
  practitionerId,
  reasonId: consultationReasonId ?? consultationReason?.id,
  reasonName: consultationReason?.name,
  type,
});

function FreeSlots({ appointment }: { appointment: Appointments }) {
  const dispatch = useAppDispatch();
  const { requestDeleteAppointment } = useDeleteAppointment();
  const move = useMoveAppointment();
  const cancel = () => void requestDeleteAppointment(appointment);
  const subject = subjectOf(appointment);

  const { isLoading, failure, retry } = useFreeSlots(subject, {
    onNoReason: () =>
      dispatch(
        showOverlay('bottomSheet', {
          content: <ErrorBottomSheetEditAppointment handleDeleteAppointment={cancel} />,
        }),
      ),
    onNoSlot: () =>
      showModal({
        title: t('MODIFY_RDV'),
        mainTxt: t('NO_OTHER_AVAIL_FOR_PRAT'),
        dualButton: true,
        closeTxt: t('KEEP_MY_RDV'),
        validateTxt: t('CANCEL_MY_RDV'),
        onPress: cancel,
      }),
  });

  if (failure) return <FailedRead failure={failure} onRetry={retry} testID="EditAppointment" />;
  if (isLoading) return <Spinner color={colors.primary} style={styles.spinner} />;
  return (
    <AvailabilityPicker
      isModification
      item={appointment.cardHcd}
      subject={subject}
      onValidate={(slot) => move(appointment, slot)}
    />
  );
}

/** Another time for the appointment that was open. */
export function UpdateAvailabilitiesAppointment() {
  const held = useAppSelector(({ appointments }) => appointments.item);
  // A link may show another one above this screen, and that one's free times, which have the same place in the store.
  const appointment = useOpenedAppointment(held ?? undefined);
  return (
    <LinearGradient {...colors.gradientHeader} style={styles.page}>
      <View style={styles.panel}>
        {appointment ? <FreeSlots appointment={appointment} /> : null}
        {appointment === null ? <MissingAppointment /> : null}
      </View>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, padding: 10 },
  panel: { flex: 1, overflow: 'hidden', borderRadius: 20, backgroundColor: colors.lightGrey },
  spinner: { paddingVertical: 60 },
});
