export type NetworkType = 'wifi' | 'cellular' | 'none' | 'unknown';

export interface DeviceNetwork {
  getType(): Promise<NetworkType>;
  /** Tells each change until the returned function is called. */
  subscribe(callback: (type: NetworkType) => void): () => void;
}
