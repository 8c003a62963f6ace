import { call, cancel, put, select } from 'redux-saga/effects';
import { restActions, SUGGEST_SEARCH_VIA_BACKEND } from '../actions/actionTypes';
import type { AnyAction, AnyRecord, CrudAction } from '../types';
import { crudActions } from '../workers/crudActions';
import type { RestLike, Worker, WorkerOptions } from '../workers/types';
import {
  SERIAL_CRUD_BREAK,
  SERIAL_CRUD_ERROR,
  SERIAL_CRUD_LOADING,
  SERIAL_CRUD_SUCCESS,
  type SerialFlow,
} from './serialActions';

const isAction = (value: AnyRecord[string]): value is AnyAction =>
  typeof value === 'object' && typeof value.type === 'string' && value.type !== '' && !value._thisIsNotAction;

const isRequest = ({ type, resource }: AnyAction): boolean =>
  restActions.includes(type.replace(`/${resource}`, ''));

const isPromise = (value: AnyRecord[string]): value is Promise<unknown> => typeof value?.then === 'function';

/** Does what one step returned, and gives the data for the next step. */
function* follow(
  restClient: RestLike,
  options: WorkerOptions,
  result: unknown,
  throwError: boolean,
): Worker<unknown> {
  if (!result) return null;
  if (!isAction(result)) return result;
  if (isRequest(result)) {
    return yield call(crudActions, restClient, options, result as CrudAction, throwError);
  }
  const search = result.type === SUGGEST_SEARCH_VIA_BACKEND && options.specialWatchers?.[result.type];
  if (search) {
    yield call(search.worker, restClient, result);
    return undefined;
  }
  yield put({ ...result });
  return null;
}

/** Runs the steps of one flow strictly one after the other. */
export function* serialCrudActions(restClient: RestLike, options: WorkerOptions, action: AnyAction): Worker {
  const flow = action as SerialFlow;
  const { actions, throwError = true } = flow.payload;
  let failure: { error: Error; index: number; action?: AnyAction } | undefined;
  let prevData: unknown = null;

  yield put({ type: SERIAL_CRUD_LOADING });
  for (const [index, step] of actions.entries()) {
    if (flow.cancelled) {
      failure = { error: new Error('Cancelled'), index: -1 };
      break;
    }
    let returned: AnyRecord[string];
    try {
      const state = yield select();
      const result = step(state, { prevData });
      returned = isPromise(result) ? yield call(() => result) : result;
      const isAwaitedNothing = isPromise(result) && !returned;
      prevData = isAwaitedNothing ? returned : yield call(follow, restClient, options, returned, throwError);
    } catch (error) {
      failure = { error: error as Error, index, action: returned };
      break;
    }
    if (returned?.type === SERIAL_CRUD_BREAK) break;
  }

  if (!failure) {
    yield put({ type: SERIAL_CRUD_SUCCESS });
    flow.onSuccess?.();
    return;
  }
  const { error, ...context } = failure;
  yield put({ type: SERIAL_CRUD_ERROR, payload: { error: String(error) } });
  if (context.action) options.callbackError?.(context.action, error);
  flow.onError?.({ error, context: { ...context, state: yield select(), cancelled: flow.cancelled } });
  if (flow.cancelled) yield cancel();
}
