import type { DeviceNetwork, NetworkType } from './types';

type Connection = EventTarget & { type?: string };

const connection = () => (navigator as Navigator & { connection?: Connection }).connection;

/** Few browsers name the kind of network; a computer's line is as good as a wifi. */
function typeOf(): NetworkType {
  if (!navigator.onLine) return 'none';
  return connection()?.type === 'cellular' ? 'cellular' : 'wifi';
}

export const network: DeviceNetwork = {
  getType: async () => typeOf(),
  isInternetReachable: async () => navigator.onLine,
  subscribe(callback) {
    const end = new AbortController();
    const tell = () => callback(typeOf());
    const { signal } = end;
    window.addEventListener('online', tell, { signal });
    window.addEventListener('offline', tell, { signal });
    connection()?.addEventListener('change', tell, { signal });
    return () => end.abort();
  },
};
