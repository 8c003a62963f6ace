// The app doesn't use this file: it selects from its typed store.
import type { AnyRecord, CrudSliceState } from '../types';
import { crudInitialDefaultState, reducersGenerator } from './resourceSlice';

type Selectors = {
  [Member in 'item' | 'items' | 'total' | 'isLoading' | 'error']: (
    state: AnyRecord,
  ) => CrudSliceState[Member];
};

/** Selectors of one resource slice; a slice that is not mounted reads as an empty one. */
export function selectorsGenerator(name: string): Selectors {
  const slice = (state: AnyRecord): CrudSliceState => state[name] ?? crudInitialDefaultState;
  return {
    item: (state) => slice(state).item,
    items: (state) => slice(state).items,
    total: (state) => slice(state).total,
    isLoading: (state) => slice(state).isLoading,
    error: (state) => slice(state).error,
  };
}

export const generateInitialSelectors = (names: readonly string[]): Record<string, Selectors> =>
  Object.fromEntries(names.map((name) => [name, selectorsGenerator(name)]));

export const centersTreeReducer = reducersGenerator({ name: 'centersTree' });
