import { PermissionRequest } from '@/components/organisms/PermissionRequest';
import { createToken } from '@/models/session';
import { systemPermissions } from '@/platform/permissions';
import type { SystemPermission } from '@/platform/permissions/types';
import { getPlatform, isPlatformAndroid } from '@/services/device';
import { ReduxStore } from '@/services/handles';
import { messageError, openSheet } from '@/services/messages';
import { hideOverlay } from '@/store/slices/overlay';
import { permissionStopAsking, setMultiplePermissionStatus } from '@/store/slices/permissions';
import type { AnyAction } from '@core/types';

/** Marks the kind that the messaging service grants, not the system's permission list. */
const PUSH = 'PERMISSIONS.PUSH';

export type PlatformPermission = SystemPermission | typeof PUSH;

export interface PermissionDescriptor {
  _ID: string;
  IOS?: PlatformPermission;
  ANDROID?: PlatformPermission;
  WEB?: PlatformPermission;
  ICON: { NAME: string; FAMILY: string };
}

const kind = (_ID: string, permission: PlatformPermission, NAME: string): PermissionDescriptor => ({
  _ID,
  IOS: permission,
  ANDROID: permission,
  WEB: permission,
  ICON: { NAME, FAMILY: 'FontAwesome' },
});

export const PERMISSIONS_KELVO = {
  LOCATION: kind('LOCATION', 'location', 'map-marker'),
  CAMERA: kind('CAMERA', 'camera', 'video-camera'),
  MICRO: kind('MICRO', 'microphone', 'microphone'),
  DOCUMENTS: kind('DOCUMENTS', 'files', 'file-image-o'),
  CALENDAR: kind('CALENDAR', 'calendar', 'calendar'),
  PUSH: kind('PUSH', PUSH, 'bell-o'),
  PHOTO: kind('PHOTO', 'photos', 'photo'),
};

interface RequestOptions {
  /** Asks for the next permission of a queue. Harmless when it is called more than once. */
  handleNextPermissionRequestInQueue?: () => void;
}

const NOTHING_TO_ASK = -1;
const SHEET_DELAY = 400;
const SYSTEM_PROMPT_DELAY = 500;

const dispatch = (action: AnyAction) => ReduxStore.current?.dispatch(action);
const permissionOf = (descriptor: PermissionDescriptor) =>
  descriptor[getPlatform().toUpperCase() as 'IOS' | 'ANDROID' | 'WEB'];
const systemNameOf = (permission: PlatformPermission) => (permission === PUSH ? 'notifications' : permission);

/** -1 when there is nothing to ask, false when the system's prompt can ask, true when only the settings can grant. */
export async function permissionCheck(permission: PlatformPermission): Promise<-1 | boolean> {
  try {
    const status = await systemPermissions.check(systemNameOf(permission));
    return status === 'granted' ? NOTHING_TO_ASK : status !== 'denied';
  } catch {
    return NOTHING_TO_ASK;
  }
}

/** Reads what the system grants and stores it when it changed. */
export async function refreshPermissions(): Promise<void> {
  const { MICRO, CAMERA, LOCATION, CALENDAR, PHOTO, PUSH: push } = PERMISSIONS_KELVO;
  try {
    const entries = await Promise.all(
      [MICRO, CAMERA, LOCATION, CALENDAR, PHOTO, push].map(async (descriptor) => {
        const permission = permissionOf(descriptor);
        const status = permission && (await systemPermissions.check(systemNameOf(permission)));
        return [descriptor._ID, status === 'granted' || (descriptor === PHOTO && status === 'limited')];
      }),
    );
    const status: Record<string, boolean> = Object.fromEntries(entries);
    const stored = ReduxStore.current?.getState().permissions.status;
    if (JSON.stringify(status) !== JSON.stringify(stored)) dispatch(setMultiplePermissionStatus(status));
  } catch {
    // What was known before stays.
  }
}

async function askSystem(permission: PlatformPermission): Promise<void> {
  await systemPermissions.request(systemNameOf(permission));
  if (permission !== PUSH) return;
  const token = await systemPermissions.getDeviceToken();
  if (token) dispatch(createToken(token));
}

function startNativeStep(permission: PlatformPermission, isForSettings: boolean, next?: () => void): void {
  dispatch(hideOverlay('bottomSheet'));
  setTimeout(() => {
    if (isForSettings) {
      systemPermissions.openSettings().then((instruction) => messageError(instruction || undefined), next);
      return;
    }
    askSystem(permission)
      .catch(() => {})
      .finally(() => {
        void refreshPermissions();
        next?.();
      });
  }, SYSTEM_PROMPT_DELAY);
}

/** A sheet that the user drags shut tells nobody, so the queue goes on when the entry is gone. */
function whenSheetIsGone(content: unknown, callback: () => void): void {
  const store = ReduxStore.current;
  const unsubscribe = store?.subscribe(() => {
    const sheet = store.getState().overlay.bottomSheetV2;
    if (sheet && sheet.content === content) return;
    unsubscribe?.();
    if (!sheet) callback();
  });
}

function showSheet(descriptor: PermissionDescriptor, onGrant: () => void, next: () => void): void {
  const hide = () => dispatch(hideOverlay('bottomSheetV2'));
  const content = (
    <PermissionRequest
      permission={descriptor}
      onGrant={() => {
        hide();
        next();
        onGrant();
      }}
      onDismiss={() => {
        dispatch(permissionStopAsking(descriptor._ID));
        hide();
        next();
      }}
    />
  );
  openSheet({ snapPoints: ['55%'], onClose: next, content });
  whenSheetIsGone(content, next);
}

/**
 * Explains a permission in a sheet of its own, then asks the system for it or leads to the settings.
 * True: the sheet will open; false: there is nothing to ask; null: this platform has no such permission.
 */
export async function permissionRequest(
  descriptor: PermissionDescriptor,
  { handleNextPermissionRequestInQueue: next = () => {} }: RequestOptions = {},
): Promise<boolean | null> {
  const permission = permissionOf(descriptor);
  if (!permission) return null;

  const isUnwanted = ReduxStore.current?.getState().permissions.stopAsking[descriptor._ID];
  const answer = isUnwanted ? NOTHING_TO_ASK : await permissionCheck(permission);
  if (answer === NOTHING_TO_ASK) {
    next();
    return false;
  }
  const show = () => showSheet(descriptor, () => startNativeStep(permission, answer, next), next);
  setTimeout(() => {
    // A sheet that still slides away would take the new one with it.
    const sheet = ReduxStore.current?.getState().overlay.bottomSheetV2;
    const isClosing = sheet && sheet.content && !sheet.triggerOpen;
    if (isClosing) setTimeout(show, 100);
    else show();
  }, SHEET_DELAY);
  return true;
}

export const permissionsCamera = () => systemPermissions.request('camera');
export const permissionsMicrophone = () => systemPermissions.request('microphone');
export const permissionsTlc = () => permissionsCamera().then(permissionsMicrophone);

export const requestCameraRollPermission = () => systemPermissions.request('photos');

export async function checkCameraRollPermission() {
  const status = await systemPermissions.check('photos');
  return isPlatformAndroid() ? status === 'granted' : status;
}

export async function permissionsPhotos(callbacks: {
  callbackSuccess: (statuses: unknown[]) => void;
  callbackError: (failure: unknown) => void;
}): Promise<void> {
  try {
    if (isPlatformAndroid()) await requestCameraRollPermission();
    callbacks.callbackSuccess([await permissionsCamera()]);
  } catch (failure) {
    callbacks.callbackError(failure);
  }
}
