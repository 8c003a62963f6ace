import { getAndroidId } from 'expo-application';
import Constants from 'expo-constants';
import * as Device from 'expo-device';
import * as SecureStore from 'expo-secure-store';
import { Platform } from 'react-native';
import { randomUUID } from 'react-native-quick-crypto';
import type { DeviceInformation } from './types';

/** iOS gives its identifier too late for the first request, so the keychain keeps one of our own. */
function keychainId(): string {
  const key = 'kelvo.device.id';
  const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };
  const stored = SecureStore.getItem(key, options);
  if (stored) return stored;
  const id = randomUUID();
  SecureStore.setItem(key, id, options);
  return id;
}

export const deviceInformation: DeviceInformation = {
  id: Platform.OS === 'android' ? getAndroidId() : keychainId(),
  model: Device.modelId ?? Device.modelName ?? '',
  osVersion: String(Platform.Version),
  appVersion: Constants.expoConfig?.version ?? '',
};
