import { buffers, eventChannel, type Channel, type EventChannel } from 'redux-saga';
import { actionChannel, all, call, fork, put, select, take, takeEvery } from 'redux-saga/effects';
import {
  AUTHENTICATE,
  DELETE_SUCCESS,
  GET_ONE_SUCCESS,
  JOIN_ROOM,
  LEAVE_ROOM,
  SEND_MESSAGE,
  WS_AUTHENTICATE_SUCCESS,
  WS_CONNECT,
  WS_CONNECT_SUCCESS,
  WS_FAILURE,
  WS_LOGOUT,
  WS_RECONNECT,
  WS_RECONNECTING,
  WS_RECONNECT_SUCCESS,
} from '../actions/actionTypes';
import type { AnyAction, AnyRecord } from '../types';
import { parseJwt } from '../utils/jwt';
import { tokenOf } from '../utils/login';
import { noteRecord } from '../workers/freshness';
import type { Worker } from '../workers/types';
import { catchUp } from './catchUp';
import { translateMessage, type WsResourceMap } from './serverMessages';
import { socketConnection, type SocketEvent, type SocketPort } from './socketPort';
import { websocketActions } from './websocketActions';
import type { WebsocketState } from './websocketSlice';

export interface WsOptions {
  /** Applied to every action that a server message causes. */
  extendAction?: (action: AnyAction, state: AnyRecord) => AnyAction;
  /** The server's time, by which the login's token ends; the device's own when absent. */
  now?: () => number;
}

/** Requests that have waited for what they need, on their way to the socket. */
const ready = (type: string) => `@@WS/${type}`;
const MESSAGE = '@@WS/MESSAGE';

const websocketOf = (state: { websocket: WebsocketState }) => state.websocket;

/** The connection belongs to the process: it is opened once, and each new worker takes it over. */
let connection: SocketPort | undefined;
let opening: Promise<SocketPort> | undefined;

async function openConnection(
  uri: string,
  { clientType, applicationType, params }: AnyRecord,
): Promise<SocketPort> {
  opening ??= socketConnection(clientType, uri, applicationType, params);
  try {
    connection = await opening;
    return connection;
  } finally {
    opening = undefined;
  }
}

const stateActions = { connect: WS_CONNECT_SUCCESS, reconnecting: WS_RECONNECTING, reconnect: WS_RECONNECT };

function* readSocket(socket: SocketPort): Worker {
  const events: EventChannel<SocketEvent> = eventChannel(socket.listen, buffers.expanding());
  try {
    while (true) {
      const event: SocketEvent = yield take(events);
      yield put(
        event.type === 'message'
          ? { type: MESSAGE, message: event.message }
          : { type: stateActions[event.type] },
      );
    }
  } finally {
    events.close();
  }
}

const emitters: Readonly<Record<string, (socket: SocketPort, payload: AnyRecord, token?: string) => void>> = {
  [ready(AUTHENTICATE)]: (socket, _payload, token) => socket.emit('authenticate', { token, type: 'TOKEN' }),
  [ready(JOIN_ROOM)]: (socket, { room, options }) => socket.emit('join', room, options ?? {}),
  [ready(LEAVE_ROOM)]: (socket, { room }) => socket.emit('leave', room),
  [ready(SEND_MESSAGE)]: (socket, { room, body }) => socket.emit('message', { room, body }),
  [WS_LOGOUT]: (socket) => socket.emit('logout'),
};

function* writeSocket(socket: SocketPort, now: () => number): Worker {
  const requests: Channel<AnyAction> = yield actionChannel(Object.keys(emitters), buffers.expanding());
  while (true) {
    const { type, payload = {} }: AnyAction = yield take(requests);
    const token: string | undefined = yield select(tokenOf);
    const expiry = token && parseJwt(token)?.exp;
    if (expiry && expiry * 1000 <= now()) {
      yield put({ type: WS_FAILURE, payload: { error: 'Token expired' } });
      continue;
    }
    try {
      emitters[type]?.(socket, payload, token);
    } catch {
      yield put({ type: WS_FAILURE });
    }
  }
}

/** The server forgets a lost connection, so a restored one introduces itself and joins its rooms again. */
function* restoreSession(): Worker {
  yield put({ type: WS_RECONNECT_SUCCESS });
  const { rooms }: WebsocketState = yield select(websocketOf);
  if (rooms.length === 0) return;
  yield put(websocketActions.authenticate());
  for (const { room } of rooms) yield put(websocketActions.join(room));
}

function* connect(uri: string, now: () => number): Worker {
  while (true) {
    const { payload }: AnyAction = yield take(WS_CONNECT);
    try {
      // An open connection is taken without a wait: requests dispatched right after must find the writer running.
      const socket: SocketPort = connection ?? (yield call(openConnection, uri, payload));
      yield takeEvery(WS_RECONNECT, restoreSession);
      yield fork(writeSocket, socket, now);
      yield fork(readSocket, socket);
      return;
    } catch {
      yield put({ type: WS_FAILURE });
    }
  }
}

/** Joins, leaves and messages reach the server in their order, and only once it knows the user. */
function* queueRoomEvents(): Worker {
  const roomEvents: Channel<AnyAction> = yield actionChannel(
    [JOIN_ROOM, LEAVE_ROOM, SEND_MESSAGE],
    buffers.expanding(),
  );
  while (true) {
    const { type, payload }: AnyAction = yield take(roomEvents);
    const { authenticated }: WebsocketState = yield select(websocketOf);
    if (!authenticated) yield take(WS_AUTHENTICATE_SUCCESS);
    yield put({ type: ready(type), payload });
  }
}

function* authenticate(): Worker {
  const { connected }: WebsocketState = yield select(websocketOf);
  if (!connected) yield take([WS_CONNECT_SUCCESS, WS_RECONNECT_SUCCESS]);
  yield put({ type: ready(AUTHENTICATE) });
}

/** Builds the worker that keeps the store in step with the platform's live changes. */
export const wsSaga = (
  uri: string,
  resourceMap: WsResourceMap = {},
  { extendAction = (action) => action, now = Date.now }: WsOptions = {},
) => {
  function* receive({ message }: AnyAction): Worker {
    try {
      const state: AnyRecord = yield select();
      for (const action of translateMessage(message, resourceMap, extendAction, state)) {
        const { type, resource, payload } = action;
        if (type === DELETE_SUCCESS) noteRecord(resource, payload?.id, undefined);
        if (type === GET_ONE_SUCCESS) noteRecord(resource, payload?.id, payload);
        yield put(action);
      }
    } catch {
      // A message that this version cannot read must not stop the ones after it.
    }
  }

  return function* websocketWorker(): Worker {
    yield all([
      call(connect, uri, now),
      call(queueRoomEvents),
      call(catchUp, resourceMap),
      takeEvery(AUTHENTICATE, authenticate),
      takeEvery(MESSAGE, receive),
    ]);
  };
};
