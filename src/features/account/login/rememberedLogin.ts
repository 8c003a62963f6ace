import { Platform } from 'react-native';
import { deviceStorage, secureStorage } from '@/platform/storage';
import { getData } from '@/platform/storage/deviceData';

const KEY = 'user';

/** Both as typed: only the request trims them. The password is empty where it isn't kept. */
export interface RememberedLogin {
  username: string;
  password: string;
}

const isLogin = (value: unknown): value is RememberedLogin => {
  const { username, password } = (value ?? {}) as Partial<RememberedLogin>;
  return typeof username === 'string' && typeof password === 'string';
};

async function readSecurely(): Promise<unknown> {
  try {
    return JSON.parse((await secureStorage.getItem(KEY)) ?? 'null');
  } catch {
    return null;
  }
}

/** The next person at a browser may be another one, so it keeps the address alone. */
const kept = (password: string) => (Platform.OS === 'web' ? '' : password);

/** Whether the login will still be there at the next start. Signing in goes on without. */
export async function rememberLogin({ username, password }: RememberedLogin): Promise<boolean> {
  try {
    const isStored = await secureStorage.setItem(KEY, JSON.stringify({ username, password: kept(password) }));
    return isStored !== false;
  } catch {
    return false;
  }
}

/** The login that was last tried on this phone. One that an earlier version left in plain storage moves to the safe place. */
export async function readRememberedLogin(): Promise<RememberedLogin | undefined> {
  const secured = await readSecurely();
  const login = secured ?? (await getData(KEY));
  if (!isLogin(login)) return undefined;
  const password = kept(login.password);
  // The login is also saved anew where an earlier version kept more of the password than this one does.
  const isInPlace = secured && password === login.password;
  if (!isInPlace && (await rememberLogin(login))) await deviceStorage.removeItem(KEY).catch(() => undefined);
  return { username: login.username, password };
}

/** Follows a change of an account. What was remembered of another one stays. */
export async function replaceRememberedLogin(username: string | undefined, login: RememberedLogin) {
  const remembered = await readRememberedLogin();
  if (remembered && remembered.username.trim().toLowerCase() === username?.toLowerCase()) {
    await rememberLogin(login);
  }
}
