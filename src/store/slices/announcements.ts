import type { AnyAction } from '@core/types';

export interface AnnouncementsState {
  /** Whether the platform encrypts payloads. */
  encryption: boolean;
  /** True while the service is up. */
  maintenance: Record<string, boolean>;
}

const initialState: AnnouncementsState = {
  encryption: true,
  maintenance: { MOBILE_PATIENT: true, MOBILE_PRO: true, FRONT_PRO: true, FRONT_PATIENT: true },
};

/** The address server's location is announced too; it isn't kept, so every address search asks for it afresh. */
export const announcementReducer =
  () =>
  (state = initialState, action: AnyAction): AnnouncementsState => {
    if (action.type !== 'ANNOUNCEMENT') return state;
    const { service, channel, status } = action.payload ?? {};
    if (channel === 'maintenance') {
      return { ...state, maintenance: { ...state.maintenance, [service]: status } };
    }
    return channel === 'encryption' ? { ...state, encryption: status } : state;
  };
