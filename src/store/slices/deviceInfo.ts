import type { AnyAction } from '@core/types';

export interface DeviceInfoState {
  /** Whether Google's mobile services are there: without them, Android shows no map buttons. */
  hasGms: boolean;
}

export const gmsStatusAction = (payload: boolean) => ({ type: 'SET_GMS_STATUS', payload });

export const deviceInfoReducer = (
  state: DeviceInfoState = { hasGms: true },
  action: AnyAction,
): DeviceInfoState => (action.type === 'SET_GMS_STATUS' ? { hasGms: action.payload } : state);
