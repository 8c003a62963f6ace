import {
  AUTHENTICATE,
  JOIN_ROOM,
  LEAVE_ROOM,
  SEND_MESSAGE,
  WS_CONNECT,
  WS_DISCONNECT,
  WS_LOGOUT,
  WS_RECONNECT_SUCCESS,
} from '../actions/actionTypes';
import type { AnyRecord } from '../types';

export const websocketActions = {
  connect: (clientType = 'PRO', applicationType?: string, params?: AnyRecord) => ({
    type: WS_CONNECT,
    payload: { clientType, applicationType, params },
  }),
  authenticate: () => ({ type: AUTHENTICATE }),
  logout: () => ({ type: WS_LOGOUT }),
  join: (room: string, resource: string | null = null, options: AnyRecord = {}) => ({
    type: JOIN_ROOM,
    payload: { room, resource, options },
  }),
  leave: (room: string) => ({ type: LEAVE_ROOM, payload: { room } }),
  message: (room: string, body: AnyRecord) => ({ type: SEND_MESSAGE, payload: { room, body } }),
  reconnect: () => ({ type: WS_RECONNECT_SUCCESS }),
  /** Nothing answers it: the connection stays open for the life of the process. */
  disconnect: () => ({ type: WS_DISCONNECT }),
};
