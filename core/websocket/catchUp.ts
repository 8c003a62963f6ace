import { put, select, take, takeEvery } from 'redux-saga/effects';
import { GET_LIST, GET_LIST_SUCCESS, WS_AUTHENTICATE_SUCCESS, WS_RECONNECT } from '../actions/actionTypes';
import { serialActions } from '../serial/serialActions';
import type { AnyAction, AnyRecord, CrudAction } from '../types';
import { tokenOf } from '../utils/login';
import { askedAgain } from '../workers/freshness';
import type { Worker } from '../workers/types';
import { translateMessage, type WsResourceMap } from './serverMessages';

/**
 * Changes that were made while the connection was lost are told to nobody. So once the server knows the user again,
 * the open record and the list of each live resource are read again, without a word to the screens.
 */
export function* catchUp(resourceMap: WsResourceMap): Worker {
  const names = Object.entries(resourceMap).flatMap(([name, { resource }]) =>
    resource ? [{ name, resource }] : [],
  );
  /** The requests that made each list: the first page, then what was added to it. */
  const lists = new Map<string, CrudAction[]>();
  let login: string | undefined;

  function* remember(success: AnyAction): Worker {
    const { resource, chunkUrlResource, query, isReplace } = success;
    if (!chunkUrlResource || !names.some((live) => live.resource === resource)) return;
    const current = tokenOf(yield select());
    if (current !== login) lists.clear();
    login = current;
    const request = askedAgain({ ...(success as CrudAction), type: GET_LIST, payload: query });
    lists.set(resource, isReplace === false ? [...(lists.get(resource) ?? []), request] : [request]);
  }

  const readOpenRecord = (name: string, id: unknown, state: AnyRecord) => {
    const [read] = translateMessage(
      { resource: name, action: 'UPDATED', payload: { id } },
      resourceMap,
      (action) => action,
      state,
    );
    return read && askedAgain(read as CrudAction);
  };

  yield takeEvery(GET_LIST_SUCCESS, remember);
  while (true) {
    yield take(WS_RECONNECT);
    yield take(WS_AUTHENTICATE_SUCCESS);
    const state: AnyRecord = yield select();
    if (tokenOf(state) !== login) lists.clear();
    for (const { name, resource } of names) {
      const id = state[resource]?.item?.id;
      const requests = [
        ...(id === undefined ? [] : [readOpenRecord(name, id, state)]),
        ...(lists.get(resource) ?? []),
      ];
      if (requests.length > 0)
        yield put(
          serialActions.serial(
            requests.map((request) => () => request),
            false,
          ),
        );
    }
  }
}
