import type { Dispatch } from 'redux';
import type { AnyRecord, Id } from '@core/types';
import { serverNow } from '@/services/dates';
import { readList } from '@/services/readList';
import { patActions } from '@/store/resourceActions';
import { isStanding } from '../creation/unansweredBookings';
import type { Refusal } from './refusalOf';

interface ReplacedQuery {
  practitionerId?: Id;
  profileId?: Id;
}

const byStart = (one: AnyRecord, other: AnyRecord) =>
  new Date(one.startDate).getTime() - new Date(other.startDate).getTime();

/** The appointment whose place the new one takes: the one that the refusal names, else the next with the practitioner. */
export async function findReplaced(
  dispatch: Dispatch,
  { concerned, alreadyBooked }: Refusal,
  { practitionerId, profileId }: ReplacedQuery,
): Promise<Id | false> {
  if (concerned.id) return concerned.id;
  // One of the same speciality may be with somebody else.
  const isWithSame = alreadyBooked === 'ALREADY_APPOINTMENT_FOR_PRACTITIONER';
  const query = {
    practitionerId: isWithSame || !concerned.startDate ? practitionerId : undefined,
    profileId,
    isActive: true,
    status: ['ACTIVE'],
    from: new Date(serverNow()).toISOString(),
  };
  const list = await readList(dispatch, patActions.appointmentsActions.getList(query));
  const items = list.filter(isStanding);
  const start = concerned.startDate && new Date(concerned.startDate).getTime();
  const named = start && items.find(({ startDate }) => new Date(startDate).getTime() === start);
  if (named) return named.id;
  // Among appointments with anybody, the next one may be for something else.
  return (query.practitionerId && items.toSorted(byStart)[0]?.id) || false;
}
