import type { Practice, Reason } from './directory';
import { addDays, atParis, parisDay, weekday } from './parisTime';
import { hashOf } from './seeded';

export type SlotKind = 'PHYSICAL' | 'TELECONSULTATION';
export const SLOT_KINDS: SlotKind[] = ['PHYSICAL', 'TELECONSULTATION'];

export interface Slot {
  id: string;
  startDateTime: string;
  endDateTime: string;
  practitionerId: string;
  centerId: string;
  isTlc: boolean;
}

const OPENING: Record<SlotKind, [from: string, to: string][]> = {
  PHYSICAL: [
    ['09:00', '12:00'],
    ['14:00', '17:30'],
  ],
  TELECONSULTATION: [
    ['12:15', '13:45'],
    ['18:00', '19:30'],
  ],
};
const MINUTE = 60_000;
/** The agenda is open for three months. */
export const LAST_DAY = 90;

export const slotId = (practice: Practice, start: number, kind: SlotKind) =>
  `${practice.id}${kind === 'PHYSICAL' ? 'p' : 't'}${(start / MINUTE).toString(36)}`;

/** Besides Sunday, every practice is closed on one weekday of its own. */
export const closedWeekday = ({ id }: Practice): number => 1 + Math.floor(hashOf(`${id}closed`) * 6);

/** What a practice still offers on a day, computed from the clock: no slot is stored before somebody books it. */
export function slotsOn(
  practice: Practice,
  day: string,
  kind: SlotKind,
  isTaken: (id: string) => boolean,
): Slot[] {
  if ([0, closedWeekday(practice)].includes(weekday(day))) return [];
  if (kind === 'TELECONSULTATION' ? !practice.isTeleconsultation : !practice.isOnlineAppointment) return [];
  const length = practice.practitioner.speciality.duration * MINUTE;
  const earliest = Date.now() + 30 * MINUTE;
  return OPENING[kind].flatMap(([from, to]) => {
    const slots: Slot[] = [];
    const end = atParis(day, to);
    for (let start = atParis(day, from); start + length <= end; start += length) {
      const id = slotId(practice, start, kind);
      // Two slots of three are taken by patients that nobody knows.
      if (start < earliest || hashOf(id) < 0.66 || isTaken(id)) continue;
      slots.push({
        id,
        startDateTime: new Date(start).toISOString(),
        endDateTime: new Date(start + length).toISOString(),
        practitionerId: practice.practitioner.id,
        centerId: practice.center.id,
        isTlc: kind === 'TELECONSULTATION',
      });
    }
    return slots;
  });
}

export function firstSlot(
  practice: Practice,
  kind: SlotKind,
  isTaken: (id: string) => boolean,
  from = Date.now(),
): Slot | undefined {
  const today = parisDay(from);
  for (let days = 0; days < 21; days += 1) {
    const [first] = slotsOn(practice, addDays(today, days), kind, isTaken);
    if (first) return first;
  }
  return undefined;
}

export const kindsOf = (reason: Reason | undefined): SlotKind[] =>
  !reason || reason.consultationType === 'PHYSICAL_OR_TELECONSULTATION'
    ? SLOT_KINDS
    : [reason.consultationType];
