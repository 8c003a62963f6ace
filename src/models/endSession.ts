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
 * Every session ends here, and leaves nothing of its patient: not in the store, not among the answers that screens
 * keep, not on the screens that wait behind other tabs, and not on the device, where opened and picked documents lie
 * in the clear beside the login's credentials.
 */
export function endSession(): void {
  const leftovers = [
    emptyFileCache(),
    secureStorage.removeItem('tokenPat'),
    secureStorage.removeItem('refreshPat'),
    secureStorage.removeItem(OPEN_PAYMENT),
  ];
  void Promise.allSettled(leftovers);
  ReduxStore.current?.dispatch(logout());
  queryCache.current?.clear();
  if (NavigationRef.current?.isReady()) NavigationRef.current.resetRoot({ routes: [{ name: 'Main' }] });
}

/** The server ended the session: the app starts anew, and says why. */
export function endSessionAfterExpiry(): void {
  endSession();
  ReduxStore.current?.dispatch(showOverlay('sessionExpiry'));
}
