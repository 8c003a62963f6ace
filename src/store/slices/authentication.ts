import * as types from '@core/actions/actionTypes';
import type { AnyAction, AnyRecord } from '@core/types';
import type { AuthenticationState } from '../types';

export const authenticationTypes = {
  LOGIN: types.LOGIN,
  SET_CURRENT_USER: 'SET_CURRENT_USER',
  LOGOUT_APP: 'LOGOUT_APP',
  AUTH_LOADING: types.AUTH_LOADING,
  AUTH_SUCCESS: types.AUTH_SUCCESS,
  AUTH_FAILURE: types.AUTH_FAILURE,
  AUTH_CURRENT_USER: types.AUTH_CURRENT_USER,
  UPDATE_ACCOUNT: 'UPDATE_ACCOUNT',
  AUTH_REGISTER_SUCCESS: types.CREATE_SUCCESS,
  CLEAN_AUTH_REDUCER: 'CLEAN_AUTH_REDUCER',
} as const;

/** Forgets the account that an earlier version of the app kept here. */
export const cleanAuthReducer = () => ({ type: authenticationTypes.CLEAN_AUTH_REDUCER });
export const getCurrentUser = (token: string) => ({
  type: authenticationTypes.AUTH_CURRENT_USER,
  resource: 'users',
  payload: { id: 'me', token },
});
export const updateAccount = (payload: AnyRecord) => ({ type: authenticationTypes.UPDATE_ACCOUNT, payload });

const initialState: AuthenticationState = {
  account: { loggedIn: false, isFullRegisterComplete: false, registerStep: 0 },
  failure: false,
};

const changes = new Map<string, Partial<AuthenticationState>>([
  [authenticationTypes.AUTH_SUCCESS, { failure: false, loading: false }],
  [authenticationTypes.AUTH_LOADING, { failure: false, loading: true }],
  [authenticationTypes.AUTH_FAILURE, { failure: true, loading: false }],
  [authenticationTypes.LOGOUT_APP, { failure: false, loading: false }],
  [authenticationTypes.SET_CURRENT_USER, { failure: false }],
  [authenticationTypes.UPDATE_ACCOUNT, { failure: false }],
  [authenticationTypes.CLEAN_AUTH_REDUCER, { failure: false, account: null }],
]);

export function authReducers(state = initialState, action: AnyAction): AuthenticationState {
  const change = changes.get(action.type);
  return change ? { ...state, ...change } : state;
}
