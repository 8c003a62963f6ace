/** What the servers and crash reports learn of the installation. */
export interface DeviceInformation {
  /** Tells this device from others; it names nobody. */
  id: string;
  model: string;
  osVersion: string;
  /** The version of the running scripts, as the build's configuration names it. */
  appVersion: string;
}
