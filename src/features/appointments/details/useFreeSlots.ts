import { useEffect, useEffectEvent, useState } from 'react';
import type { AnyRecord } from '@core/types';
import { reasonQuery, type SlotSubject } from '@/components/booking/availabilities';
import { readList } from '@/services/readList';
import { useAppDispatch } from '@/hooks/store';
import { getNowDateUTC } from '@/services/dates';
import { patActions } from '@/store/resourceActions';

const { availabilitiesActions, consultationReasonsNameActions } = patActions;
const DAYS = 5;

interface Outcome {
  attempt: number;
  failure?: AnyRecord;
}

/**
 * Reads when an appointment could take place instead, from now on. The practice may have given its reason another id
 * since, or none: `onNoReason`.
 */
export function useFreeSlots(
  subject: SlotSubject,
  { onNoReason, onNoSlot }: { onNoReason: () => void; onNoSlot: () => void },
) {
  const dispatch = useAppDispatch();
  const [attempt, setAttempt] = useState(0);
  const [outcome, setOutcome] = useState<Outcome>();

  const load = useEffectEvent(async (isCurrent: () => boolean) => {
    const { centerId, practitionerId, reasonName, type } = subject;
    dispatch(availabilitiesActions.setItems([]));
    const reasons = reasonName
      ? await readList(dispatch, consultationReasonsNameActions.getList(reasonQuery(subject)))
      : [];
    if (!isCurrent()) return undefined;
    dispatch(consultationReasonsNameActions.setItems(reasons));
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
    if (!isCurrent()) return undefined;
    dispatch(availabilitiesActions.setItems(days));
    return days.length === 0 ? onNoSlot : undefined;
  });

  useEffect(() => {
    let isOpen = true;
    const settle = (next: Outcome, tell?: () => void) => {
      if (!isOpen) return;
      setOutcome(next);
      tell?.();
    };
    load(() => isOpen).then(
      (tell) => settle({ attempt }, tell),
      (failure: AnyRecord) => settle({ attempt, failure }),
    );
    return () => {
      isOpen = false;
    };
  }, [attempt]);

  const isLoading = outcome?.attempt !== attempt;
  return {
    isLoading,
    failure: isLoading ? undefined : outcome?.failure,
    retry: () => setAttempt(attempt + 1),
  };
}
