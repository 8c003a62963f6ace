import { LocalStaticDevStorage } from '@/config/localStaticDevStorage';
import { resetNavigationStack } from '@/navigation/navigation';
import { ReduxStore } from '@/services/handles';
import { firstLaunchAction } from '@/store/slices/globalActions';

export function devSwitchEnv(environment: string): void {
  LocalStaticDevStorage.set('ENV', environment.toLowerCase());
  resetNavigationStack();
  setTimeout(() => {
    ReduxStore.current?.dispatch(firstLaunchAction(false));
    resetNavigationStack();
  }, 450);
}
