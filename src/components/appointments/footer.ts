import { colors } from '@/theme/colors';
import type { AppointmentDisplay } from './display';
import { tints } from './tints';

const WEEK = 7 * 24 * 60;

/** One bar under an appointment: what it says and what a press on it does. */
export interface FooterBar {
  action: 'retake' | 'directions' | 'deviceTest' | 'join' | 'none';
  /** A key of the French texts. */
  label: string;
  color: string;
  textColor?: string;
}

const retake: FooterBar = { action: 'retake', label: 'reTakeAppointment', color: colors.invitationBlue };
const directions: FooterBar = { action: 'directions', label: 'GO_TO_RDV', color: colors.secondary };
const over: FooterBar = { action: 'none', label: 'TLC_END', color: colors.taskPink };
const join: FooterBar = { action: 'join', label: 'TLC_JOIN', color: colors.secondary };
const deviceTest: FooterBar = { action: 'deviceTest', label: 'TLC_DEVICE_TEST', color: colors.primary };

/** What can be done about an appointment now: nothing, one thing, or two side by side. */
export function footerBars({
  status,
  isTlc,
  isImmediate,
  isNear,
  appointmentTimeReminder,
}: Omit<AppointmentDisplay, 'isFar'>): FooterBar[] {
  if (status === 'CANCELLED') return [retake];
  if (status === 'COMPLETED' && isTlc) return [over];
  if (status !== 'NONE' && status !== 'IN_PROGRESS') return [];
  if (!isTlc) return appointmentTimeReminder <= WEEK ? [directions] : [];
  if (isImmediate) return [join];
  if (!isNear) return [deviceTest];
  return [
    { ...deviceTest, color: tints.deviceTest, textColor: colors.primary },
    { ...join, label: 'TLC_START' },
  ];
}
