import type { Dayjs } from 'dayjs';
import type { Appointments } from '@/models/Appointments';
import { appointmentTime } from '@/models/appointmentTime';
import { DataModelConstants } from '@/models/constants/dataModelConstants';
import { isSlotOver, isTLCPassed } from '@/models/operations/appointments';
import {
  convertMinutesToMinutesAndHours,
  reminderTime,
  serverNow,
  stringifyDate,
  stringifyHour,
} from '@/services/dates';
import { colors } from '@/theme/colors';
import { tints } from './tints';

const {
  CANCELLED,
  COMPLETED,
  DELAYED,
  DIRECT_TELECONSULTATION,
  EXPIRED,
  IN_ERROR,
  IN_PROGRESS,
  MISSED,
  NO_SHOW,
  NONE,
  PENDING,
  PHYSICAL,
  REJECTED,
  TELECONSULTATION,
} = DataModelConstants;

/** An appointment that says none of these, or nothing, is simply booked. */
const particular = [
  COMPLETED,
  DELAYED,
  EXPIRED,
  IN_ERROR,
  IN_PROGRESS,
  NO_SHOW,
  PENDING,
  REJECTED,
] as string[];

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
/** How long before its start a teleconsultation can be joined. */
const NEAR = 15;

/** What the patient is told; "NONE" is booked and still to come. */
export type AppointmentDisplayStatus =
  'CANCELLED' | 'COMPLETED' | 'MISSED' | 'IN_PROGRESS' | 'NONE' | (string & {});

export interface AppointmentDisplay {
  appointmentDateTime?: Dayjs;
  /** Minutes to the start, rounded up; 0 or less once it is reached. */
  appointmentTimeReminder: number;
  /** The practitioner's delay: "20 min". */
  appointmentProDelay?: string;
  status?: AppointmentDisplayStatus;
  isTlc: boolean;
  /** Exactly one of the three holds: the start is reached, at most 15 minutes away, or further. */
  isImmediate: boolean;
  isNear: boolean;
  isFar: boolean;
}

function statusOf(appointment: Appointments, now: number): AppointmentDisplayStatus {
  const { type, startDate, videoSessionInformation } = appointment;
  const appointmentStatus = particular.find((status) => status === appointment.appointmentStatus) ?? NONE;
  if (appointment.isCancelled()) return CANCELLED;
  if (appointmentStatus === COMPLETED) return COMPLETED;
  const isOver = isSlotOver(appointment, now);
  if (type === PHYSICAL) {
    if (appointmentStatus === NO_SHOW) return MISSED;
    // A visit that the practice has begun may run late, but not into the next day.
    if (isOver && (appointmentStatus === NONE || isSlotOver(appointment, now - DAY))) return COMPLETED;
  } else {
    if (isTLCPassed(appointment, videoSessionInformation?.currentStatus, now)) return COMPLETED;
    // Nobody came to the call, as a finished one says so.
    if (isOver) return MISSED;
  }
  return startDate.getTime() - now <= -MINUTE ? IN_PROGRESS : appointmentStatus;
}

/** Everything that an appointment's place in time decides, for lists, details, home and the device test. */
export function appointmentDisplay(
  appointment: Appointments | null | undefined,
  now = serverNow(),
): AppointmentDisplay {
  const minutes = appointment ? Math.ceil((appointment.startDate.getTime() - now) / MINUTE) : NaN;
  return {
    appointmentDateTime: appointment
      ? appointmentTime(appointment.startDate, appointment.cardHcd, appointment.type !== PHYSICAL)
      : undefined,
    appointmentTimeReminder: minutes,
    appointmentProDelay: appointment?.proDelay
      ? convertMinutesToMinutesAndHours(appointment.proDelay)
      : undefined,
    status: appointment ? statusOf(appointment, now) : undefined,
    isTlc: appointment?.type === TELECONSULTATION || appointment?.type === DIRECT_TELECONSULTATION,
    isImmediate: minutes <= 0,
    isNear: minutes > 0 && minutes <= NEAR,
    isFar: minutes > NEAR,
  };
}

const outcomes: Record<string, string | undefined> = {
  [CANCELLED]: 'Annulé',
  [COMPLETED]: 'Terminé',
  [MISSED]: 'Manqué',
};

/** Whether the patient still has to be there, or is. */
export const isExpected = (appointment: Appointments, now = serverNow()): boolean =>
  !isSlotOver(appointment, now) && !outcomes[statusOf(appointment, now) ?? ''];

/** A delay only matters while the patient can still be waiting. */
export const isDelayShown = (delay?: string, status?: AppointmentDisplayStatus): boolean =>
  Boolean(delay) && (status === NONE || status === IN_PROGRESS);

/** [date, hour, reminder, background, reminder's colour, date's decoration] */
export function appointmentHeader(
  dateTime: Dayjs | undefined,
  minutesToStart: number,
  delay: string | undefined,
  status: AppointmentDisplayStatus | undefined,
) {
  const isLost = status === CANCELLED || status === MISSED;
  return [
    dateTime?.isValid() ? stringifyDate(dateTime, { kelvoDefault: true }) : '',
    dateTime?.isValid() ? stringifyHour(dateTime) : '',
    outcomes[status ?? ''] ?? reminderTime(minutesToStart) ?? '',
    isDelayShown(delay, status) ? tints.delayedHeader : isLost ? colors.taskBackground : tints.header,
    isLost ? colors.secondary : colors.invitationBlue,
    isLost ? 'line-through' : 'none',
  ] as const;
}
