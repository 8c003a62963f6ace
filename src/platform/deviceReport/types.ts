// Only the gallery uses this file.
/** What a tester's report can say of the device. Null is what it doesn't tell. */
export interface DeviceReport {
  model: string | null;
  systemVersion: string | null;
  androidId: string | null;
  apiLevel: number | null;
  baseOs: string | null;
  /** From 0 to 1. */
  batteryLevel: number;
  fontScale: number;
  /** In bytes. */
  freeDiskStorage: number | null;
  firstInstallTime: Date | null;
  diskStorage: number | null;
  deviceId: string | null;
}
