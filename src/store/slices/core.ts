import type { AnyAction, AnyRecord } from '@core/types';
import { has401Error } from '@/services/coreParsing';
import { Events } from '@/services/events';

export interface CoreState {
  /** Requests in flight. */
  loading: number;
  /** By resource and type, whether an action awaits its success. */
  isLoading: Record<string, Record<string, boolean>>;
  /** The server refused the login; true until the app starts afresh. */
  error401: boolean;
  /** The last action failed inside the server. */
  error500: boolean;
  error: unknown;
  formError: Record<string, unknown>;
  formMessage: Record<string, unknown>;
  tempFormMessage: Record<string, unknown>;
}

const initialState: CoreState = {
  loading: 0,
  isLoading: {},
  error401: false,
  error500: false,
  error: '',
  formError: {},
  formMessage: {},
  tempFormMessage: {},
};

export const logError = (payload: unknown) => ({ type: 'LOG_ERROR', payload });
export const logFormError = (payload: { key: string; error: unknown }) => ({
  type: 'LOG_FORM_ERROR',
  payload,
});
export const logFormMessage = (payload: { key: string; message: unknown }) => ({
  type: 'LOG_FORM_MESSAGE',
  payload,
});
export const logTempFormMessage = (payload: { key: string; message: unknown }) => ({
  type: 'LOG_TEMP_FORM_MESSAGE',
  payload,
});
export const resetFormErrors = () => ({ type: 'RESET_FORM_ERRORS' });
export const resetError401 = () => ({ type: 'RESET_401' });

/** Listeners of the bus shall find the store already changed by the action. */
const BUS_DELAY = 50;

function countRequests(loading: number, type: string): number {
  if (type === 'ADD_LOADING') return loading + 1;
  return type === 'REMOVE_LOADING' ? Math.max(loading - 1, 0) : loading;
}

function markLoading(
  isLoading: CoreState['isLoading'],
  { type, resource }: AnyRecord,
): CoreState['isLoading'] {
  const key = type.replace('_SUCCESS', '').replace('_FAILURE', '').toLowerCase();
  const name = resource || 'divers';
  const isWaiting = key.length === type.length;
  if (isLoading[name]?.[key] === isWaiting) return isLoading;
  return { ...isLoading, [name]: { ...isLoading[name], [key]: isWaiting } };
}

export function coreReducer(state = initialState, action: AnyAction): CoreState {
  setTimeout(() => Events.send(action), BUS_DELAY);

  const { type, payload } = action;
  switch (type) {
    case 'LOG_ERROR':
      return { ...state, error: payload };
    case 'LOG_FORM_ERROR':
      return { ...state, formError: { ...state.formError, [payload.key]: payload.error } };
    case 'LOG_FORM_MESSAGE':
      return { ...state, formMessage: { ...state.formMessage, [payload.key]: payload.message } };
    case 'LOG_TEMP_FORM_MESSAGE':
      return { ...state, tempFormMessage: { ...state.tempFormMessage, [payload.key]: payload.message } };
    case 'RESET_FORM_ERRORS':
      return { ...state, formError: {} };
    default:
      return {
        ...state,
        error401: type !== 'RESET_401' && (state.error401 || has401Error(state, action)),
        error500: action.error?.status === 500 && action.resource !== 'usersMe',
        loading: countRequests(state.loading, type),
        isLoading: markLoading(state.isLoading, action),
      };
  }
}
