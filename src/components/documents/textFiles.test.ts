/*
 * Decodes one word from two encodings; a lone 0xe9 is invalid UTF-8, which forces the fallback.
 */
import { expect, it } from 'vitest';
import { decodeText } from './textFiles';

it.each([
  ['UTF-8', [0xc3, 0xa9, 0x74, 0xc3, 0xa9]],
  ['one byte a character', [0xe9, 0x74, 0xe9]],
])('reads accents in %s', (_encoding, bytes) => {
  expect(decodeText(new Uint8Array(bytes))).toBe('été');
});
