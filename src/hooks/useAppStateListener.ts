import { useEffect } from 'react';
import { AppState } from 'react-native';
import { setAnythingInGlobalReducer } from '@/store/slices/globalActions';
import { useAppDispatch } from './store';

/** Mirrors into the store whether the app is in front. The app root mounts it once. */
export function useAppStateListener(): void {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const write = (state: string) => dispatch(setAnythingInGlobalReducer('appState', state));
    write(AppState.currentState);
    const subscription = AppState.addEventListener('change', (state) => {
      // iOS says "inactive" for a mere look at the notifications.
      if (state === 'active' || state === 'background') write(state);
    });
    return () => subscription?.remove();
  }, [dispatch]);
}
