import { crashReporter } from '@/platform/crashReporter';
import type { KeyValueStorage } from '@core/types';
import type { SharedStorage } from '@/platform/storage/types';

/** Between two writes, however often the state changes. */
const PAUSE = 250;
/** Before each further try to read. After the last one the app starts without what was saved, and saves nothing. */
const READ_PAUSES = [100, 400, 1500, 4000];

const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/** The login that a saved state holds, and how far its registration has come. */
function loginIn(text: string | null): string | undefined {
  try {
    const { token, registerStep } = JSON.parse(JSON.parse(text ?? '{}').users ?? '{}').item ?? {};
    return token && `${token} ${registerStep}`;
  } catch {
    return undefined;
  }
}

/**
 * Keeps one text on the device: at most a few writes a second, and none of a text that lies there already.
 * What can't be read now may be readable at the next start, with the login in it, so it is never written over.
 * Nor is what another tab of the browser saves when it signs in or out: `onOtherLogin` hears of it instead.
 */
export function createStateStorage(
  device: SharedStorage,
  onOtherLogin: () => void = () => {},
): KeyValueStorage & { flush(): Promise<void>; followOthers(): Promise<void> } {
  let mayWrite = false;
  let newest: { key: string; text: string } | undefined;
  let written: string | null = null;
  /** The state that this app last knew on the device, and under which name. */
  let known: { key: string; text: string | null } | undefined;
  let writing = Promise.resolve();
  let nextWrite: Promise<void> | undefined;
  let pauseEnd = 0;

  const followOthers = async (): Promise<void> => {
    if (!mayWrite || !known || !device.isChangedByOthers?.(known.key)) return;
    const { key, text } = known;
    const saved = await device.getItem(key);
    known = { key, text: saved };
    if (!mayWrite || loginIn(saved) === loginIn(text)) return;
    mayWrite = false;
    onOtherLogin();
  };

  const save = async (state: { key: string; text: string }): Promise<void> => {
    while ((await device.setItem(state.key, state.text)) === false) {
      await followOthers();
      // A newer state has a write of its own, which this one must not undo.
      if (!mayWrite || newest !== state) return;
    }
    known = state;
  };

  const write = async (): Promise<void> => {
    if (newest && device.isChangedByOthers?.(newest.key)) await followOthers();
    if (!mayWrite || !newest || newest.text === written) return writing;
    written = newest.text;
    writing = save(newest).catch((error: unknown) => {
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
          known = { key, text: written };
          mayWrite = true;
          return written;
        } catch (error) {
          crashReporter.reportError(error);
        }
      }
      return null;
    },
    async setItem(key, text) {
      if (!mayWrite) return;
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
    followOthers,
  };
}
