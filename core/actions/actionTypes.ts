// Suffixes of the forms that a request takes, see `createType`.
export const _SUCCESS = '_SUCCESS';
export const _LOADING = '_LOADING';

// Store reset; credential failures: the first two are error codes of answers, not dispatched types.
export const RESET_STORE = 'RESET_STORE';
export const EXPIRED_JWT = 'EXPIRED_JWT';
export const BAD_ENCRYPTION_KEY = 'BAD_ENCRYPTION_KEY';
export const CLEAR_SESSION = 'CLEAR_SESSION';

// Request status.
export const CRUD_LOADING = 'CRUD_LOADING';
export const CRUD_FAILURE = 'CRUD_FAILURE';
export const RESET_CRUD_ERROR = 'RESET_CRUD_ERROR';

// What a websocket message says happened to a record.
export const CREATED = 'CREATED';
export const DELETED = 'DELETED';
export const JOIN = 'JOIN';
export const LEAVE = 'LEAVE';
export const UPDATED = 'UPDATED';
export const USERS_LIST = 'USERS_LIST';

// Local changes of one slice.
export const SET_ITEM = 'SET_ITEM';
export const SET_ITEMS = 'SET_ITEMS';
export const CONCAT_ITEMS = 'CONCAT_ITEMS';
export const FILTER_ITEMS = 'FILTER_ITEMS';

// Registry of running and failed requests.
export const ADD_LOADING = 'ADD_LOADING';
export const REMOVE_LOADING = 'REMOVE_LOADING';
export const ADD_ERROR = 'ADD_ERROR';
export const REMOVE_ERROR = 'REMOVE_ERROR';
export const READ_ERROR = 'READ_ERROR';

// Requests (`RESET` alone is a local change).
export const GET_LIST = 'GET_LIST';
export const GET_ONE = 'GET_ONE';
export const GET_MANY = 'GET_MANY';
export const GET_MANY_REFERENCE = 'GET_MANY_REFERENCE';
export const CREATE = 'CREATE';
export const CREATE_MANY = 'CREATE_MANY';
export const UPLOAD = 'UPLOAD';
export const PATCH = 'PATCH';
export const UPDATE = 'UPDATE';
export const UPDATE_MANY_POST = 'UPDATE_MANY_POST';
export const UPDATE_MANY = 'UPDATE_MANY';
export const DELETE = 'DELETE';
export const DELETE_MANY = 'DELETE_MANY';
export const DELETE_MANY_POST = 'DELETE_MANY_POST';
export const RESET = 'RESET';
export const REVERT = 'REVERT';
export const ACKNOWLEDGE = 'ACKNOWLEDGE';
export const DOWNLOAD = 'DOWNLOAD';

// Their loading and success forms.
export const GET_LIST_SUCCESS = 'GET_LIST_SUCCESS';
export const GET_LIST_LOADING = 'GET_LIST_LOADING';
export const GET_ONE_SUCCESS = 'GET_ONE_SUCCESS';
export const GET_ONE_LOADING = 'GET_ONE_LOADING';
export const GET_MANY_SUCCESS = 'GET_MANY_SUCCESS';
export const GET_MANY_LOADING = 'GET_MANY_LOADING';
export const GET_MANY_REFERENCE_SUCCESS = 'GET_MANY_REFERENCE_SUCCESS';
export const GET_MANY_REFERENCE_LOADING = 'GET_MANY_REFERENCE_LOADING';
export const CREATE_SUCCESS = 'CREATE_SUCCESS';
export const CREATE_LOADING = 'CREATE_LOADING';
export const CREATE_MANY_SUCCESS = 'CREATE_MANY_SUCCESS';
export const CREATE_MANY_LOADING = 'CREATE_MANY_LOADING';
export const PATCH_SUCCESS = 'PATCH_SUCCESS';
export const PATCH_LOADING = 'PATCH_LOADING';
export const UPLOAD_SUCCESS = 'UPLOAD_SUCCESS';
export const UPLOAD_LOADING = 'UPLOAD_LOADING';
export const UPDATE_SUCCESS = 'UPDATE_SUCCESS';
export const UPDATE_LOADING = 'UPDATE_LOADING';
export const UPDATE_MANY_SUCCESS = 'UPDATE_MANY_SUCCESS';
export const UPDATE_MANY_POST_SUCCESS = 'UPDATE_MANY_POST_SUCCESS';
export const UPDATE_MANY_LOADING = 'UPDATE_MANY_LOADING';
export const DELETE_MANY_POST_SUCCESS = 'DELETE_MANY_POST_SUCCESS';
export const DELETE_SUCCESS = 'DELETE_SUCCESS';
export const DELETE_LOADING = 'DELETE_LOADING';
export const DELETE_MANY_SUCCESS = 'DELETE_MANY_SUCCESS';
export const DELETE_MANY_LOADING = 'DELETE_MANY_LOADING';
export const REVERT_LOADING = 'REVERT_LOADING';
export const REVERT_SUCCESS = 'REVERT_SUCCESS';

// Authentication: `LOGIN` and `AUTH_LOGIN` are one type.
export const LOGIN = 'LOGIN';
export const AUTH = 'AUTH';
export const AUTH_LOGIN = 'LOGIN';
export const AUTH_REGISTER = 'REGISTER';
export const AUTH_LOGOUT = 'LOGOUT';
export const AUTH_LOADING = 'AUTH_LOADING';
export const AUTH_SUCCESS = 'AUTH_SUCCESS';
export const AUTH_FAILURE = 'AUTH_FAILURE';
export const AUTH_CURRENT_USER = 'AUTH_CURRENT_USER';

// Websocket.
export const WS_CONNECT = 'WS_CONNECT';
export const WS_RECONNECT = 'WS_RECONNECT';
export const WS_RECONNECTING = 'WS_RECONNECTING';
export const WS_FAILURE = 'WS_FAILURE';
export const WS_CONNECT_SUCCESS = 'WS_CONNECT_SUCCESS';
export const WS_AUTHENTICATE_SUCCESS = 'WS_AUTHENTICATE_SUCCESS';
export const WS_AUTHENTICATE_FAILURE = 'WS_AUTHENTICATE_FAILURE';
export const WS_RECONNECT_SUCCESS = 'WS_RECONNECT_SUCCESS';
export const WS_DISCONNECT = 'WS_DISCONNECT';
export const WS_DISCONNECT_SUCCESS = 'WS_DISCONNECT_SUCCESS';
export const AUTHENTICATE = 'AUTHENTICATE';
export const ANNOUNCEMENT = 'ANNOUNCEMENT';
export const WS_LOGOUT = 'WS_LOGOUT';
export const LEAVE_ROOM = 'LEAVE_ROOM';
export const JOIN_ROOM = 'JOIN_ROOM';
export const SEND_MESSAGE = 'SEND_MESSAGE';
export const LEAVE_ROOM_SUCCESS = 'LEAVE_ROOM_SUCCESS';
export const JOIN_ROOM_SUCCESS = 'JOIN_ROOM_SUCCESS';
export const SEND_MESSAGE_SUCCESS = 'SEND_MESSAGE_SUCCESS';

// Password flows: the values carry hyphens, since they name paths of the server.
export const AUTH_RESET_PASSWORD = 'PASSWORD-RESETS';
export const AUTH_REQUEST_PASSWORD = 'PASSWORD-REQUESTS';
export const AUTH_REQUEST_PASSWORD_SUCCESS = 'PASSWORD-REQUESTS_SUCCESS';
export const AUTH_CHANGE_PASSWORD = 'PASSWORD-CHANGES';
export const AUTH_CHANGE_PASSWORD_SUCCESS = 'PASSWORD-CHANGES_SUCCESS';

// Address search.
export const SEARCH_ADDRESS_LOADING = 'SEARCH_ADDRESS_LOADING';
export const SEARCH_ADDRESS = 'SEARCH_ADDRESS';
export const SEARCH_ADDRESS_FAILURE = 'SEARCH_ADDRESS_FAILURE';
export const SEARCH_ADDRESS_SUCCESS = 'SEARCH_ADDRESS_SUCCESS';
export const REVERSE_ADDRESS_LOADING = 'REVERSE_ADDRESS_LOADING';
export const REVERSE_ADDRESS = 'REVERSE_ADDRESS';
export const REVERSE_ADDRESS_FAILURE = 'REVERSE_ADDRESS_FAILURE';
export const REVERSE_ADDRESS_SUCCESS = 'REVERSE_ADDRESS_SUCCESS';
export const ADDRESS_SET_ITEM = 'ADDRESS_SET_ITEM';
export const ADDRESS_SET_ITEMS = 'ADDRESS_SET_ITEMS';
export const ADDRESS_MERGE_ITEM = 'ADDRESS_MERGE_ITEM';

// Suggestion search.
export const SUGGEST_SEARCH = 'SUGGEST_SEARCH';
export const SUGGEST_SEARCH_LOADING = 'SUGGEST_SEARCH_LOADING';
export const SUGGEST_SEARCH_SUCCESS = 'SUGGEST_SEARCH_SUCCESS';
export const SUGGEST_SEARCH_FAILURE = 'SUGGEST_SEARCH_FAILURE';
export const SUGGEST_SET_ITEM = 'SUGGEST_SET_ITEM';
export const SUGGEST_SET_ITEMS = 'SUGGEST_SET_ITEMS';

// Backups of the two searches.
export const SEARCH_ADDRESS_BACKUP = 'SEARCH_ADDRESS_BACKUP';
export const REVERSE_ADDRESS_BACKUP = 'REVERSE_ADDRESS_BACKUP';
export const SUGGEST_SEARCH_VIA_BACKEND = 'SUGGEST_SEARCH_VIA_BACKEND';
export const SUGGEST_RESET = 'SUGGEST_RESET';

// Services that an `ANNOUNCEMENT` speaks of; no action types.
export const HEALTH_CHECK_FRONT_PATIENT = 'FRONT_PATIENT';
export const HEALTH_CHECK_FRONT_PATIENT_ENCRYPTION = 'FRONT_PATIENT_ENCRYPTION';
export const FRONT_PATIENT_ADDRESS_SERVER = 'FRONT_PATIENT_ADDRESS_SERVER';
export const HEALTH_CHECK_FRONT_PRO = 'FRONT_PRO';
export const HEALTH_CHECK_ACCOUNT_CREATION_PRO = 'SIGNUP_ACCOUNT_CREATION';
export const HEALTH_CHECK_IDENTITY_VERIFICATION_PRO = 'SIGNUP_IDENTITY_VERIFICATION';
export const HEALTH_CHECK_MOBILE_PATIENT = 'MOBILE_PATIENT';
export const HEALTH_CHECK_MOBILE_PRO = 'MOBILE_PRO';

/** The types that the request worker serves: a dispatched action of another type reaches no server. */
export const restActions: readonly string[] = [
  GET_ONE,
  GET_LIST,
  UPDATE_MANY,
  CREATE,
  CREATE_MANY,
  UPLOAD,
  UPDATE,
  PATCH,
  UPDATE_MANY_POST,
  DELETE,
  DELETE_MANY_POST,
  SUGGEST_SEARCH,
  SEARCH_ADDRESS,
  REVERSE_ADDRESS,
  REVERT,
  DOWNLOAD,
];

/**
 * The loading or success form of a request type. The suffix goes before the resource name of a type that has one:
 * "GET_ONE/users" gives "GET_ONE_LOADING/users".
 */
export function createType(type: string, suffix: string): string {
  const [base, resource] = type.split('/');
  return resource ? `${base}${suffix}/${resource}` : `${base}${suffix}`;
}
