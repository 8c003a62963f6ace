// Only the gallery uses this file.
import { useMemo } from 'react';
import { liveSessions } from '@/models/operations/videoSessions';
import type { VideoSession } from '@/models/VideoSession';
import { isNowBetweenUtcDates } from '@/services/dates';
import { useAppSelector } from './store';

/** [the session that waits, whether another one has started, the id of that one, whether any has started] */
export function summariseSessions(sessions: readonly VideoSession[]) {
  const pending = sessions.find((session) => session.isVideoSessionPending());
  const started = sessions.filter((session) => session.isVideoSessionStarted());
  const other = started.find(({ id }) => id !== pending?.id);
  return [pending, Boolean(other), other?.id ?? null, started.length > 0] as const;
}

export const useTlc = () => summariseSessions(useAppSelector(({ videoSessions }) => videoSessions.items));

/** Whether the practitioner took immediate teleconsultations when the settings were read. */
export function useIsTlcOn(): boolean {
  const settings = useAppSelector(({ agendaSettings }) => agendaSettings.item);
  return useMemo(() => {
    const { teleconsultationAvailabilityStartTime: start, teleconsultationAvailabilityEndTime: end } =
      settings ?? {};
    return Boolean(start && end && isNowBetweenUtcDates(start, end));
  }, [settings]);
}

/** How many sessions can be joined; false for none. */
export const useIsOneTlcStarted = () =>
  useAppSelector(({ videoSessions }) => liveSessions(videoSessions).length || false);
