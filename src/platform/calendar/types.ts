export interface CalendarEntry {
  title: string;
  notes: string;
  /** ISO texts in UTC. */
  startDate: string;
  endDate: string;
  location: string;
  /** Names the entry for good: a calendar that reads its file again replaces the earlier one. */
  uid: string;
}

/**
 * Offers the entry to the patient's calendar: the system's own dialog on phones, a calendar file in a browser.
 * Resolves when the patient has decided, whatever they decided; rejects when the device has no calendar to offer it to.
 */
export type AddToCalendar = (entry: CalendarEntry) => Promise<void>;
