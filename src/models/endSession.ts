import { systemPermissions } from '@/platform/permissions';
import { secureStorage } from '@/platform/storage';
import { emptyFileCache } from '@/services/fileCache';
import { NavigationRef, ReduxStore } from '@/services/handles';
import { queryCache } from '@/services/queryCache';
import { showOverlay } from '@/store/slices/overlay';

/** The payment of a teleconsultation that was begun lies on the device under this name. */
export const OPEN_PAYMENT = 'openPayment';

/** Returns the store to nobody's. */
export const logout = () => ({ type: 'LOGOUT_APP', payload: { loggedIn: false } });

/**
 * Opened and picked documents lie on the device in the clear, beside the login's credentials. And the platform, if it
 * hasn't heard of the logout, goes on writing to this device of the patient's appointments.
 */
const clearDevice = () =>
  Promise.allSettled([
    emptyFileCache(),
    secureStorage.removeItem('tokenPat'),
    secureStorage.removeItem('refreshPat'),
    secureStorage.removeItem(OPEN_PAYMENT),
    systemPermissions.dropDeviceToken(),
  ]);

/**
 * Every session ends here, and leaves nothing of its patient: not in the store, not among the answers that screens
 * keep, not on the screens that wait behind other tabs, and not on the device.
 */
export function endSession(): void {
  void clearDevice();
  ReduxStore.current?.dispatch(logout());
  queryCache.current?.clear();
  if (NavigationRef.current?.isReady()) NavigationRef.current.resetRoot({ routes: [{ name: 'Main' }] });
}

/** While nobody is signed in: the last logout may have had no network, or the app was closed in the midst of it. */
export async function finishEndedSession(): Promise<void> {
  if (ReduxStore.current?.getState().users.item?.id) return;
  if (await secureStorage.getItem('tokenPat')) await clearDevice();
  else await systemPermissions.finishDroppingDeviceToken();
}

/** The server ended the session: the app starts anew, and says why. */
export function endSessionAfterExpiry(): void {
  endSession();
  ReduxStore.current?.dispatch(showOverlay('sessionExpiry'));
}
