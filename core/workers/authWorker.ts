import { all, call, fork, put, select, takeEvery } from 'redux-saga/effects';
import {
  AUTH_CHANGE_PASSWORD,
  AUTH_CHANGE_PASSWORD_SUCCESS,
  AUTH_CURRENT_USER,
  AUTH_FAILURE,
  AUTH_LOADING,
  AUTH_LOGIN,
  AUTH_LOGOUT,
  AUTH_REQUEST_PASSWORD,
  AUTH_REQUEST_PASSWORD_SUCCESS,
  AUTH_RESET_PASSWORD,
  AUTH_SUCCESS,
} from '../actions/actionTypes';
import { crudFailure } from '../actions/operations';
import type { AnyAction, AnyRecord, CrudAction } from '../types';
import { get } from '../utils/records';
import type { RestLike, Worker } from './types';
import { takeLatestPerKey } from './watchers';

interface AuthOperation {
  /** Credentials of the account that travel in the payload. */
  credentials?: ('token' | 'refresh')[];
  /** The type put with the answer: `AUTH_SUCCESS` when absent. */
  success?: string;
}

const operations: Record<string, AuthOperation> = {
  [AUTH_LOGIN]: {},
  [AUTH_RESET_PASSWORD]: {},
  [AUTH_REQUEST_PASSWORD]: { success: AUTH_REQUEST_PASSWORD_SUCCESS },
  [AUTH_CHANGE_PASSWORD]: { success: AUTH_CHANGE_PASSWORD_SUCCESS, credentials: ['token', 'refresh'] },
  [AUTH_LOGOUT]: { credentials: ['token'] },
  [AUTH_CURRENT_USER]: {},
};

function* authenticate(restClient: RestLike, action: AnyAction): Worker {
  const { credentials = [], success = AUTH_SUCCESS } = operations[action.type]!;
  try {
    const account = get(yield select(), 'authentication.account', {});
    const added = Object.fromEntries(credentials.map((name) => [name, account?.[name]]));
    const request = credentials.length > 0 ? { ...action, payload: { ...action.payload, ...added } } : action;

    if (action.type === AUTH_LOGOUT) {
      yield call(restClient.authActions, request);
      return;
    }
    yield put({ type: AUTH_LOADING });
    if (action.type === AUTH_CURRENT_USER) {
      const user = yield call(restClient.getCurrentUserAction, action);
      yield put({ ...action, type: success, payload: { ...user, token: action.payload?.token } });
      return;
    }
    const answer = yield call(restClient.authActions, request);
    yield put({
      ...action,
      type: success,
      payload: answer,
      next: success === AUTH_SUCCESS ? action.next : undefined,
    });
  } catch (error) {
    yield put({ ...crudFailure(action.resource, action as CrudAction, error), type: AUTH_FAILURE });
  }
}

/** Serves the authentication endpoints: one request of each type at a time, the newest. */
export function* authSaga(onLogin: (session: AnyRecord) => void, restClient: RestLike): Worker {
  yield all([
    ...Object.keys(operations).map((type) =>
      fork(
        takeLatestPerKey,
        () => type,
        type,
        (action: AnyAction) => authenticate(restClient, action),
      ),
    ),
    takeEvery(AUTH_SUCCESS, ({ payload, next }: AnyAction) =>
      onLogin({ token: payload?.token, refresh: payload?.refresh, next }),
    ),
  ]);
}
