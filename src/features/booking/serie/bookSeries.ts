import type { Store } from 'redux';
import { asyncActions } from '@core/serial/asyncActions';
import type { AnyRecord } from '@core/types';
import { subjectOfTunnel } from '@/components/booking/availabilities';
import { readSlots } from '@/components/booking/useSlots';
import { CardHcd } from '@/models/CardHcd';
import { getApplicationTypeForBackend } from '@/services/device';
import { patActions } from '@/store/resourceActions';
import type { ChosenSlot } from '@/store/slices/tunnel';
import type { RootState } from '@/store/types';
import { bodyOfSeriesSlot } from '../creation/appointmentBody';
import {
  findAfterFailure,
  findBeforeSending,
  findUnanswered,
  isSameBooking,
  noteMade,
  noteSent,
  type FoundBooking,
} from '../creation/unansweredBookings';
import { refusalOf } from '../refusal/refusalOf';

/** What became of each slot of a series. */
export interface SeriesOutcome {
  booked: ChosenSlot[];
  /** No longer offered. */
  taken: ChosenSlot[];
  left: ChosenSlot[];
  /** What earlier bookings have made, of which the patient has to know first. */
  others: FoundBooking[];
  failure?: AnyRecord;
}

/** Sorts out which slots were found to be booked. */
export function outcomeOf(
  { tunnel }: RootState,
  wanted: readonly ChosenSlot[],
  found: readonly FoundBooking[],
): SeriesOutcome {
  const isFor = (slot: ChosenSlot) => {
    const body = bodyOfSeriesSlot(tunnel, slot);
    return ({ booking }: FoundBooking) => isSameBooking(booking, body);
  };
  return {
    booked: wanted.filter((slot) => found.some(isFor(slot))),
    taken: [],
    left: wanted.filter((slot) => !found.some(isFor(slot))),
    others: found.filter((one) => !wanted.some((slot) => isFor(slot)(one))),
  };
}

/** The platform doesn't say which slot of a series it had given away. One that can't be read counts as free. */
async function isStillFree({ dispatch, getState }: Store<RootState>, slot: ChosenSlot): Promise<boolean> {
  const { tunnel } = getState();
  const { practitionerId } = bodyOfSeriesSlot(tunnel, slot);
  const subject = { ...subjectOfTunnel(tunnel, new CardHcd(tunnel.item)), practitionerId };
  const days = await readSlots(dispatch, subject, slot.startDateTime).catch(() => undefined);
  return !days || days.some(({ availabilities }) => availabilities.some(({ id }) => id === slot.id));
}

/** Books the slots in one go, but for those that an earlier try has booked. */
export async function bookSeries(
  store: Store<RootState>,
  wanted: readonly ChosenSlot[],
): Promise<SeriesOutcome> {
  let outcome = outcomeOf(store.getState(), wanted, []);
  try {
    outcome = outcomeOf(store.getState(), wanted, await findBeforeSending(store));
  } catch (failure) {
    return { ...outcome, failure: failure as AnyRecord };
  }
  const { booked, left } = outcome;
  if (left.length === 0 || outcome.others.length > 0) return outcome;

  const applicationType = getApplicationTypeForBackend();
  const bodies = left.map((slot) => ({
    ...bodyOfSeriesSlot(store.getState().tunnel, slot),
    applicationType,
  }));
  const sent = noteSent(store, bodies);
  try {
    await asyncActions(store.dispatch, patActions.multiAppointments.create(bodies as unknown as AnyRecord));
    noteMade(store, sent);
    // A slow platform may have made an earlier one meanwhile.
    const others = await findUnanswered(store).catch(() => []);
    return { booked: [...wanted], taken: [], left: [], others };
  } catch (error) {
    const failure = error as AnyRecord;
    const after = outcomeOf(store.getState(), left, await findAfterFailure(store, sent, failure));
    const free = refusalOf(failure).isGone
      ? await Promise.all(after.left.map((slot) => isStillFree(store, slot)))
      : [];
    return {
      booked: [...booked, ...after.booked],
      taken: after.left.filter((_slot, index) => free[index] === false),
      left: after.left.filter((_slot, index) => free[index] !== false),
      others: after.others,
      failure,
    };
  }
}
