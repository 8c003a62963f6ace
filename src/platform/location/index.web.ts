import type { DeviceLocation } from './types';

export const deviceLocation: DeviceLocation = {
  getCurrentPosition: (query) =>
    new Promise((resolve, reject) => navigator.geolocation.getCurrentPosition(resolve, reject, query)),
  /** The browser asks by itself, when the position is read. */
  requestPermission: async () => 'granted',
};
