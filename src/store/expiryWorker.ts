import { debounce } from 'redux-saga/effects';
import type { AnyAction } from '@core/types';
import { endExpiredSession } from '@/models/session';
import { has401Error } from '@/services/coreParsing';

/** Several requests fail together when a login expires; the store first takes in their failures. */
const LOGOUT_DELAY = 20;

/** Ends the session when the server no longer knows the login. */
export function* expiryWorker() {
  yield debounce(LOGOUT_DELAY, (action: AnyAction) => has401Error(undefined, action), endExpiredSession);
}
