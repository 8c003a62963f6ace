import {
  JOIN_ROOM,
  LEAVE_ROOM,
  WS_AUTHENTICATE_SUCCESS,
  WS_CONNECT_SUCCESS,
  WS_DISCONNECT_SUCCESS,
  WS_LOGOUT,
  WS_RECONNECTING,
  WS_RECONNECT_SUCCESS,
} from '../actions/actionTypes';
import type { AnyAction, AnyRecord } from '../types';

export interface WebsocketRoom {
  room: string;
  resource: string | null;
  options: AnyRecord;
}

export interface WebsocketState {
  connected: boolean;
  /** The server accepted the token on this connection. */
  authenticated: boolean;
  /** The rooms joined, in join order: a restored connection joins them again. */
  rooms: WebsocketRoom[];
  countReconnections: number;
  /** When the last counted reconnection happened. */
  lastReconnectionTime: number;
}

const initialState: WebsocketState = {
  connected: false,
  authenticated: false,
  rooms: [],
  countReconnections: 0,
  lastReconnectionTime: 0,
};

/** A flickering network counts as one reconnection. */
const MIN_TIME_BETWEEN_COUNTS = 60_000;

export function websocketReducer(state: WebsocketState = initialState, action: AnyAction): WebsocketState {
  switch (action.type) {
    case WS_CONNECT_SUCCESS:
      return { ...state, connected: true };
    case WS_AUTHENTICATE_SUCCESS:
      return { ...state, authenticated: true };
    case WS_LOGOUT:
      return { ...state, authenticated: false, rooms: [] };
    case WS_RECONNECTING:
      return { ...state, connected: false, authenticated: false };
    case WS_RECONNECT_SUCCESS: {
      const now = Date.now();
      if (now - state.lastReconnectionTime < MIN_TIME_BETWEEN_COUNTS) return { ...state, connected: true };
      return {
        ...state,
        connected: true,
        countReconnections: state.countReconnections + 1,
        lastReconnectionTime: now,
      };
    }
    case JOIN_ROOM: {
      const { room, resource, options } = action.payload;
      if (state.rooms.some((joined) => joined.room === room)) return state;
      return { ...state, rooms: [...state.rooms, { room, resource, options }] };
    }
    case LEAVE_ROOM:
      return { ...state, rooms: state.rooms.filter(({ room }) => room !== action.payload.room) };
    case WS_DISCONNECT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
