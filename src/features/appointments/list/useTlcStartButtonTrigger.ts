// Only the gallery uses this file.
import { useMinute } from '@/components/appointments/useMinute';

/** Another value each minute: a video consultation can be entered shortly before it begins, and not for ever. */
export const useTlcStartButtonTrigger = (): number => new Date(useMinute()).getMinutes() + 1;
