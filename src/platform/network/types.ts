/** "other" is a connection of a kind that the device doesn't name, as an iPhone's over a VPN. */
export type NetworkType = 'wifi' | 'cellular' | 'other' | 'none';

export interface DeviceNetwork {
  getType(): Promise<NetworkType>;
  /** False while the device hasn't found out yet. */
  isInternetReachable(): Promise<boolean>;
}
