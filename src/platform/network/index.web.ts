import type { DeviceNetwork, NetworkType } from './types';

const connection = () => (navigator as Navigator & { connection?: { type?: string } }).connection;

/** Few browsers name the kind of network; a computer's line is as good as a wifi. */
function typeOf(): NetworkType {
  if (!navigator.onLine) return 'none';
  return connection()?.type === 'cellular' ? 'cellular' : 'wifi';
}

export const network: DeviceNetwork = {
  getType: async () => typeOf(),
  isInternetReachable: async () => navigator.onLine,
};
