import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import type { Dispatch } from 'redux';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useRead } from '@/hooks/useRead';
import { patActions } from '@/store/resourceActions';
import type { AvailabilityDay } from '@/models/records';
import { dayAfter, orderedDays, reasonQuery, slotsQuery, type SlotSubject } from './availabilities';
import { readList } from '@/services/readList';

const { availabilitiesActions, consultationReasonsNameActions } = patActions;

let newestRead = 0;

/** Reads five days of free slots into the store. All who show slots share the list, so only the newest read counts. */
export async function loadSlots(dispatch: Dispatch, subject: SlotSubject, from: string): Promise<void> {
  newestRead += 1;
  const read = newestRead;
  const reasons = await readList(dispatch, consultationReasonsNameActions.getList(reasonQuery(subject)));
  if (read !== newestRead) return;
  // At a centre, other specialities may have a reason of this name too.
  const reason = reasons.find(({ id }) => id === subject.reasonId) ?? reasons[0];
  dispatch(consultationReasonsNameActions.setItems(reason ? [reason] : []));

  const query = slotsQuery(subject, reason?.id ?? subject.reasonId, from);
  const days = await readList(dispatch, availabilitiesActions.getList(query, { version: '2' }));
  if (read === newestRead) dispatch(availabilitiesActions.setItems(days));
}

interface SlotsOptions {
  firstDay: string;
  /** A new value asks again, from the first day. */
  change?: unknown;
  /** The screen around has the first days already. */
  isLoadedByHost: boolean;
}

export function useSlots(subject: SlotSubject, { firstDay, change, isLoadedByHost }: SlotsOptions) {
  const dispatch = useAppDispatch();
  const items = useAppSelector(({ availabilities }) => availabilities.items) as AvailabilityDay[];
  const key = JSON.stringify([subject, change]);
  // What the patient asked for holds until the slots are wanted for something else.
  const [asked, setAsked] = useState({ key: '', from: '', count: 0 });
  const ownDay = isLoadedByHost ? undefined : firstDay;
  const from = asked.key === key ? asked.from : ownDay;
  const request = from && JSON.stringify([key, from, asked.count]);

  const empty = () => dispatch(availabilitiesActions.setItems([]));
  const start = useEffectEvent(() => {
    if (!isLoadedByHost) empty();
  });
  // oxlint-disable-next-line react/exhaustive-effect-dependencies -- slots for something else must not stay on show
  useEffect(() => start(), [key]);

  const { isLoading, failure } = useRead(request, async () => {
    if (from) await loadSlots(dispatch, subject, from);
  });

  // A day may come without a slot: there is nothing to open then.
  const days = useMemo(() => orderedDays(items).filter((day) => day.availabilities?.length), [items]);
  const ask = (day: string) => setAsked({ key, from: day, count: asked.count + 1 });
  return {
    days,
    isLoading,
    failure,
    ask,
    askForMore: () => ask(dayAfter(items)),
    empty,
    retry: () => ask(from ?? firstDay),
  };
}
