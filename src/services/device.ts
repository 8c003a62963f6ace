import { Linking, Platform } from 'react-native';
import { getEnv } from '@/config/getEnv';
import { LocalStaticDevStorage } from '@/config/localStaticDevStorage';
import { updates } from '@/platform/updates';
import { ReduxStore } from '@/services/handles';
import { resetNavigation } from '@/store/slices/dev';
import { firstLaunchAction, setAnythingInGlobalReducer } from '@/store/slices/globalActions';

export const getPlatform = () => Platform.OS;
export const isPlatformAndroid = () => getPlatform() === 'android';
export const isPlatformIOS = () => getPlatform() === 'ios';

/** Opens the dialler. On iOS it asks first, and the user comes back to the app after the call. */
export function phoneCall(phoneNumber: string): Promise<unknown> {
  const scheme = isPlatformIOS() ? 'telprompt' : 'tel';
  return Linking.openURL(`${scheme}:${phoneNumber.replaceAll(' ', '')}`);
}

/** Calls the support line. */
export const kelvoCall = () => phoneCall(getEnv('SUPPORT_PHONE_NUMBER'));

/** One form for "0612345678" and "+33612345678", to compare them. */
export const formatFrenchPhoneNumber = (phoneNumber: string) =>
  phoneNumber.replace(/^0/, '').replace(/^\+33/, '');

/** How the servers know this app; a deployment may name it by platform. */
export const getApplicationTypeForBackend = (): string =>
  getEnv(`APPLICATION_TYPE_${getPlatform().toUpperCase()}`) || 'APP_PUBLIC';

/** The home shows that the app restarts, a moment before it does. */
export function appRestart(): void {
  ReduxStore.current?.dispatch(setAnythingInGlobalReducer('isRestarting', true));
  setTimeout(() => updates.restart(), 1000);
}

/** No automated test drives a release build. */
export const isTesting = () => false;

/** Takes the navigation down and builds it again, with new workers over a new REST client. */
export function resetNavigationStack(): void {
  ReduxStore.current?.dispatch(resetNavigation(true));
  setTimeout(() => ReduxStore.current?.dispatch(resetNavigation(false)), 150);
}

export function devSwitchEnv(environment: string): void {
  LocalStaticDevStorage.set('ENV', environment.toLowerCase());
  resetNavigationStack();
  setTimeout(() => {
    ReduxStore.current?.dispatch(firstLaunchAction(false));
    resetNavigationStack();
  }, 450);
}
