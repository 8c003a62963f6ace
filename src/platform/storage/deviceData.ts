import { deviceStorage } from './index';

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
