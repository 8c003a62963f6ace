/** What the app may ask the system for. */
export type SystemPermission =
  'location' | 'camera' | 'microphone' | 'files' | 'calendar' | 'photos' | 'notifications';

export type PermissionStatus =
  | 'granted'
  /** Some of the photos only. */
  | 'limited'
  /** Not granted, and the system's prompt can still ask for it. */
  | 'denied'
  /** Only the settings can still grant it. */
  | 'blocked'
  | 'unavailable';

export interface SystemPermissions {
  check(permission: SystemPermission): Promise<PermissionStatus>;
  /** Shows the system's prompt, where it still can. */
  request(permission: SystemPermission): Promise<PermissionStatus>;
  /** Opens the app's page in the system's settings. Where it cannot, it gives the user's way there as a text. */
  openSettings(): Promise<string | void>;
  /** The address of this device for push notifications, null where it has none. */
  getDeviceToken(): Promise<string | null>;
  /**
   * Ends that address for whoever knows it, and removes the notifications that the device shows.
   * What fails, for want of a network, is done by one of the next calls: the next address waits for it.
   */
  dropDeviceToken(): Promise<void>;
  /** Ends an address that `dropDeviceToken` couldn't end yet; does nothing otherwise. */
  finishDroppingDeviceToken(): Promise<void>;
}
