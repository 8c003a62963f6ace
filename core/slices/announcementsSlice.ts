// The app doesn't use this file: src/store/slices/announcements.ts is its own.
import { ANNOUNCEMENT } from '../actions/actionTypes';
import type { AnyAction, AnyRecord } from '../types';

const initialState: AnyRecord = {
  maintenance: true,
  encryption: false,
  // The misspelt status is the one that clients of this slice compare with.
  status: { maintenance: 'inital', encryption: 'inital', addressServerUrl: 'inital' },
};

/** The newest announcement of each channel, for the listed services. */
export const announcementReducer =
  (services: readonly string[]) =>
  (state: AnyRecord = initialState, { type, payload }: AnyAction): AnyRecord => {
    if (type !== ANNOUNCEMENT || !services.includes(payload?.service)) return state;
    const { channel } = payload;
    if (!['maintenance', 'encryption', 'addressServerUrl'].includes(channel)) return state;
    return {
      ...state,
      [channel]: channel === 'addressServerUrl' ? payload.url : payload.status,
      status: { ...state.status, [channel]: 'fetched' },
    };
  };
