import { applyMiddleware, createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import type { AnyAction, AnyRecord } from '../types';
import { crudSaga } from './requestWorker';
import type { CrudSagaOptions, RestLike } from './types';

/** The root worker over a store that keeps its state and writes down every action after the dispatched ones. */
export function startWorkers(
  rest: Partial<RestLike>,
  { state = {}, ...options }: CrudSagaOptions & { state?: AnyRecord } = {},
) {
  const log: AnyAction[] = [];
  const sagas = createSagaMiddleware();
  const reducer = (current: AnyRecord = state, action: AnyAction) => {
    if (!action.type.startsWith('@@')) log.push(action);
    return current;
  };
  const store = createStore(reducer, applyMiddleware(sagas));
  const client = { endpoints: { api: 'http://api', address: 'http://default' }, ...rest } as RestLike;
  const root = sagas.run(crudSaga, client, options);
  return {
    dispatch: store.dispatch,
    log,
    types: () => log.map(({ type }) => type),
    stop: () => root.cancel(),
  };
}

/** Lets everything run that waits for nothing but the next turns of the event loop. */
export const settle = () => new Promise<void>((resolve) => setTimeout(resolve, 5));
