import { all, call, fork, takeEvery } from 'redux-saga/effects';
import {
  GET_LIST,
  GET_ONE,
  restActions,
  REVERSE_ADDRESS,
  SEARCH_ADDRESS,
  SUGGEST_SEARCH,
} from '../actions/actionTypes';
import { SERIAL_CRUD_ACTIONS } from '../serial/serialActions';
import { serialCrudActions } from '../serial/serialRunner';
import type { AnyAction, CrudAction } from '../types';
import { crudActions } from './crudActions';
import type { CrudSagaOptions, RestLike, Worker } from './types';
import { takeLatestPerKey, throttleWithCancel } from './watchers';

const searchThrottle = 700;
const throttledTypes = [SUGGEST_SEARCH, SEARCH_ADDRESS, REVERSE_ADDRESS];
const anyKey = () => undefined;

/** The root worker: starts a worker for every action that needs one, until it is cancelled with all of them. */
export function* crudSaga(restClient: RestLike, options: CrudSagaOptions = {}): Worker {
  const { disabledConcurrencyResourcesGetOne = [], ...workerOptions } = options;
  const { disabledConcurrencyResourcesGetList = [] } = workerOptions;

  /** A callback that throws ends its own request alone: an error that got out would end every worker of the app. */
  const isolated = (worker: (action: AnyAction) => Worker<unknown>) =>
    function* (action: AnyAction): Worker {
      try {
        yield call(worker, action);
      } catch (error) {
        workerOptions.reportError?.(error);
      }
    };
  const request = isolated((action) => crudActions(restClient, workerOptions, action as CrudAction));

  yield all([
    takeEvery(
      restActions.filter((type) => !throttledTypes.includes(type)),
      request,
    ),
    ...throttledTypes.map((type) => fork(throttleWithCancel, searchThrottle, type, request)),
    ...disabledConcurrencyResourcesGetList.map(({ name, getTaskPatternForGetListAction = anyKey }) =>
      fork(takeLatestPerKey, getTaskPatternForGetListAction, `${GET_LIST}/${name}`, request),
    ),
    ...disabledConcurrencyResourcesGetOne.map(({ name }) =>
      fork(takeLatestPerKey, anyKey, `${GET_ONE}/${name}`, request),
    ),
    ...Object.entries(workerOptions.specialWatchers ?? {}).map(([type, { kind, worker }]) => {
      const special = isolated((action) => worker(restClient, action));
      return kind === 'throttled'
        ? fork(throttleWithCancel, searchThrottle, type, special)
        : fork(takeLatestPerKey, anyKey, type, special);
    }),
    takeEvery(
      SERIAL_CRUD_ACTIONS,
      isolated((flow) => serialCrudActions(restClient, workerOptions, flow)),
    ),
  ]);
}
