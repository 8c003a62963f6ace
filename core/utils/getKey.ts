// The app doesn't use this file: it keeps no registry of requests.
import { CREATE, DELETE, GET_LIST, GET_ONE, PATCH, REMOVE_ERROR, UPDATE } from '../actions/actionTypes';
import { toQueryText } from '../rest/query';
import type { AnyAction } from '../types';

/** The key of a request in a registry of requests; null for a type that has none. */
export function getKey({ type, resource, payload, crudActionType }: AnyAction): string | null {
  switch (type) {
    case GET_ONE:
    case UPDATE:
    case PATCH:
    case DELETE:
      return `${resource}_${payload?.id}`;
    case CREATE:
      return `${resource}_create`;
    case GET_LIST:
      return `${resource}_${toQueryText(payload)}`;
    case REMOVE_ERROR:
      return `${resource}_${crudActionType}`;
    default:
      return null;
  }
}
