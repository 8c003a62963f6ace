import type { VideoSession } from '@/models/VideoSession';
import type { RootState } from '@/store/types';

/** The teleconsultation that the patient follows, until it is left. */
export const selectVideoSession = (state: RootState): VideoSession | null => state.videoSessions.item || null;
