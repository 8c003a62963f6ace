import { calendarFileOf } from './calendarFile';
import type { AddToCalendar } from './types';

/** Browsers know no calendar, but hand such a file to the device's own. */
export const addToCalendar: AddToCalendar = async (entry) => {
  const address = URL.createObjectURL(new Blob([calendarFileOf(entry)], { type: 'text/calendar' }));
  const link = document.createElement('a');
  link.href = address;
  link.download = 'rendez-vous.ics';
  link.click();
  setTimeout(() => URL.revokeObjectURL(address), 60_000);
};
