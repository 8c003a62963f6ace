import Constants from 'expo-constants';
import { toHex } from '@core/crypto/bytes';
import type { DeviceInformation } from './types';

const makeId = () => toHex(crypto.getRandomValues(new Uint8Array(16)));

function browserId(): string {
  const key = 'kelvo.device.id';
  try {
    const id = localStorage.getItem(key) ?? makeId();
    localStorage.setItem(key, id);
    return id;
  } catch {
    // Without site data the page is a new device at each visit.
    return makeId();
  }
}

export const deviceInformation: DeviceInformation = {
  id: browserId(),
  model: 'browser',
  osVersion: 'web',
  appVersion: Constants.expoConfig?.version ?? '',
};
