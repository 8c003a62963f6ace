import type { PermissionStatus, SystemPermission, SystemPermissions } from './types';

const browserNames: Partial<Record<SystemPermission, string>> = {
  location: 'geolocation',
  camera: 'camera',
  microphone: 'microphone',
};

const statuses: Record<PermissionState, PermissionStatus> = {
  granted: 'granted',
  prompt: 'denied',
  denied: 'blocked',
};

/** For browsers that do not tell the status of a camera or microphone: they name the devices once one may use them. */
async function isCaptureGranted(permission: SystemPermission): Promise<boolean> {
  const kind = permission === 'camera' ? 'videoinput' : 'audioinput';
  const devices = (await navigator.mediaDevices?.enumerateDevices()) ?? [];
  return devices.some((device) => device.kind === kind && device.label !== '');
}

async function check(permission: SystemPermission): Promise<PermissionStatus> {
  // Notifications reach phones only.
  if (permission === 'notifications') return 'unavailable';
  const name = browserNames[permission];
  // Files and photos come through the browser's own chooser, appointments leave as a calendar file.
  if (!name) return 'granted';
  try {
    const { state } = await navigator.permissions.query({ name: name as PermissionName });
    return statuses[state];
  } catch {
    return (await isCaptureGranted(permission)) ? 'granted' : 'denied';
  }
}

/** Using it once is how a page asks for it. */
async function askByUsing(permission: SystemPermission): Promise<void> {
  if (permission === 'location') {
    // The time limit counts from the patient's answer on: the position itself, which may take long, isn't waited for.
    // With a limit of 0, some browsers don't even ask.
    const limit = { timeout: 1 };
    await new Promise((resolve) => navigator.geolocation.getCurrentPosition(resolve, resolve, limit));
  } else if (permission === 'camera' || permission === 'microphone') {
    const wanted = permission === 'camera' ? { video: true } : { audio: true };
    const stream = await navigator.mediaDevices.getUserMedia(wanted);
    for (const track of stream.getTracks()) track.stop();
  }
}

export const systemPermissions: SystemPermissions = {
  check,
  async request(permission) {
    await askByUsing(permission);
    return check(permission);
  },
  openSettings: async () =>
    'Pour donner cette autorisation, ouvrez les réglages du site dans votre navigateur, à côté de l’adresse de la page.',
  getDeviceToken: async () => null,
  dropDeviceToken: async () => {},
  finishDroppingDeviceToken: async () => {},
};
