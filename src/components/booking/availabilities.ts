import type { AnyRecord, Id } from '@core/types';
import { uniqBy } from '@core/utils/records';
import { appointmentTime } from '@/models/appointmentTime';
import type { CardHcd } from '@/models/CardHcd';
import { DataModelConstants } from '@/models/constants/dataModelConstants';
import type { AvailabilityDay, AvailabilitySlot } from '@/models/records';
import { addDays, serverNow } from '@/services/dates';
import { dayjs } from '@/services/dates/dayjs';
import { append } from '@/services/strings';
import type { TunnelState } from '@/store/slices/tunnel';

/** What the slots are wanted for. */
export interface SlotSubject {
  centerId?: Id;
  /** Absent when anybody of the centre may do it. */
  practitionerId?: Id;
  reasonId?: Id;
  reasonName?: string;
  /** "PHYSICAL" or "TELECONSULTATION" */
  type?: string;
  specialityId?: Id;
}

const DAYS_AT_ONCE = 5;
export const FOLDED_SLOTS = 12;

export const isVideo = ({ consultationReason }: Pick<TunnelState, 'consultationReason'>): boolean =>
  consultationReason.selectedType === DataModelConstants.TELECONSULTATION;

/** When the chosen slot begins. */
export const chosenTime = (tunnel: Pick<TunnelState, 'item' | 'availability' | 'consultationReason'>) =>
  tunnel.availability.startDateTime
    ? appointmentTime(tunnel.availability.startDateTime, tunnel.item, isVideo(tunnel))
    : undefined;

/** Whether the slots of everybody at the place will do. */
export const isForAnybody = (tunnel: TunnelState): boolean =>
  tunnel.serieBookingNoPratPreferences || tunnel.isNoPratPref || tunnel.isPratInvisible;

/** What the patient has chosen so far, at the practitioner's own card or at a centre's. */
export function subjectOfTunnel(tunnel: TunnelState, item: CardHcd): SlotSubject {
  const { consultationReason, speciality, practitioner, center } = tunnel;
  const isCenter = item.type === DataModelConstants.CENTER;
  // A chosen slot leaves the practitioner's id alone in the answer.
  const chosen = isCenter
    ? (practitioner.practitionerId ?? practitioner.professional?.practitionerId)
    : item.professional.practitionerId;
  return {
    centerId: isCenter ? center.center?.id : item.center.id,
    practitionerId: isForAnybody(tunnel) ? undefined : chosen,
    reasonId: consultationReason.id,
    reasonName: consultationReason.name,
    type: consultationReason.selectedType,
    specialityId: speciality.id,
  };
}

/** Every practitioner has a reason of their own under the name that the patient chose. */
export const reasonQuery = ({ centerId, practitionerId, reasonName }: SlotSubject) => ({
  rootCenterId: centerId,
  practitionerId,
  consultationReasonName: reasonName,
});

export const slotsQuery = (subject: SlotSubject, consultationReasonId: Id | undefined, from: string) => ({
  ...(subject.practitionerId
    ? { practitionerId: subject.practitionerId }
    : { consultationReasonName: subject.reasonName }),
  consultationReasonId,
  centerId: subject.centerId,
  from,
  nbDays: DAYS_AT_ONCE,
  types: subject.type,
  specialityId: subject.specialityId,
});

export const orderedDays = (days: readonly AvailabilityDay[]): AvailabilityDay[] =>
  uniqBy(
    // Dates as texts: the order of their letters is theirs, and `localeCompare` would take a hundred times as long.
    days.toSorted((a, b) => (a.id < b.id ? -1 : 1)),
    'id',
  );

/** Where the next days begin. */
export const dayAfter = (days: readonly AvailabilityDay[], now = new Date(serverNow())): string =>
  addDays(orderedDays(days).at(-1)?.id ?? now, 1);

/**
 * When a day ("2027-01-20") of the calendar begins, both here and at the practice. The platform counts days as the
 * practice does: midnight in Tokyo would give it the day before.
 */
export function beginningOf(day: string, card: Partial<CardHcd>): string {
  const midnightThere = Date.parse(day) - appointmentTime(`${day}T12:00Z`, card).utcOffset() * 60_000;
  return new Date(Math.max(dayjs(day).valueOf(), midnightThere)).toISOString();
}

/** The kept day may have passed since: an app can stay open for a week. */
export function firstDayToAsk(kept: string, now = new Date(serverNow())): string {
  const today = new Date(new Date(now).setHours(0, 0, 0, 0)).toISOString();
  return new Date(kept).getTime() > new Date(today).getTime() ? kept : today;
}

export const slotsToShow = (slots: readonly AvailabilitySlot[], isExpanded: boolean): AvailabilitySlot[] =>
  isExpanded
    ? [...slots]
    : slots
        .slice(0, FOLDED_SLOTS)
        .toSorted((a, b) => new Date(a.startDateTime).getTime() - new Date(b.startDateTime).getTime());

/** The first one who stands in on a day. */
export function substituteName(slots: readonly AvailabilitySlot[]): string | undefined {
  const substitute = slots.find((slot) => slot.substitute?.firstName)?.substitute;
  return substitute && append(substitute.firstName, substitute.lastName);
}

/**
 * Who the chosen slot makes the booking's practitioner. The name stays when it is the one chosen before,
 * and comes from the list that the patient saw when anybody would do.
 */
export function practitionerOfSlot(
  { practitionerId }: AvailabilitySlot,
  chosen: TunnelState['practitioner'],
  cards: readonly CardHcd[],
): AnyRecord {
  const known = [chosen, ...cards].find((card) => card.professional?.practitionerId === practitionerId);
  return practitionerId && known ? { practitionerId, professional: known.professional } : { practitionerId };
}
