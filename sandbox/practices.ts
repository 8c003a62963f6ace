import type { AnyRecord } from '../core/types';
import { id, optional, text } from './checks';
import { practiceCard } from './data/cards';
import { isWithin, type Practice } from './data/directory';
import { addDays, parisDay } from './data/parisTime';
import { LAST_DAY, SLOT_KINDS, slotsOn, type Slot, type SlotKind } from './data/slots';
import { found, listOf, type Call } from './route';
import type { State } from './state';

export const takenSlots = (state: State) => {
  const taken = new Set(
    state.appointments
      .filter(({ record }) => record.appointmentStatus !== 'CANCELLED')
      .map(({ slotId }) => slotId),
  );
  return (slotId: string) => taken.has(slotId);
};

/** The practice that a request names by its practitioner and its centre. */
export const namedPractice = ({ directory }: State, { practitionerId, centerId }: AnyRecord): Practice =>
  found(
    directory.practices.find(
      ({ practitioner, center }) => practitioner.id === practitionerId && center.id === centerId,
    ),
    'this practitioner',
  );

export const cardOf = (state: State, practice: Practice) => practiceCard(practice, takenSlots(state));

/** The next days with free slots, as the calendars show them. */
export function nextDays(
  practices: Practice[],
  kinds: SlotKind[],
  from: number,
  count: number,
  isTaken: (slotId: string) => boolean,
) {
  const first = parisDay(Math.max(from, Date.now()));
  const days: { id: string; availabilities: Slot[] }[] = [];
  const end = addDays(parisDay(Date.now()), LAST_DAY);
  for (let day = first; day < end && days.length < count; day = addDays(day, 1)) {
    const availabilities = practices
      .flatMap((practice) => kinds.flatMap((kind) => slotsOn(practice, day, kind, isTaken)))
      .toSorted((a, b) => a.startDateTime.localeCompare(b.startDateTime));
    if (availabilities.length > 0) days.push({ id: day, availabilities });
  }
  return days;
}

const DAYS_ON_CARD = 5;

export const nextDaysOnCard = (practices: Practice[], isTaken: (slotId: string) => boolean) =>
  nextDays(practices, SLOT_KINDS, Date.now(), DAYS_ON_CARD, isTaken);

/** Those that a request with the fields of `placeQuery` asks about. */
export const practicesAt = ({ state, query }: Call): Practice[] =>
  state.directory.practices.filter(
    (practice) =>
      (!query.rootCenterId || isWithin(practice.center, query.rootCenterId)) &&
      (!query.centerId || isWithin(practice.center, query.centerId)) &&
      (!query.practitionerId || practice.practitioner.id === query.practitionerId) &&
      (!query.specialityId || practice.practitioner.speciality.id === query.specialityId) &&
      (!query.consultationReasonName ||
        practice.reasons.some(({ name }) => name === query.consultationReasonName)) &&
      (!query.consultationReasonId ||
        practice.reasons.some((reason) => reason.id === query.consultationReasonId)),
  );

export const placeQuery = listOf({
  centerId: optional(id),
  rootCenterId: optional(id),
  practitionerId: optional(id),
  specialityId: optional(id),
  consultationReasonName: optional(text),
});
