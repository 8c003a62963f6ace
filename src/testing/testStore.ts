import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import createSagaMiddleware, { type Task } from 'redux-saga';
import type { AnyAction, AnyRecord, CrudAction } from '@core/types';
import { crudSaga } from '@core/workers/requestWorker';
import type { RestLike } from '@core/workers/types';
import { ReduxStore } from '@/services/handles';
import { expiryWorker } from '@/store/expiryWorker';
import { rootReducer } from '@/store/rootReducer';

/** A server's refusal, as the request worker gets it. */
export const refusal = (status: number, code?: string) =>
  Object.assign(new Error('Refused'), { status, code });

let workers: Task[] = [];

/**
 * The app's store with its request worker, over a server that `answer` plays: it gives the answer's data, or throws.
 * Requests are noted as "CREATE auth/logout".
 */
export function startStore(answer: (request: string, action: CrudAction) => unknown = () => ({})) {
  const requests: string[] = [];
  const actions: AnyAction[] = [];
  const rest = {
    async crudActions(action: CrudAction) {
      const { type, scope = 'pat', chunkUrlResource, payload } = action;
      const request = `${type} ${[scope, chunkUrlResource, payload?.id].filter(Boolean).join('/')}`;
      requests.push(request);
      return { data: await answer(request, action) };
    },
  };
  const sagas = createSagaMiddleware();
  const reducer: typeof rootReducer = (state, action) => {
    actions.push(action);
    return rootReducer(state, action);
  };
  const store = createStore(reducer, applyMiddleware(sagas));
  ReduxStore.current = store;
  // What those of the last store still wait for must not reach this one.
  for (const worker of workers) worker.cancel();
  workers = [sagas.run(crudSaga, rest as unknown as RestLike, {}), sagas.run(expiryWorker)];
  const types = () => actions.map(({ type }) => type);
  return { dispatch: store.dispatch, getState: store.getState, requests, actions, types };
}

/** A record that counts as signed in. */
export const account: AnyRecord = {
  id: 'account',
  token: 'token',
  isConfirmed: true,
  userPatientInformation: { userPatientProfiles: [{ id: 'holder', isDefault: true, firstName: 'Anne' }] },
};
