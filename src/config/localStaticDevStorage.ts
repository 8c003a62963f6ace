import { buildSettings } from '@/platform/buildSettings';
import { getData, setData } from '@/platform/storage/deviceData';

const STORAGE_KEY = 'LocalStaticStorage';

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
