import type { DeviceNetwork, NetworkType } from './types';

const connection = () =>
  (navigator as Navigator & { connection?: { type?: string; effectiveType?: string } }).connection;

/** Few browsers name the kind of network; a computer's line is as good as a wifi. */
function typeOf(): NetworkType {
  if (!navigator.onLine) return 'none';
  if (connection()?.type !== 'cellular') return 'wifi';
  // Measured: "2g", or "slow-2g".
  return connection()?.effectiveType?.endsWith('2g') ? '2g' : 'cellular';
}

export const network: DeviceNetwork = {
  getType: async () => typeOf(),
  isInternetReachable: async () => navigator.onLine,
};
