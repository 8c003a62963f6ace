import { reasonQuery, type SlotSubject } from '@/components/booking/availabilities';
import { readList } from '@/services/readList';
import { useAppDispatch } from '@/hooks/store';
import { useRead } from '@/hooks/useRead';
import { getNowDateUTC } from '@/services/dates';
import { patActions } from '@/store/resourceActions';

const { availabilitiesActions, consultationReasonsNameActions } = patActions;
const DAYS = 5;

/**
 * Reads when an appointment could take place instead, from now on. The practice may have given its reason another id
 * since, or none: `onNoReason`.
 */
export function useFreeSlots(
  subject: SlotSubject,
  { onNoReason, onNoSlot }: { onNoReason: () => void; onNoSlot: () => void },
) {
  const dispatch = useAppDispatch();
  const read = async (isCurrent: () => boolean) => {
    const { centerId, practitionerId, reasonName, type } = subject;
    dispatch(availabilitiesActions.setItems([]));
    const reasons = reasonName
      ? await readList(dispatch, consultationReasonsNameActions.getList(reasonQuery(subject)))
      : [];
    if (!isCurrent()) return undefined;
    const [reason] = reasons;
    if (!reason?.name) return onNoReason;

    const query = {
      centerId,
      practitionerId,
      consultationReasonId: reason.id,
      from: getNowDateUTC(),
      nbDays: DAYS,
      types: type,
    };
    const days = await readList(dispatch, availabilitiesActions.getList(query));
    return () => {
      dispatch(availabilitiesActions.setItems(days));
      if (days.length === 0) onNoSlot();
    };
  };
  // The screen is drawn anew for another appointment.
  return useRead('', read);
}
