import type { Buffer } from 'node:buffer';

/** Bytes of their own buffer: what Web Crypto, files and requests take without a copy. */
export type Bytes = Uint8Array<ArrayBuffer>;

interface Base64Bytes {
  toBase64?: () => string;
}
interface Base64BytesConstructor {
  fromBase64?: (text: string) => Bytes;
}
type NodeBuffer = typeof Buffer;

/** Node has it, and phones get a native one from their cipher library. */
const nativeBuffer = (): NodeBuffer | undefined => (globalThis as { Buffer?: NodeBuffer }).Buffer;

const asBytes = (view: Uint8Array): Bytes =>
  new Uint8Array(view.buffer as ArrayBuffer, view.byteOffset, view.byteLength);

/** More arguments than this overflow the stack of some engines. */
const CHARACTERS_PER_CALL = 8192;

export const toBase64 = (bytes: Uint8Array): string => {
  const buffer = nativeBuffer();
  if (buffer)
    return buffer.from(bytes.buffer as ArrayBuffer, bytes.byteOffset, bytes.byteLength).toString('base64');
  const native = (bytes as Base64Bytes).toBase64;
  if (native) return native.call(bytes);
  let characters = '';
  for (let start = 0; start < bytes.length; start += CHARACTERS_PER_CALL) {
    characters += String.fromCharCode(...bytes.subarray(start, start + CHARACTERS_PER_CALL));
  }
  return btoa(characters);
};

export const fromBase64 = (text: string): Bytes => {
  const buffer = nativeBuffer();
  if (buffer) return asBytes(buffer.from(text, 'base64'));
  const native = (Uint8Array as Base64BytesConstructor).fromBase64;
  if (native) return native.call(Uint8Array, text);
  return Uint8Array.from(atob(text), (character) => character.charCodeAt(0));
};

export const toHex = (bytes: Uint8Array): string =>
  Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');

export const fromHex = (text: string): Bytes => {
  if (!/^([0-9a-f]{2})*$/i.test(text)) throw new Error('Not a hexadecimal text');
  return Uint8Array.from(text.match(/../g) ?? [], (pair) => parseInt(pair, 16));
};

export const textToBytes = (text: string): Bytes => new TextEncoder().encode(text);

export const bytesToText = (bytes: Uint8Array): string => new TextDecoder().decode(bytes);
