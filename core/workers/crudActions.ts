import { call, cancelled, put, race, select, take } from 'redux-saga/effects';
import {
  ANNOUNCEMENT,
  BAD_ENCRYPTION_KEY,
  CLEAR_SESSION,
  createType,
  DELETE,
  EXPIRED_JWT,
  FRONT_PATIENT_ADDRESS_SERVER,
  REVERSE_ADDRESS,
  SEARCH_ADDRESS,
  SUGGEST_SEARCH,
} from '../actions/actionTypes';
import { crudFailure } from '../actions/operations';
import { withDeadline } from '../rest/deadline';
import { errorActions, loadingActions } from '../slices/requestRegistry';
import type { AnyAction, AnyRecord, CrudAction, RequestFailure } from '../types';
import { blankPasswords } from '../utils/passwords';
import { get } from '../utils/records';
import type { RestLike, RestResult, Worker, WorkerOptions } from './types';

const addressTypes: readonly string[] = [SEARCH_ADDRESS, REVERSE_ADDRESS];

const firstPresent = (state: AnyRecord, ...paths: string[]) =>
  paths.map((path) => get(state, path)).find((value) => value !== undefined && value !== null);

/** The credentials and the encryption context of one request, as the store holds them. */
function requestContext(state: AnyRecord, { type, resource, scope, payload }: CrudAction, isDemo: boolean) {
  const sendsToken = isDemo || scope !== 'pat-public';
  const sendsRefresh = scope === 'auth' || `${resource}_${type}` === 'deleteUserRequests_CREATE';
  return {
    token: sendsToken
      ? (firstPresent(state, 'authentication.item.token', 'users.item.token') ?? get(payload, 'params.token'))
      : undefined,
    refresh: sendsRefresh
      ? firstPresent(state, 'users.item.refresh', 'authentication.item.refresh')
      : undefined,
    encryption: get(state, 'announcements.encryption', false),
    publicKey: get(state, 'serverConfiguration.publicKey', null),
    aesFileEncryptionKey: firstPresent(state, 'authentication.item.aesKey', 'users.item.aesKey'),
    ivFileEncryptionKey: firstPresent(state, 'authentication.item.iv', 'users.item.iv'),
  };
}

const enabledAddressServer = (
  { api, address }: RestLike['endpoints'],
  signal: AbortSignal,
): Promise<string> =>
  withDeadline(signal, async (deadline) => {
    const answer = await fetch(`${api}/pat-public/addressSettings`, { signal: deadline });
    if (!answer.ok) return address;
    const servers = get(await answer.json(), 'addressServerSettingsList', []) as AnyRecord[];
    return servers.find(({ enabled }) => enabled === true)?.url ?? address;
  });

function* findAddressServer(restClient: RestLike, signal: AbortSignal): Worker<string> {
  const announced = get(yield select(), 'announcements.addressServerUrl');
  if (announced) return announced;
  const url = yield call(enabledAddressServer, restClient.endpoints, signal);
  yield put({
    type: ANNOUNCEMENT,
    payload: { service: FRONT_PATIENT_ADDRESS_SERVER, channel: 'addressServerUrl', url },
  });
  return url;
}

function* send(
  restClient: RestLike,
  action: CrudAction,
  context: AnyRecord,
  signal: AbortSignal,
): Worker<RestResult> {
  if (action.type === SUGGEST_SEARCH) {
    return yield call(restClient.algoliaSearchActions, action.payload?.query, action.payload?.options);
  }
  if (addressTypes.includes(action.type)) {
    const server = yield call(findAddressServer, restClient, signal);
    const search =
      action.type === SEARCH_ADDRESS ? restClient.addressActions : restClient.reverseAddressActions;
    return yield call(search, server, { ...action, signal });
  }
  return yield call(restClient.crudActions, {
    ...action,
    payload: { ...action.payload, ...context },
    signal,
  });
}

/**
 * Runs one request: tells the slices that it loads, sends it, and announces its answer or its failure.
 * Callers rely on the order of the actions put here. Gives the answer's data.
 */
export function* crudActions(
  restClient: RestLike,
  options: WorkerOptions,
  action: CrudAction,
  throwError = false,
): Worker<AnyRecord[string]> {
  const { extendAction = (extended) => extended, transformerFn } = options;
  const { resource, updateStore = true } = action;
  const abort = new AbortController();

  const success = (data: AnyRecord[string]): AnyAction => ({
    ...action,
    type: createType(action.type, '_SUCCESS'),
    resource,
    payload: action.type === DELETE ? { ...data, ...action.payload } : data,
    query: { ...action.payload },
  });

  try {
    const initialState: AnyRecord = yield select();
    const isDemo = Boolean(
      firstPresent(
        initialState,
        'authentication.item.userPatientInformation.isDemo',
        'users.item.userPatientInformation.isDemo',
      ),
    );
    if (updateStore) yield put({ ...action, type: createType(action.type, '_LOADING') });
    yield put(loadingActions.addLoading(action));

    const context = requestContext(yield select(), action, isDemo);
    const outgoing = transformerFn ? transformerFn.out(action, initialState) : action;
    const result: RestResult = yield call(send, restClient, outgoing, context, abort.signal);
    const data = transformerFn ? transformerFn.in(result.data, initialState) : result.data;
    if (options.headerCallback) yield call(options.headerCallback, result.headers);

    const successAction = extendAction(success(data), initialState);
    if (updateStore) yield put(successAction);
    yield put(loadingActions.removeLoading(action));
    action.onSuccess?.(data);
    for (const next of action.nextActions ?? []) {
      const nextAction = typeof next === 'function' ? next(data, action) : next;
      // Callers write functions that give back whatever they end with; the store takes actions alone.
      if (nextAction?.type) yield put(nextAction);
    }
    return data;
  } catch (error) {
    const failure = error as RequestFailure;
    const state: AnyRecord = yield select();
    options.callbackError?.(action, failure, state);
    yield put(loadingActions.removeLoading(action));
    yield put(errorActions.addError(action, failure));
    const code = failure?.code;
    if (code === EXPIRED_JWT || code === BAD_ENCRYPTION_KEY) {
      yield put({ type: CLEAR_SESSION, payload: { reason: code, action: blankPasswords(action) } });
    }
    const isAddressSearch = addressTypes.includes(action.type);
    if (updateStore) {
      // A 401 signs the patient out, but the address server is an outside one that knows no sessions.
      const told = isAddressSearch && failure?.status === 401 ? new Error(failure.message) : failure;
      yield put(extendAction(crudFailure(resource, action, told), state));
    }

    const backup = `${action.type}_BACKUP`;
    if (isAddressSearch && options.specialWatchers?.[backup]) {
      yield put({ type: backup, payload: action.payload });
      const { found } = yield race({ found: take(`${backup}_SUCCESS`), failed: take(`${backup}_FAILED`) });
      if (found) {
        const successAction = extendAction(success(found.payload), yield select());
        if (updateStore) yield put(successAction);
        yield put(loadingActions.removeLoading(action));
        action.onSuccess?.(found.payload);
        return undefined;
      }
    }
    action.onError?.(failure);
    if (throwError) throw error;
    return undefined;
  } finally {
    if (yield cancelled()) {
      abort.abort();
      yield put(loadingActions.removeLoading(action));
    }
  }
}
