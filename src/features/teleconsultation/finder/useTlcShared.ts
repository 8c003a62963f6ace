import { shallowEqual } from 'react-redux';
import { useAppSelector } from '@/hooks/store';
import { liveSessions } from '@/models/operations/videoSessions';
import type { VideoSession } from '@/models/VideoSession';

const none: VideoSession[] = [];

/** [the patient's sessions, those that can be joined, how many these are or false] */
export function useTlcShared() {
  const sessions = useAppSelector((state) => state.videoSessions.items ?? none, shallowEqual);
  const live = useAppSelector((state) => liveSessions(state.videoSessions), shallowEqual);
  return [sessions, live, live.length > 0 && live.length] as const;
}
