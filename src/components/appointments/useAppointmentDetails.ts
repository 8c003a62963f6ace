import { useEffect } from 'react';
import { useListRead } from '@/hooks/useListRead';
import { useAppDispatch } from '@/hooks/store';
import type { Appointments } from '@/models/Appointments';
import type { CardHcd } from '@/models/CardHcd';
import { navigation } from '@/navigation/navigation';
import { ENTITY_CARD } from '@/navigation/routes';
import { patActions } from '@/store/resourceActions';
import { isTooLateToChange } from './changes';
import { useMinute } from './useMinute';

const { instructionsActions } = patActions;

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

/** Reads the instructions of the appointment's reason; the store never shows those of another one. */
function useInstructions(appointment?: Appointments | null) {
  const dispatch = useAppDispatch();
  const consultationReasonId = appointment?.consultationReasonId ?? appointment?.consultationReason?.id;
  // oxlint-disable-next-line react/exhaustive-effect-dependencies -- another reason has other instructions
  useEffect(() => void dispatch(instructionsActions.setItems([])), [dispatch, consultationReasonId]);
  return useListRead(instructionsActions, consultationReasonId ? { consultationReasonId } : undefined);
}

/**
 * [card, its public information, whether the start has passed, whether it is too late to move the appointment,
 * opens the practitioner's page, how the reading of the instructions goes, the time of all this]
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
