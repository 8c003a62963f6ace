import { ADD_ERROR, ADD_LOADING, READ_ERROR, REMOVE_ERROR, REMOVE_LOADING } from '../actions/actionTypes';
import type { AnyAction } from '../types';
import { blankPasswords } from '../utils/passwords';

export const loadingActions = {
  addLoading: (currentAction: AnyAction) => ({ type: ADD_LOADING, payload: { currentAction } }),
  removeLoading: (currentAction: AnyAction) => ({ type: REMOVE_LOADING, payload: { currentAction } }),
};

export const errorActions = {
  addError: (currentAction: AnyAction, error: unknown) => ({
    type: ADD_ERROR,
    payload: { currentAction: blankPasswords(currentAction), error },
  }),
  removeError: (action: Partial<AnyAction>) => ({
    type: REMOVE_ERROR,
    payload: { currentAction: { type: REMOVE_ERROR, ...action } },
  }),
  setRead: (error: unknown) => ({ type: READ_ERROR, payload: { error } }),
};

interface RequestError {
  action: AnyAction;
  error: unknown;
  isRead?: boolean;
}

const maxEntries = 50;
const append = <T>(list: readonly T[], entry: T) => [...list, entry].slice(-maxEntries);
const without = <T>(list: readonly T[], isDropped: (entry: T) => boolean) =>
  list.filter((entry) => !isDropped(entry));

const noRequests: readonly AnyAction[] = [];

/** The requests in flight. */
export function loadingReducer(state = noRequests, { type, payload }: AnyAction): readonly AnyAction[] {
  if (type === ADD_LOADING) return append(state, payload.currentAction);
  if (type === REMOVE_LOADING) return without(state, (action) => action === payload.currentAction);
  return state;
}

const noErrors: readonly RequestError[] = [];

/** The newest failures, until they are removed. */
export function errorReducer(state = noErrors, { type, payload }: AnyAction): readonly RequestError[] {
  if (type === ADD_ERROR) return append(state, { action: payload.currentAction, error: payload.error });
  if (type === REMOVE_ERROR) {
    return without(state, ({ action }) => action.resource === payload.currentAction.resource);
  }
  if (type === READ_ERROR) {
    return state.map((entry) => (entry.error === payload.error ? { ...entry, isRead: true } : entry));
  }
  return state;
}
