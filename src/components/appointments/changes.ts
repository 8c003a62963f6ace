import type { Appointments } from '@/models/Appointments';

const NOTICE = 4 * 3600_000;

/** From four hours before the start on, practitioners find nobody else for the time: patients can change nothing. */
export const isTooLateToChange = (
  { startDate }: Pick<Appointments, 'startDate'>,
  now = Date.now(),
): boolean => now + NOTICE > startDate.getTime();
