// Only the gallery uses this file.
import { getAndroidId, getInstallationTimeAsync } from 'expo-application';
import * as Device from 'expo-device';
import { Paths } from 'expo-file-system';
import { PixelRatio, Platform } from 'react-native';
import { battery } from '../battery';
import type { DeviceReport } from './types';

export const getDeviceComplexInformations = async (): Promise<DeviceReport> => ({
  model: Device.modelName,
  systemVersion: Device.osVersion,
  androidId: Platform.OS === 'android' ? getAndroidId() : null,
  apiLevel: Device.platformApiLevel,
  baseOs: Device.osName,
  batteryLevel: await battery.getLevel(),
  fontScale: PixelRatio.getFontScale(),
  freeDiskStorage: Paths.availableDiskSpace,
  firstInstallTime: await getInstallationTimeAsync(),
  diskStorage: Paths.totalDiskSpace,
  deviceId: Device.modelId,
});
