import { requireOptionalNativeModule } from 'expo';
import { getCalendarPermissions, requestCalendarPermissions } from 'expo-calendar';
import * as ImagePicker from 'expo-image-picker';
import * as Location from 'expo-location';
import * as Notifications from 'expo-notifications';
import { Linking, PermissionsAndroid, Platform, type Permission } from 'react-native';
import { deviceToken } from './deviceToken';
import type { PermissionStatus, SystemPermission, SystemPermissions } from './types';

interface Answer {
  granted: boolean;
  canAskAgain: boolean;
  accessPrivileges?: string;
}

interface Kind {
  check(): Promise<PermissionStatus>;
  request(): Promise<PermissionStatus>;
}

function toStatus({ granted, canAskAgain, accessPrivileges }: Answer): PermissionStatus {
  if (accessPrivileges === 'limited') return 'limited';
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
}

const expoKind = (check: () => Promise<Answer>, request: () => Promise<Answer>): Kind => ({
  check: async () => toStatus(await check()),
  request: async () => toStatus(await request()),
});

const always = (status: PermissionStatus): Kind => ({
  check: async () => status,
  request: async () => status,
});

/** Android tells only in answer to a request that it will not ask again. What is asked along may be refused. */
function androidKind(permission: Permission, along: Permission[] = []): Kind {
  let refusal: PermissionStatus = 'denied';
  return {
    check: async () => ((await PermissionsAndroid.check(permission)) ? 'granted' : refusal),
    async request() {
      const { [permission]: answer } = await PermissionsAndroid.requestMultiple([permission, ...along]);
      if (answer === 'granted') return 'granted';
      refusal = answer === 'never_ask_again' ? 'blocked' : 'denied';
      return refusal;
    },
  };
}

const isAndroid = Platform.OS === 'android';
const { BLUETOOTH_CONNECT, RECORD_AUDIO, WRITE_EXTERNAL_STORAGE } = PermissionsAndroid.PERMISSIONS;

function microphone(): Kind {
  // From Android 12 on, a call reaches no headset without it.
  if (isAndroid) return androidKind(RECORD_AUDIO, Number(Platform.Version) < 31 ? [] : [BLUETOOTH_CONNECT]);
  // Found by its name, so that the app also starts in a build without the audio library.
  const audio = requireOptionalNativeModule<{
    getRecordingPermissionsAsync(): Promise<Answer>;
    requestRecordingPermissionsAsync(): Promise<Answer>;
  }>('ExpoAudio');
  if (!audio) return always('unavailable');
  return expoKind(
    () => audio.getRecordingPermissionsAsync(),
    () => audio.requestRecordingPermissionsAsync(),
  );
}

/** The pickers need no permission, but Android 9 and older ask for one before a file is written. */
const sharedStorage = () =>
  isAndroid && Number(Platform.Version) < 29 ? androidKind(WRITE_EXTERNAL_STORAGE) : always('granted');

function notificationStatus(answer: Notifications.NotificationPermissionsStatus): Answer {
  const isProvisional = answer.ios?.status === Notifications.IosAuthorizationStatus.PROVISIONAL;
  return { granted: answer.granted || isProvisional, canAskAgain: answer.canAskAgain };
}

/** The system's own dialog for a new entry needs no permission, but on iPhones before iOS 17. */
const isCalendarOpen = isAndroid || Number.parseInt(String(Platform.Version), 10) >= 17;

const kinds: Record<SystemPermission, Kind> = {
  location: expoKind(Location.getForegroundPermissionsAsync, Location.requestForegroundPermissionsAsync),
  camera: expoKind(ImagePicker.getCameraPermissionsAsync, ImagePicker.requestCameraPermissionsAsync),
  microphone: microphone(),
  files: sharedStorage(),
  calendar: isCalendarOpen ? always('granted') : expoKind(getCalendarPermissions, requestCalendarPermissions),
  photos: isAndroid
    ? sharedStorage()
    : expoKind(
        () => ImagePicker.getMediaLibraryPermissionsAsync(),
        () => ImagePicker.requestMediaLibraryPermissionsAsync(),
      ),
  notifications: expoKind(
    async () => notificationStatus(await Notifications.getPermissionsAsync()),
    async () => notificationStatus(await Notifications.requestPermissionsAsync()),
  ),
};

export const systemPermissions: SystemPermissions = {
  check: (permission) => kinds[permission].check(),
  request: (permission) => kinds[permission].request(),
  openSettings: () => Linking.openSettings(),
  ...deviceToken,
};
