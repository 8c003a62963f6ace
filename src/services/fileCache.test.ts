import { resolveObjectURL } from 'node:buffer';
import * as crypto from 'node:crypto';
import { Platform } from 'react-native';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { bytesToText, fromHex, textToBytes } from '@core/crypto/bytes';
import { getEnv } from '@/config/getEnv';
import { files } from '@/platform/files';
import { getDecryptedFilePath } from './cachePath';
import { emptyFileCache, loadFile } from './fileCache';

const API = getEnv('URL');
const headers = { Authorization: 'Bearer abc' };
const request = vi.fn<typeof fetch>();

const load = (address: string, more = {}) =>
  loadFile({ address, path: getDecryptedFilePath(address, 'pdf').file, headers, ...more });

const copyOf = async (address: string) => {
  const blob = resolveObjectURL(files.addressOf(getDecryptedFilePath(address, 'pdf').file));
  return blob && bytesToText(new Uint8Array(await blob.arrayBuffer()));
};

beforeEach(() => vi.stubGlobal('fetch', request));
afterEach(async () => {
  await emptyFileCache();
  request.mockReset();
});

it.each([
  ['jpeg', '.png'],
  ['jpg', '.png'],
  ['pdf', '.pdf'],
  ['../../x', '.x'],
])('names the copy of a %s by the address', (type, end) => {
  expect(getDecryptedFilePath('abc', type).file).toBe(`/files-cache/900150983cd24fb0d6963f7d28e17f72${end}`);
});

it('keeps good answers only', async () => {
  request.mockResolvedValueOnce(new Response('login first', { status: 401 }));
  request.mockResolvedValueOnce(new Response('oops', { status: 500 }));
  request.mockResolvedValueOnce(new Response('the file'));
  const address = `${API}/pat/document-contents/1`;
  expect(await load(address)).toBe(false);
  await expect(load(address)).rejects.toThrow('500');
  expect(await copyOf(address)).toBeUndefined();
  expect(await load(address)).toBe(true);
  expect(await load(address)).toBe(true);
  expect(await copyOf(address)).toBe('the file');
  expect(request).toHaveBeenCalledTimes(3);
});

it('keeps no file that Android received in part', async () => {
  const system = Platform.OS;
  Platform.OS = 'android';
  const address = `${API}/pat/document-contents/1`;
  request.mockResolvedValueOnce(new Response('the f', { headers: { 'Content-Length': '8' } }));
  request.mockResolvedValueOnce(new Response('the file', { headers: { 'Content-Length': '8' } }));
  await expect(load(address)).rejects.toThrow('in part');
  expect(await load(address)).toBe(true);
  Platform.OS = system;
});

it.each([
  [`${API}/pat/document-contents/1`, headers],
  [`${API}.elsewhere.example/1`, {}],
  ['https://pictures.example/1', {}],
])('sends to %s the headers %o', async (address, sent) => {
  request.mockResolvedValue(new Response('x'));
  await load(address);
  expect(request.mock.calls[0]?.[1]?.headers).toEqual(sent);
});

it('shares a download, and repeats it for a caller with a login when it was refused without', async () => {
  request.mockImplementation(async (_, options) =>
    'Authorization' in (options?.headers ?? {}) ? new Response('x') : new Response('', { status: 401 }),
  );
  const address = `${API}/pat/document-contents/1`;
  const answers = [
    load(address, { headers: {} }),
    load(address, { headers: {} }),
    load(address),
    load(address),
  ];
  expect(await Promise.all(answers)).toEqual([false, false, true, true]);
  expect(request).toHaveBeenCalledTimes(2);
});

it.each([{ isPadded: true }, { isPadded: false }])(
  'decrypts a file, padded: $isPadded',
  async ({ isPadded }) => {
    const fileKey = { aesKey: '0f'.repeat(16), iv: 'a1'.repeat(16) };
    const encryption = crypto.createCipheriv('aes-128-cbc', fromHex(fileKey.aesKey), fromHex(fileKey.iv));
    encryption.setAutoPadding(isPadded);
    const clear = 'Ordonnance du 12'.repeat(3);
    const encrypted = Buffer.concat([encryption.update(textToBytes(clear)), encryption.final()]);
    request.mockResolvedValue(new Response(encrypted));

    const address = `${API}/pat/document-contents/1`;
    await load(address, { fileKey });
    expect(await copyOf(address)).toBe(clear);
  },
);

it('keeps nothing of a download that outlives the session', async () => {
  const address = `${API}/pat/document-contents/1`;
  let answer: (response: Response) => void = () => {};
  request.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const loading = load(address);
  await vi.waitFor(() => expect(request).toHaveBeenCalled());
  await emptyFileCache();
  answer(new Response('of the patient before'));
  await expect(loading).rejects.toThrow('session');
  expect(await copyOf(address)).toBeUndefined();
});
