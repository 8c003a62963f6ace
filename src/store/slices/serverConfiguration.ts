import type { AnyAction } from '@core/types';

export interface ServerConfigurationState {
  /** How far the device's clock runs ahead of the server's, in milliseconds. */
  timeOffset: number | null;
  /** The text "ko" when the server gave none. */
  publicKey: string | null;
}

const initialState: ServerConfigurationState = { timeOffset: null, publicKey: null };

export const setTimeOffset = (serverTime: number) => ({ type: 'SET_TIME_OFFSET', payload: serverTime });
export const setPublicKey = (publicKey: string) => ({ type: 'SET_PUBLIC_KEY', payload: publicKey });

export const serverConfigurationActions = { setTimeOffset, setPublicKey };

export function serverConfiguration(state = initialState, action: AnyAction): ServerConfigurationState {
  switch (action.type) {
    case 'SET_TIME_OFFSET':
      return { ...state, timeOffset: Date.now() - action.payload };
    case 'SET_PUBLIC_KEY':
      return { ...state, publicKey: action.payload };
    default:
      return state;
  }
}
