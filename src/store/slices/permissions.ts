import type { AnyAction } from '@core/types';
import { CLEAN, cleanSlices } from './clean';

export interface PermissionsState {
  /** The kinds, by their id, that the user does not want to be asked for again. */
  stopAsking: Record<string, boolean>;
  /** Whether a kind is granted, as last read from the system. */
  status: Record<string, boolean>;
}

export const initialStatePermissionReducer: PermissionsState = { stopAsking: {}, status: {} };

const STOP_ASKING_PERMISSION = 'STOP_ASKING_PERMISSION';
const RESET_STOP_ASKING_PERMISSION = 'RESET_STOP_ASKING_PERMISSION';
const SET_PERMISSION_STATUS = 'SET_PERMISSION_STATUS';
const SET_MULTIPLE_PERMISSION_STATUS = 'SET_MULTIPLE_PERMISSION_STATUS';

export const cleanPermissionReducer = cleanSlices;
export const permissionStopAsking = (id: string) => ({ type: STOP_ASKING_PERMISSION, payload: id });
export const resetPermissionStopAsking = (id: string) => ({
  type: RESET_STOP_ASKING_PERMISSION,
  payload: id,
});
export const setPermissionStatus = (name: string, granted: boolean) => ({
  type: SET_PERMISSION_STATUS,
  payload: { name, granted },
});
export const setMultiplePermissionStatus = (status: PermissionsState['status']) => ({
  type: SET_MULTIPLE_PERMISSION_STATUS,
  payload: status,
});

export function permissionsReducer(
  state = initialStatePermissionReducer,
  { type, payload }: AnyAction,
): PermissionsState {
  switch (type) {
    case STOP_ASKING_PERMISSION:
      return { ...state, stopAsking: { ...state.stopAsking, [payload]: true } };
    case RESET_STOP_ASKING_PERMISSION:
      return { ...state, stopAsking: { ...state.stopAsking, [payload]: false } };
    case SET_PERMISSION_STATUS:
      return { ...state, status: { ...state.status, [payload.name]: payload.granted } };
    case SET_MULTIPLE_PERMISSION_STATUS:
      return { ...state, status: { ...payload } };
    case CLEAN:
      return initialStatePermissionReducer;
    default:
      return state;
  }
}
