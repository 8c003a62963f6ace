import * as crypto from 'node:crypto';
import { afterEach, expect, it, vi } from 'vitest';
import { bytesToText, fromBase64, textToBytes, toBase64 } from './bytes';
import { createNodeCipher, createServerCipher } from './nodeCipher';
import { createWebCipher } from './webCipher';

const server = createServerCipher(crypto);
const ciphers = { phone: createNodeCipher(crypto), browser: createWebCipher() };

afterEach(() => vi.unstubAllGlobals());

it.each(Object.entries(ciphers))('the %s and the server read each other', async (_name, cipher) => {
  const key = await cipher.generateKey();
  const iv = await cipher.generateIv();
  const publicKey = bytesToText(fromBase64(server.publicKeyText));
  const wrapped = await cipher.encryptWithPublicKey(textToBytes(key), publicKey);
  expect(server.unwrapKey(toBase64(wrapped))).toBe(key);

  const sent = toBase64(await cipher.encrypt(textToBytes('{"name":"Zoë 💊"}'), key, iv));
  expect(server.decryptBody(JSON.stringify({ cipher: sent }), key, iv)).toEqual({ name: 'Zoë 💊' });
  expect(bytesToText(await cipher.decrypt(server.encryptBody('reçu', key, iv), key, iv))).toBe('"reçu"');
  await expect(cipher.decrypt(textToBytes('no ciphertext'), key, iv)).rejects.toThrow();
  // A user's file key can be half as long.
  const file = await cipher.encrypt(textToBytes('file'), key.slice(32), iv);
  expect(bytesToText(server.decryptFile(file, key.slice(32), iv))).toBe('file');
});

it('writes large base64 texts where the platform has no codec for bytes', () => {
  const bytes = new Uint8Array(100_001).map((_byte, index) => index * 7);
  const expected = toBase64(bytes);
  vi.stubGlobal('Buffer', undefined);
  expect(toBase64(bytes)).toBe(expected);
  expect(toBase64(fromBase64(expected))).toBe(expected);
});
