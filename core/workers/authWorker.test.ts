import { applyMiddleware, createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { describe, expect, it, vi } from 'vitest';
import type { AnyAction } from '../types';
import { authSaga } from './authWorker';
import { settle } from './testRig';
import type { RestLike } from './types';

function start(authActions: RestLike['authActions']) {
  const log: AnyAction[] = [];
  const sagas = createSagaMiddleware();
  const state = { authentication: { account: { token: 'T', refresh: 'R' } } };
  const store = createStore((current = state, action: AnyAction) => {
    log.push(action);
    return current;
  }, applyMiddleware(sagas));
  const onLogin = vi.fn();
  const getCurrentUserAction = async () => ({ id: 5 });
  sagas.run(authSaga, onLogin, { authActions, getCurrentUserAction } as Partial<RestLike> as RestLike);
  log.length = 0;
  return { dispatch: store.dispatch, log, onLogin };
}

describe('an authentication request', () => {
  it.each([
    ['PASSWORD-REQUESTS', { email: 'a' }, 'AUTH_LOADING PASSWORD-REQUESTS_SUCCESS', 0],
    [
      'PASSWORD-CHANGES',
      { email: 'a', token: 'T', refresh: 'R' },
      'AUTH_LOADING PASSWORD-CHANGES_SUCCESS',
      0,
    ],
    ['PASSWORD-RESETS', { email: 'a' }, 'AUTH_LOADING AUTH_SUCCESS', 1],
    ['LOGOUT', { email: 'a', token: 'T' }, '', 0],
  ])('of type %s sends and puts what it should', async (type, payload, types, logins) => {
    const authActions = vi.fn(async () => ({ token: 'new' }));
    const { dispatch, log, onLogin } = start(authActions);
    dispatch({ type, payload: { email: 'a' } });
    await settle();
    expect(authActions).toHaveBeenCalledExactlyOnceWith({ type, payload });
    expect(log.map((action) => action.type)).toEqual([type, ...types.split(' ').filter(Boolean)]);
    expect(onLogin).toHaveBeenCalledTimes(logins);
  });

  it('is replaced by a newer one', async () => {
    const { dispatch, onLogin } = start(async ({ payload }) => payload);
    dispatch({ type: 'LOGIN', payload: { token: 'first' } });
    dispatch({ type: 'LOGIN', payload: { token: 'second' }, next: 'home' });
    await settle();
    expect(onLogin).toHaveBeenCalledExactlyOnceWith({ token: 'second', refresh: undefined, next: 'home' });
  });

  it('reports its failure without the password', async () => {
    const { dispatch, log } = start(() => Promise.reject(new Error('down')));
    dispatch({ type: 'LOGIN', payload: { email: 'a', password: 'hunter2' } });
    await settle();
    expect(log.at(-1)).toMatchObject({
      type: 'AUTH_FAILURE',
      payload: { action: { payload: { email: 'a', password: '' } } },
    });
  });
});
