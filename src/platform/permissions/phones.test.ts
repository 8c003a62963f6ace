import { expect, it, vi } from 'vitest';

const phone = vi.hoisted(() => ({
  OS: '',
  Version: 35,
  getToken: vi.fn(),
  deleteToken: vi.fn(),
  requestMultiple: vi.fn(),
}));
vi.mock('react-native', () => ({
  Platform: phone,
  PermissionsAndroid: {
    PERMISSIONS: { RECORD_AUDIO: 'microphone', BLUETOOTH_CONNECT: 'headset' },
    requestMultiple: phone.requestMultiple,
  },
}));
vi.mock('expo', () => ({
  requireOptionalNativeModule: (name: string) =>
    name === 'FirebaseToken' ? { getToken: phone.getToken, deleteToken: phone.deleteToken } : null,
}));
vi.mock('expo-calendar', () => ({ getCalendarPermissions: null, requestCalendarPermissions: null }));
vi.mock('expo-image-picker', () => ({
  getCameraPermissionsAsync: null,
  requestCameraPermissionsAsync: null,
}));
vi.mock('expo-location', () => ({
  getForegroundPermissionsAsync: null,
  requestForegroundPermissionsAsync: null,
}));
vi.mock('expo-notifications', () => ({
  AndroidImportance: {},
  setNotificationChannelAsync: async () => null,
  getDevicePushTokenAsync: async () => ({ data: "the phone's" }),
  dismissAllNotificationsAsync: async () => {},
  unregisterForNotificationsAsync: async () => {},
}));

async function permissionsOn(os: string) {
  phone.OS = os;
  vi.resetModules();
  return (await import('./index.js')).systemPermissions;
}

it.each([
  ['an Android by its own', 'android', null, "the phone's"],
  ["an iPhone by Firebase's token, not Apple's", 'ios', "Firebase's", "Firebase's"],
  ["no iPhone without Firebase's file", 'ios', null, null],
])('lets the platform reach %s', async (_, os, ofFirebase, token) => {
  phone.getToken.mockResolvedValue(ofFirebase);
  expect(await (await permissionsOn(os)).getDeviceToken()).toBe(token);
});

it('gives the next patient no address before that of the last one has ended', async () => {
  const device = await permissionsOn('ios');
  phone.getToken.mockResolvedValue('new');
  phone.deleteToken.mockRejectedValueOnce('No network').mockRejectedValueOnce('Still none');
  await expect(device.dropDeviceToken()).rejects.toBe('No network');
  await expect(device.getDeviceToken()).rejects.toBe('Still none');
  expect(await device.getDeviceToken()).toBe('new');
  await device.finishDroppingDeviceToken();
  expect(phone.deleteToken).toHaveBeenCalledTimes(3);
});

it('takes a microphone without a headset', async () => {
  phone.requestMultiple.mockResolvedValue({ microphone: 'granted', headset: 'never_ask_again' });
  expect(await (await permissionsOn('android')).request('microphone')).toBe('granted');
  expect(phone.requestMultiple).toHaveBeenCalledWith(['microphone', 'headset']);
});
