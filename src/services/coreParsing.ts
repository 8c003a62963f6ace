import type { AnyAction, AnyRecord } from '@core/types';
import { t } from './translation';

/** Their requests may answer 401 without the login being over: a wrong password, for one. */
const resourcesThatMayRefuse = new Set([
  'authPasswordChanges',
  'user',
  'users',
  'authRefresh',
  'confirmations',
  'auth',
  'passwordCheck',
]);

/** Whether an action tells that the server no longer knows the login. */
export function has401Error(_state: unknown, action: AnyAction): boolean {
  const { resource, type, error } = (action.payload?.currentAction ?? action) as AnyAction;
  return (
    error?.status === 401 &&
    Boolean(resource) &&
    !resourcesThatMayRefuse.has(resource) &&
    type !== 'AUTH_FAILURE'
  );
}

/** What a failure says to the patient; false when it says nothing. */
export function coreParseError(
  failure: AnyRecord | null | undefined,
  defaultKey = 'unknownError',
  { hideMessage = false }: { hideMessage?: boolean } = {},
): string | false {
  const { message = '', code, status = 200 } = failure ?? {};
  if (!code) return message || false;
  const text = t(code, { message });
  if (message && !hideMessage) return `${text}\n(${message})`;
  return text === '' && status !== 200 ? t(defaultKey, { message }) : text;
}
