import { Linking, Platform } from 'react-native';
import { getEnv } from '@/config/getEnv';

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

/** How the servers know this app; a deployment may name it by platform. */
export const getApplicationTypeForBackend = (): string =>
  getEnv(`APPLICATION_TYPE_${getPlatform().toUpperCase()}`) || 'APP_PUBLIC';

/** No automated test drives a release build. */
export const isTesting = () => false;
