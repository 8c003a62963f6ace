export type NetworkType = 'wifi' | 'cellular' | 'none' | 'unknown';

export interface DeviceNetwork {
  getType(): Promise<NetworkType>;
  /** False while the device hasn't found out yet. */
  isInternetReachable(): Promise<boolean>;
  /** Tells each change until the returned function is called. */
  subscribe(callback: (type: NetworkType) => void): () => void;
}
