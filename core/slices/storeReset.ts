// The app doesn't use this file: a logout resets its store in src/store/rootReducer.ts.
import { RESET_STORE } from '../actions/actionTypes';
import type { AnyAction, AnyRecord } from '../types';

export const storeActions = {
  resetStore: ({ toKeepStates = [] }: { toKeepStates?: string[] } = {}) => ({
    type: RESET_STORE,
    payload: { toKeepStates },
  }),
};

/** Lets a root reducer return to its initial state but for the slices that the reset names. */
export const storeReducer =
  <State>(reducer: (state: State | undefined, action: AnyAction) => State, initialState: AnyRecord = {}) =>
  (state: State | undefined, action: AnyAction): State => {
    if (action.type !== RESET_STORE) return reducer(state, action);
    const toKeepStates: string[] = action.payload?.toKeepStates ?? [];
    const kept = toKeepStates.map((name) => [name, (state as AnyRecord | undefined)?.[name]]);
    return reducer({ ...initialState, ...Object.fromEntries(kept) } as State, action);
  };
