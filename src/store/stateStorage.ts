import { crashReporter } from '@/platform/crashReporter';
import type { KeyValueStorage } from '@core/types';

/** Between two writes, however often the state changes. */
const PAUSE = 250;
/** Before each further try to read. After the last one the app starts without what was saved, and saves nothing. */
const READ_PAUSES = [100, 400, 1500, 4000];

const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/**
 * Keeps one text on the device: at most a few writes a second, and none of a text that lies there already.
 * What can't be read now may be readable at the next start, with the login in it, so it is never written over.
 */
export function createStateStorage(device: KeyValueStorage): KeyValueStorage & { flush(): Promise<void> } {
  let isReadable = false;
  let newest: { key: string; text: string } | undefined;
  let written: string | null = null;
  let writing = Promise.resolve();
  let nextWrite: Promise<void> | undefined;
  let pauseEnd = 0;

  const write = (): Promise<void> => {
    if (!newest || newest.text === written) return writing;
    const { key, text } = newest;
    written = text;
    writing = device.setItem(key, text).catch((error: unknown) => {
      // The same text is worth another try.
      written = null;
      throw error;
    });
    return writing;
  };
  const writeAfterPause = async () => {
    const rest = pauseEnd - Date.now();
    await (rest > 0 ? wait(rest) : undefined);
    nextWrite = undefined;
    pauseEnd = Date.now() + PAUSE;
    return write();
  };

  return {
    async getItem(key) {
      for (const pause of [0, ...READ_PAUSES]) {
        if (pause) await wait(pause);
        try {
          written = await device.getItem(key);
          isReadable = true;
          return written;
        } catch (error) {
          crashReporter.reportError(error);
        }
      }
      return null;
    },
    async setItem(key, text) {
      if (!isReadable) return;
      newest = { key, text };
      await (nextWrite ??= writeAfterPause());
    },
    async removeItem(key) {
      newest = undefined;
      written = null;
      await device.removeItem(key);
    },
    /** Writes what waits, at once. */
    flush: write,
  };
}
