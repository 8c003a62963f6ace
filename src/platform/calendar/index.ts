import { createEventInCalendarAsync } from 'expo-calendar/legacy';
import type { AddToCalendar } from './types';

export const addToCalendar: AddToCalendar = async (entry) => {
  await createEventInCalendarAsync(entry);
};
