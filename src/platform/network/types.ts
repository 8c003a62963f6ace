/** "other" is a connection of a kind that the device doesn't name, as over a VPN; "2g" is too slow for a call. */
export type NetworkType = 'wifi' | 'cellular' | '2g' | 'other' | 'none';

export interface DeviceNetwork {
  getType(): Promise<NetworkType>;
  /** False while the device hasn't found out yet. */
  isInternetReachable(): Promise<boolean>;
}
