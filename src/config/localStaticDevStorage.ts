import { buildSettings } from '@/platform/buildSettings';
import { deviceStorage } from '@/platform/storage';

const STORAGE_KEY = 'LocalStaticStorage';

/** True once the value is written; a failed write gives no value and is no error. */
export async function setData(key: string, value: unknown): Promise<true | undefined> {
  try {
    await deviceStorage.setItem(key, JSON.stringify(value));
    return true;
  } catch {
    return undefined;
  }
}

/** The parsed value, or none when nothing readable is stored. */
export async function getData<Value = unknown>(key: string): Promise<Value | undefined> {
  try {
    return JSON.parse((await deviceStorage.getItem(key)) ?? '') as Value;
  } catch {
    return undefined;
  }
}

interface RunTimeChoice {
  /** The name of the server environment. */
  ENV?: string;
  /** The kind of app. */
  APP?: string;
}

let choice: RunTimeChoice = {
  ENV: buildSettings.ENV_TYPE?.toLowerCase(),
  APP: buildSettings.ENV_APP?.toLowerCase(),
};

/** The environment that a developer chose in the running app. It survives restarts; release builds ignore it. */
export const LocalStaticDevStorage = {
  async init(_caller: string, callback?: (choice: RunTimeChoice) => void): Promise<void> {
    const stored = await getData<RunTimeChoice>(STORAGE_KEY);
    if (stored && typeof stored === 'object') choice = stored;
    callback?.(choice);
  },
  get: (field: keyof RunTimeChoice) => choice[field],
  set(field: keyof RunTimeChoice, value: string): void {
    choice = { ...choice, [field]: value };
    void setData(STORAGE_KEY, choice);
  },
};
