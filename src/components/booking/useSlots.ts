import { useMemo, useState } from 'react';
import type { Dispatch } from 'redux';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useRead } from '@/hooks/useRead';
import { useReturn } from '@/hooks/useReturn';
import { patActions } from '@/store/resourceActions';
import { daysOfPatient } from '@/models/appointmentTime';
import type { AvailabilityDay, AvailabilitySlot } from '@/models/records';
import { serverNow } from '@/services/dates';
import {
  dayAfter,
  firstDayToAsk,
  orderedDays,
  reasonQuery,
  slotsQuery,
  type SlotSubject,
} from './availabilities';
import { readList } from '@/services/readList';

const { availabilitiesActions, consultationReasonsNameActions } = patActions;
const NONE: AvailabilityDay[] = [];

/** Reads five days of free slots, each with the reason that its booking names. */
export async function readSlots(
  dispatch: Dispatch,
  subject: SlotSubject,
  from: string,
  isCurrent = () => true,
): Promise<AvailabilityDay[]> {
  const reasons = await readList(dispatch, consultationReasonsNameActions.getList(reasonQuery(subject)));
  if (!isCurrent()) return NONE;
  // At a centre, other specialities may have a reason of this name too.
  const reason = reasons.find(({ id }) => id === subject.reasonId) ?? reasons[0];
  const reasonId = reason?.id ?? subject.reasonId;

  const query = slotsQuery(subject, reasonId, from);
  const days = await readList(dispatch, availabilitiesActions.getList(query, { version: '2' }));
  const withReason = (slot: AvailabilitySlot) => ({
    ...slot,
    consultationReasonId: slot.consultationReasonId ?? reasonId,
  });
  return (days as AvailabilityDay[]).map((day) => ({
    ...day,
    availabilities: (day.availabilities ?? []).map(withReason),
  }));
}

interface SlotsOptions {
  firstDay: string;
  /** A new value asks again, from the first day. */
  change?: unknown;
  /** The screen around has read the first days into the store already. */
  isLoadedByHost: boolean;
}

export function useSlots(subject: SlotSubject, { firstDay, change, isLoadedByHost }: SlotsOptions) {
  const dispatch = useAppDispatch();
  const key = JSON.stringify([subject, change]);
  // What was read, and what the patient asked for, hold until the slots are wanted for something else.
  const [read, setRead] = useState({ key: '', days: NONE });
  const [asked, setAsked] = useState({ key: '', from: '', count: 0 });
  const ownDay = isLoadedByHost ? undefined : firstDay;
  const from = asked.key === key ? asked.from : ownDay;
  const request = from && JSON.stringify([key, from, asked.count]);

  // Each keeps its own list: a booking left open in one tab must not show the slots of an appointment moved in another.
  const hostItems = useAppSelector(({ availabilities }) => (isLoadedByHost ? availabilities.items : NONE));
  const items = read.key === key ? read.days : (hostItems as AvailabilityDay[]);
  const show = (days: AvailabilityDay[]) => setRead({ key, days });

  const { isLoading, failure } = useRead(request, async (isCurrent) => {
    const answer = from ? await readSlots(dispatch, subject, from, isCurrent) : NONE;
    return () => show(answer);
  });

  const days = useMemo(() => orderedDays(daysOfPatient(orderedDays(items))), [items]);
  const ask = (day: string) => setAsked({ key, from: day, count: asked.count + 1 });
  // Meanwhile slots have passed, or been taken. Those on show stay until the answer is there.
  useReturn(() => ask(firstDayToAsk(from ?? new Date(serverNow()).toISOString())));
  return {
    days,
    isLoading,
    failure,
    ask,
    askForMore: () => ask(dayAfter(items)),
    empty: () => show(NONE),
    retry: () => ask(from ?? firstDay),
  };
}
