import type { Document } from '@/models/Document';
import { serverNow } from '@/services/dates';
import { dayjs } from '@/services/dates/dayjs';

const PRESCRIPTIONS = ['PRESCRIPTION', 'COMPLEMENTARY_PRESCRIPTION'];
const DAYS = 7;

/** The prescriptions that belong to an appointment by their date: written at most two weeks before it, or after it. */
export const prescriptionsFor = (
  documents: readonly Document[],
  startDate?: Date,
  now = new Date(serverNow()),
) =>
  documents.filter(({ category = '', updateDate }) => {
    const validFrom = dayjs(updateDate ?? now).add(DAYS, 'day');
    return PRESCRIPTIONS.includes(category) && dayjs(startDate ?? now).diff(validFrom, 'day') <= DAYS;
  });
