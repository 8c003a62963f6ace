import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { doResolveAndNavigate } from '@/hooks/useDeepLink';
import { useAppDispatch } from '@/hooks/store';
import { createToken } from '@/models/session';
import { notifications } from '@/platform/notifications';
import { systemPermissions } from '@/platform/permissions';
import type { RootState } from '@/store/types';

/** The system's prompt comes once; who has refused finds the way back in the settings. */
async function askPush(): Promise<void> {
  if ((await systemPermissions.check('notifications')) === 'denied')
    await systemPermissions.request('notifications');
}

/** Tells the platform where this device can be reached, and opens the screens that its notifications name. */
export function useNotifications(isLoggedIn: boolean): void {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();

  useEffect(() => {
    if (!isLoggedIn) return;
    // Also when it is refused: the patient may allow it later, in the settings.
    const register = async () => {
      const token = await systemPermissions.getDeviceToken();
      const user = store.getState().users.item;
      if (token && user && !user.deviceTokens?.includes(token)) dispatch(createToken(token));
    };
    askPush().catch(() => {});
    register().catch(() => {});
  }, [isLoggedIn, dispatch, store]);

  useEffect(() => notifications.onOpened(doResolveAndNavigate), []);
}
