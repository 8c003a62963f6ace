import { debounce } from 'redux-saga/effects';
import { CLEAR_SESSION, EXPIRED_JWT } from '@core/actions/actionTypes';
import type { AnyAction } from '@core/types';
import { checkSession, endExpiredSession } from '@/models/session';
import { has401Error } from '@/services/coreParsing';
import { ReduxStore } from '@/services/handles';

/** Several requests fail together when a login expires; the store first takes in their failures. */
const LOGOUT_DELAY = 20;

/** Requests that leave the slices alone, and those that may be refused for a wrong password, say no more than this. */
const isSuspicious = ({ type, payload }: AnyAction) =>
  type === CLEAR_SESSION && payload?.reason === EXPIRED_JWT;

/** What is refused while nobody is signed in says nothing of a login that comes a moment later. */
const isSignedIn = () => Boolean(ReduxStore.current?.getState().users.item?.id);

/** Ends the session when the server no longer knows the login. */
export function* expiryWorker() {
  yield debounce(
    LOGOUT_DELAY,
    (action: AnyAction) => (isSuspicious(action) || has401Error(undefined, action)) && isSignedIn(),
    (action: AnyAction) => (isSuspicious(action) ? checkSession() : endExpiredSession()),
  );
}
