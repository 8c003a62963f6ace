import type { Practice } from './directory';
import { addDays, atParis, DAY, isDayOff, parisDay, weekday } from './parisTime';
import type { Reason } from './reasons';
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
  substituteUserId?: string;
  substitute?: Practice['substitute'];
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

const daysOpen = ({ openedOn }: Practice, day: string) => (Date.parse(day) - Date.parse(openedOn)) / DAY;

/** When appointments begin on a day, as far as patients that nobody knows have left them free. */
function freeStarts(practice: Practice, day: string, kind: SlotKind): number[] {
  if (kind === 'TELECONSULTATION' ? !practice.isTeleconsultation : !practice.isOnlineAppointment) return [];
  if (practice.agenda && kind === 'PHYSICAL')
    return practice.agenda(daysOpen(practice, day)).map((time) => atParis(day, time));
  if (isDayOff(day) || weekday(day) === closedWeekday(practice)) return [];
  const length = practice.practitioner.speciality.duration * MINUTE;
  return OPENING[kind].flatMap(([from, to]) => {
    const first = atParis(day, from);
    const count = Math.floor((atParis(day, to) - first) / length);
    // Two slots of three are taken.
    return Array.from({ length: count }, (_, index) => first + index * length).filter(
      (start) => hashOf(slotId(practice, start, kind)) >= 0.66,
    );
  });
}

/** What a practice still offers on a day, computed from the clock: no slot is stored before somebody books it. */
export function slotsOn(
  practice: Practice,
  day: string,
  kind: SlotKind,
  isTaken: (id: string) => boolean,
): Slot[] {
  const { practitioner, center } = practice;
  const earliest = Date.now() + 30 * MINUTE;
  const substitute = daysOpen(practice, day) % 2 === 0 ? practice.substitute : undefined;
  return freeStarts(practice, day, kind)
    .filter((start) => start >= earliest && !isTaken(slotId(practice, start, kind)))
    .map((start) => ({
      id: slotId(practice, start, kind),
      startDateTime: new Date(start).toISOString(),
      endDateTime: new Date(start + practitioner.speciality.duration * MINUTE).toISOString(),
      practitionerId: practitioner.id,
      centerId: center.id,
      isTlc: kind === 'TELECONSULTATION',
      ...(substitute && { substituteUserId: substitute.userId, substitute }),
    }));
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
