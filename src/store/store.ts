import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import { persistStore } from 'redux-persist';
import createSagaMiddleware from 'redux-saga';
import { crashReporter } from '@/platform/crashReporter';
import { ReduxStore } from '@/services/handles';
import { persisted } from './persistence';
import { rootReducer } from './rootReducer';

export const workerRunner = createSagaMiddleware({ onError: (error) => crashReporter.reportError(error) });

export const store = createStore(persisted(rootReducer), applyMiddleware(workerRunner));
ReduxStore.current = store;

export const persistor = persistStore(store);

/** Deletes the saved state. Nothing more is saved until the next start, which finds none. */
export function flushPersistor(): Promise<unknown> {
  persistor.pause();
  return persistor.purge();
}
