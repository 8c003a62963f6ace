import { useListRead } from '@/hooks/useListRead';
import type { Appointments } from '@/models/Appointments';
import type { CardHcd } from '@/models/CardHcd';
import { navigation } from '@/navigation/navigation';
import { ENTITY_CARD } from '@/navigation/routes';
import { patActions } from '@/store/resourceActions';
import { isTooLateToChange } from './changes';
import { useMinute } from './useMinute';

function openPage(card?: CardHcd): void {
  if (!card) return;
  const { url, settings, center } = card;
  // Above what its tab shows: an older page or a booking there is found again on the way back.
  navigation.push(ENTITY_CARD, {
    item: { ...card },
    url: settings.isVisibleOnline ? url : center.url,
    context: 'appointment_details',
  });
}

function useInstructions(appointment?: Appointments | null) {
  const consultationReasonId = appointment?.consultationReasonId ?? appointment?.consultationReason?.id;
  const query = consultationReasonId ? { consultationReasonId } : undefined;
  return useListRead<string>(patActions.instructionsActions, query);
}

/**
 * [card, its public information, whether the start has passed, whether it is too late to move the appointment,
 * opens the practitioner's page, the instructions of its reason as they are read, the time of all this]
 */
export function useAppointmentDetails(appointment?: Appointments | null) {
  const now = useMinute();
  const instructions = useInstructions(appointment);
  const card = appointment?.cardHcd;
  return [
    card,
    card?.publicInformation,
    Boolean(appointment && appointment.startDate.getTime() < now),
    Boolean(appointment && isTooLateToChange(appointment, now)),
    () => openPage(card),
    instructions,
    now,
  ] as const;
}
