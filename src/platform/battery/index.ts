import { addBatteryLevelListener, getBatteryLevelAsync } from 'expo-battery';
import type { DeviceBattery } from './types';

/** Simulators answer -1. */
const known = (level: number) => (level < 0 ? 1 : level);

export const battery: DeviceBattery = {
  getLevel: async () => known(await getBatteryLevelAsync()),
  subscribe(callback) {
    const subscription = addBatteryLevelListener(({ batteryLevel }) => callback(known(batteryLevel)));
    return () => subscription.remove();
  },
};
