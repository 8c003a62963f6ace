import { asyncActions } from '@core/serial/asyncActions';
import { serialActions, type SerialStep } from '@core/serial/serialActions';
import type { AnyAction, AnyRecord, CrudAction } from '@core/types';
import { websocketActions } from '@core/websocket/websocketActions';
import { getEnv } from '@/config/getEnv';
import { getApplicationTypeForBackend } from '@/services/device';
import { errorCatalog } from '@/services/errorCatalog';
import { ReduxStore } from '@/services/handles';
import { onError } from '@/services/monitoring';
import { patActions, sharedActions } from '@/store/resourceActions';
import type { RootState } from '@/store/types';
import { forgetSession, refreshAccount, saveDefaultCard } from './accountRequests';
import { DataModelConstants } from './constants/dataModelConstants';
import { practitionerActions } from './operations/practitionerSide';
import { setCurrentUser } from './User';

export { logout } from './accountRequests';
export { setCurrentUser } from './User';

type Dispatch = (action: AnyAction) => unknown;

/** Reads the signed-in account again; without one it does nothing. */
export const userGetConnected = (): void => refreshAccount(setCurrentUser);

export function userGetConnectedOnLogin(): false {
  userGetConnected();
  return false;
}

export const userSetDefaultCard = (cardId: string): void => saveDefaultCard(cardId, setCurrentUser);

export const createToken = (deviceToken: string): CrudAction =>
  patActions.notificationActions.create({ deviceToken }, false);

export const deleteToken = (deviceToken: string): CrudAction =>
  patActions.notificationActions.delete(deviceToken);

export function userUnsubscribeWebSockets(dispatch: Dispatch, state: RootState): void {
  for (const { room } of state.websocket.rooms) dispatch(websocketActions.leave(room));
}

/** Signs out, also when the server refuses or does not answer, and then calls `onDone`. */
export function userLogout(onDone?: () => void): void {
  const store = ReduxStore.current;
  if (!store?.getState().users.item?.id) {
    onDone?.();
    return;
  }
  userUnsubscribeWebSockets(store.dispatch, store.getState());

  const steps: SerialStep[] = [
    ({ notification }: RootState) => {
      const deviceToken = notification.item?.deviceToken;
      if (!deviceToken) return serialActions.continue();
      // Kept out of the slices, where a refused login would start the next logout.
      return { ...deleteToken(deviceToken), updateStore: false };
    },
    () => sharedActions.usersLogoutActions.create(undefined),
    () => sharedActions.usersActions.setItem(null),
    () => {
      forgetSession();
      return { type: 'LOGOUT_APP' };
    },
    () => {
      onDone?.();
    },
  ];
  store.dispatch(serialActions.serial(steps, false));
}

/** Follows the account's documents live. */
export function subscribePatToWebSocket(): void {
  const store = ReduxStore.current;
  if (!store) return;
  store.dispatch(websocketActions.connect(getEnv('WEBSOCKET_CLIENT_TYPE'), getApplicationTypeForBackend()));
  const { id, token } = store.getState().users.item ?? {};
  if (!id || !token) return;
  store.dispatch(websocketActions.authenticate());
  store.dispatch(websocketActions.join(`documents_${id}`));
}

/** Asks for a new password by e-mail. */
export const apiforgetPassword = (form: AnyRecord): CrudAction => ({
  ...patActions.authPasswordRequests.create({ ...form, userType: DataModelConstants.PATIENT }),
  onError: (failure) => onError(failure, errorCatalog.LOGIN.AUTH_ERROR_001),
});

// The practitioners' side

export const isLoggedInUserSecretary = (): boolean =>
  ReduxStore.current?.getState().users.item?.role?.name === DataModelConstants.SECRETARY;

export function apiUpdateProMobilePhoneNumber(account: AnyRecord): CrudAction {
  const action = practitionerActions.usersPatch.patchOne(account);
  if (ReduxStore.current) {
    asyncActions(ReduxStore.current.dispatch, action).then(userGetConnected, (failure) =>
      onError(failure, errorCatalog.AUTH.CHANGE_PHONE_NUMBER),
    );
  }
  return action;
}

export const apiProNotificationCentersGetList = (page = 0): CrudAction =>
  practitionerActions.notificationCenters.getList({ sort: 'creationDate', direction: 'desc', page });

export const apiProNotificationAcknowledge = (): SerialStep[] => [
  () => practitionerActions.notificationCenters.create(undefined, { chunkResource: 'acknowledge' }),
  () => apiProNotificationCentersGetList(),
];
