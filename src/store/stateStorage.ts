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
): KeyValueStorage & { flush(): Promise<void> } {
  let mayWrite = false;
  let newest: { key: string; text: string } | undefined;
  let written: string | null = null;
  /** The state that this app last knew on the device, and under which name. */
  let known: { key: string; text: string | null } | undefined;
  /** Logins that this app has ended: another tab that hadn't heard of it may save them once more. */
  const ended = new Set<string>();
  let last: Promise<unknown> = Promise.resolve();
  let nextWrite: Promise<void> | undefined;
  let pauseEnd = 0;

  /** One after the other: a write beside a look at the other tabs would undo what they have just saved. */
  const inTurn = (work: () => Promise<void>): Promise<void> => {
    const turn = last.then(work);
    last = turn.catch(() => undefined);
    return turn;
  };

  const lookAtOthers = async (): Promise<void> => {
    if (!mayWrite || !known || !device.isChangedByOthers?.(known.key)) return;
    const { key, text } = known;
    const saved = await device.getItem(key);
    const login = loginIn(saved);
    // What this app has saved is gone, and is written again.
    if (login && ended.has(login)) written = null;
    else if (login === loginIn(text)) known = { key, text: saved };
    else {
      mayWrite = false;
      onOtherLogin();
    }
  };

  const save = async (): Promise<void> => {
    let state;
    do {
      await lookAtOthers();
      if (!mayWrite || !newest || newest.text === written) return;
      state = newest;
    } while ((await device.setItem(state.key, state.text)) === false);
    const [before, now] = [loginIn(known?.text ?? null), loginIn(state.text)];
    if (before && before !== now) ended.add(before);
    if (now) ended.delete(now);
    known = state;
    written = state.text;
  };
  const write = () => inTurn(save);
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
    /** Writes what waits, at once, unless another tab has signed in or out. */
    flush: write,
  };
}
