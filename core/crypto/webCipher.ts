import { fromBase64, fromHex, toHex, type Bytes } from './bytes';
import { IV_BYTES, KEY_BYTES, type EncryptionModule } from './cipher';

const randomBytes = (size: number): Bytes => crypto.getRandomValues(new Uint8Array(size));

const aes =
  (operation: 'encrypt' | 'decrypt') =>
  async (data: Uint8Array, key: string, iv: string): Promise<Bytes> => {
    const cryptoKey = await crypto.subtle.importKey('raw', fromHex(key), 'AES-CBC', false, [operation]);
    const algorithm = { name: 'AES-CBC', iv: fromHex(iv) };
    return new Uint8Array(await crypto.subtle[operation](algorithm, cryptoKey, data as Bytes));
  };

const toNumber = (bytes: Uint8Array): bigint => BigInt(`0x${toHex(bytes)}`);

const powerModulo = (base: bigint, exponent: bigint, modulus: bigint): bigint => {
  let result = 1n;
  for (let factor = base, rest = exponent; rest > 0n; rest >>= 1n) {
    if (rest & 1n) result = (result * factor) % modulus;
    factor = (factor * factor) % modulus;
  }
  return result;
};

const fromBase64Url = (text = ''): Bytes => fromBase64(text.replace(/-/g, '+').replace(/_/g, '/'));

/** Browsers read RSA keys but don't offer this padding: 0, 2, random bytes without a zero, 0, data. */
const encryptWithPublicKey = async (data: Uint8Array, publicKeyPem: string): Promise<Bytes> => {
  const document = fromBase64(publicKeyPem.replace(/-----[^-]+-----|\s/g, ''));
  const key = await crypto.subtle.importKey('spki', document, { name: 'RSA-OAEP', hash: 'SHA-256' }, true, [
    'encrypt',
  ]);
  const { n, e } = await crypto.subtle.exportKey('jwk', key);
  const modulus = fromBase64Url(n);
  const dataStart = modulus.length - data.length;
  if (dataStart < 11) throw new Error('The data is too long for the public key');

  const padded = randomBytes(modulus.length).map((byte) => byte || 1);
  padded.set([0, 2]);
  padded[dataStart - 1] = 0;
  padded.set(data, dataStart);
  const encrypted = powerModulo(toNumber(padded), toNumber(fromBase64Url(e)), toNumber(modulus));
  return fromHex(encrypted.toString(16).padStart(modulus.length * 2, '0'));
};

export const createWebCipher = (): EncryptionModule => ({
  generateKey: async () => toHex(randomBytes(KEY_BYTES)),
  generateIv: async () => toHex(randomBytes(IV_BYTES)),
  encrypt: aes('encrypt'),
  decrypt: aes('decrypt'),
  encryptWithPublicKey,
});
