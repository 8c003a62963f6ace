// Only the gallery uses this file.
import { battery } from '../battery';
import type { DeviceReport } from './types';

/** A browser tells of itself, and of the room that it gives the page. */
export async function getDeviceComplexInformations(): Promise<DeviceReport> {
  const { quota = null, usage = 0 } = (await navigator.storage?.estimate()) ?? {};
  return {
    model: navigator.userAgent,
    systemVersion: null,
    androidId: null,
    apiLevel: null,
    baseOs: navigator.platform,
    batteryLevel: await battery.getLevel(),
    fontScale: 1,
    freeDiskStorage: quota && quota - usage,
    firstInstallTime: null,
    diskStorage: quota,
    deviceId: null,
  };
}
