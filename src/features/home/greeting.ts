import { t } from '@/services/translation';

const minuteOfDay = (date: Date) => date.getHours() * 60 + date.getMinutes() + date.getSeconds() / 60;

/** "Bonjour" from six in the morning until shortly before six in the evening, by the device's clock. */
export function greeting(firstName?: string | null, now = new Date()): string {
  const minute = minuteOfDay(now);
  const isDay = minute > 6 * 60 && minute < 17 * 60 + 59;
  return `${t(isDay ? 'help_hello' : 'GOOD_EVENING')} ${firstName ?? ''}`.trim();
}
