import { updates } from '@/platform/updates';
import { setAnythingInGlobalReducer } from '@/store/slices/globalActions';
import { ReduxStore } from './handles';

/** The home shows that the app restarts, a moment before it does. */
export function appRestart(): void {
  ReduxStore.current?.dispatch(setAnythingInGlobalReducer('isRestarting', true));
  setTimeout(() => updates.restart(), 1000);
}
