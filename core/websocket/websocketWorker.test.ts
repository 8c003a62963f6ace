import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { applyMiddleware, combineReducers, createStore, type UnknownAction } from 'redux';
import createSagaMiddleware, { type Task } from 'redux-saga';
import { Server, type Socket } from 'socket.io';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import type { AnyAction } from '../types';
import { websocketActions } from './websocketActions';
import { websocketReducer } from './websocketSlice';
import { wsSaga } from './websocketWorker';

const http = createServer();
const server = new Server(http);
const heard: unknown[][] = [];
let peer: Socket;

beforeAll(async () => {
  server.on('connection', (socket) => {
    peer = socket;
    socket.onAny((...event) => heard.push(event));
    socket.on('authenticate', () =>
      socket.send({ action: 'AUTHENTICATE', payload: { isAuthenticated: true } }),
    );
  });
  await new Promise<void>((resolve) => http.listen(0, '127.0.0.1', resolve));
});
afterAll(() => server.close());

const tokenOf = (exp: number) => `x.${btoa(JSON.stringify({ exp }))}.x`;
const valid = tokenOf(Date.now() / 1000 + 60);

const put: AnyAction[] = [];
const runner = createSagaMiddleware();
const store = createStore(
  combineReducers({
    websocket: websocketReducer as (
      state: unknown,
      action: UnknownAction,
    ) => ReturnType<typeof websocketReducer>,
    users: (state = { item: { token: valid } }, action: AnyAction) =>
      action.type === 'TOKEN' ? { item: { token: action.token } } : state,
    log: (state = 0, action: AnyAction) => {
      put.push(action);
      return state;
    },
  }),
  applyMiddleware(runner),
);

let worker: Task | undefined;
const startWorker = (now?: () => number) => {
  worker?.cancel();
  const { port } = http.address() as AddressInfo;
  worker = runner.run(wsSaga(`http://127.0.0.1:${port}`, { document: { resource: 'documents' } }, { now }));
};
const signIn = (room: string) => {
  store.dispatch(websocketActions.connect('PATIENT', 'IOS'));
  store.dispatch(websocketActions.authenticate());
  store.dispatch(websocketActions.join(room, null, { some: 'option' }));
};
const hear = async (...events: unknown[][]) => {
  await vi.waitFor(() => expect(heard).toHaveLength(events.length), { timeout: 5000 });
  expect(heard.splice(0)).toEqual(events);
};

it('keeps one connection through sign-in, restart and outage', async () => {
  const authenticate = ['authenticate', { token: valid, type: 'TOKEN' }];
  const joins = (room: string, options = {}) => ['join', room, options];
  startWorker();
  signIn('documents_5');
  store.dispatch(websocketActions.message('documents_5', { action: 'ping' }));
  await hear(authenticate, joins('documents_5', { some: 'option' }), [
    'message',
    { room: 'documents_5', body: { action: 'ping' } },
  ]);
  expect(peer.handshake.query).toMatchObject({
    type: 'TOKEN',
    clientType: 'PATIENT',
    applicationType: 'IOS',
  });

  // Another user signs in, over a new worker and the same connection.
  const { id } = peer;
  store.dispatch(websocketActions.logout());
  startWorker();
  signIn('documents_6');
  await hear(['logout'], authenticate, joins('documents_6', { some: 'option' }));
  expect(peer.id).toBe(id);
  peer.send('no record');
  peer.send({ resource: 'document', action: 'DELETED', payload: { id: 1 } });
  await vi.waitFor(() => expect(put.filter(({ type }) => type === 'DELETE_SUCCESS')).toHaveLength(1));

  // The connection is lost and comes back while no worker listens.
  worker?.cancel();
  peer.conn.close();
  await vi.waitFor(() => expect(peer.id).not.toBe(id), { timeout: 5000 });
  startWorker();
  store.dispatch(websocketActions.connect('PATIENT'));
  await hear(authenticate, joins('documents_6'));
  expect(store.getState().websocket).toMatchObject({
    connected: true,
    authenticated: true,
    countReconnections: 1,
  });

  store.dispatch({ type: 'TOKEN', token: tokenOf(1) });
  store.dispatch(websocketActions.join('documents_7'));
  expect(put.at(-1)).toEqual({ type: 'WS_FAILURE', payload: { error: 'Token expired' } });
  // By the server's clock it isn't.
  startWorker(() => 0);
  store.dispatch(websocketActions.connect('PATIENT'));
  store.dispatch(websocketActions.join('documents_8'));
  await hear(joins('documents_8'));
}, 15_000);
