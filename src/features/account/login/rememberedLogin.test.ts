import { Platform } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
import { deviceStorage, secureStorage } from '@/platform/storage';
import { readRememberedLogin, rememberLogin, replaceRememberedLogin } from './rememberedLogin';

const login = { username: 'Anna@Example.fr', password: 'Secret123 ' };
const record = JSON.stringify(login);

beforeEach(async () => {
  Platform.OS = 'ios';
  await secureStorage.removeItem('user');
  await deviceStorage.removeItem('user');
});

it('moves a login out of plain storage', async () => {
  await deviceStorage.setItem('user', record);
  expect(await readRememberedLogin()).toEqual(login);
  expect(await deviceStorage.getItem('user')).toBeNull();
  expect(await readRememberedLogin()).toEqual(login);
});

it('keeps the address alone in a browser, also where the password was kept before', async () => {
  await secureStorage.setItem('user', record);
  Platform.OS = 'web';
  const address = { ...login, password: '' };
  expect(await readRememberedLogin()).toEqual(address);
  expect(JSON.parse((await secureStorage.getItem('user')) ?? '')).toEqual(address);
  await rememberLogin(login);
  expect(await secureStorage.getItem('user')).not.toContain('Secret');
});

it('follows a changed password, of the same account alone', async () => {
  await rememberLogin(login);
  const changed = { username: 'anna@example.fr', password: 'New1' };
  await replaceRememberedLogin('leo@example.fr', { ...changed, username: 'leo@example.fr' });
  expect(await readRememberedLogin()).toEqual(login);
  await replaceRememberedLogin('anna@example.fr', changed);
  expect(await readRememberedLogin()).toEqual(changed);
});

it.each([
  ['refuses it', () => Promise.reject(new Error('Locked'))],
  ['has no room for it', () => Promise.resolve(false)],
])('keeps the plain record while the safe place %s', async (_, answer) => {
  await deviceStorage.setItem('user', record);
  vi.spyOn(secureStorage, 'setItem').mockImplementationOnce(answer);
  expect(await readRememberedLogin()).toEqual(login);
  expect(await deviceStorage.getItem('user')).toBe(record);
});

it.each(['{"username":', 'null', '"text"', '{"username":"a@b.fr"}'])(
  'reads no login in %s',
  async (stored) => {
    await secureStorage.setItem('user', stored);
    expect(await readRememberedLogin()).toBeUndefined();
    await rememberLogin(login);
    expect(await readRememberedLogin()).toEqual(login);
  },
);
