import { isPage } from '@core/rest/httpError';
import { getEnv } from '@/config/getEnv';
import { network } from '@/platform/network';
import { NO_CONNECTION, speedOf } from './connection';

async function download(address: string): Promise<void> {
  const answer = await fetch(address, { cache: 'no-store' });
  // The login page of a hotel's network comes fast, and so does an error.
  if (!answer.ok || isPage(answer.headers)) throw new Error('Something else came');
  const { byteLength } = await answer.arrayBuffer();
  // Android takes an answer for whole whose connection broke in the middle.
  if (byteLength < Number(answer.headers.get('content-length')))
    throw new Error('The file came in part only');
}

/** The connection's speed in megabits a second. */
export async function measureConnection(): Promise<number> {
  try {
    const isReachable = network.isInternetReachable();
    const start = Date.now();
    if (!(await isReachable)) return NO_CONNECTION;
    await download(getEnv('URL_SPEED_TEST'));
    return speedOf(Date.now() - start);
  } catch {
    return NO_CONNECTION;
  }
}
