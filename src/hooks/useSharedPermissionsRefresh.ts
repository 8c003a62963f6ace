import { useEffect } from 'react';
import { AppState } from 'react-native';
import { refreshPermissions } from '@/services/permissions';
import { useAppSelector } from './store';

/** Keeps the stored statuses true, since the user may change them in the settings. The app root mounts it once. */
export function useSharedPermissionsRefresh(): void {
  const isNavigationReset = useAppSelector((state) => state.dev.RESET_NAVIGATION);
  useEffect(() => {
    if (isNavigationReset) return undefined;
    const refresh = () => void refreshPermissions();
    refresh();
    const timer = setTimeout(refresh, 10_000);
    const subscription = AppState.addEventListener('change', refresh);
    return () => {
      clearTimeout(timer);
      subscription?.remove();
    };
  }, [isNavigationReset]);
}
