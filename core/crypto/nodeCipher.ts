import type * as NodeCrypto from 'node:crypto';
import { bytesToText, fromBase64, fromHex, textToBytes, toBase64, toHex, type Bytes } from './bytes';
import { IV_BYTES, KEY_BYTES, type EncryptionModule } from './cipher';

interface CipherStream {
  update(data: Uint8Array): Uint8Array;
  final(): Uint8Array;
}

/** What Node's crypto module and the phones' native library have in common. */
export interface NodeCryptoLike {
  randomBytes(size: number): Uint8Array;
  createCipheriv(algorithm: string, key: Uint8Array, iv: Uint8Array): CipherStream;
  createDecipheriv(algorithm: string, key: Uint8Array, iv: Uint8Array): CipherStream;
  publicEncrypt(key: { key: string; padding: number }, data: Uint8Array): Uint8Array;
}

const RSA_PKCS1_PADDING = 1;
const RSA_NO_PADDING = 3;

const run = (stream: CipherStream, data: Uint8Array): Bytes => {
  const most = stream.update(data);
  const rest = stream.final();
  const whole = new Uint8Array(most.length + rest.length);
  whole.set(most);
  whole.set(rest, most.length);
  return whole;
};

const aes = (crypto: NodeCryptoLike) => {
  const open =
    (direction: 'createCipheriv' | 'createDecipheriv') => (data: Uint8Array, key: string, iv: string) => {
      const keyBytes = fromHex(key);
      return run(crypto[direction](`aes-${keyBytes.length * 8}-cbc`, keyBytes, fromHex(iv)), data);
    };
  return { encrypt: open('createCipheriv'), decrypt: open('createDecipheriv') };
};

export const createNodeCipher = (crypto: NodeCryptoLike): EncryptionModule => {
  const { encrypt, decrypt } = aes(crypto);
  return {
    generateKey: async () => toHex(crypto.randomBytes(KEY_BYTES)),
    generateIv: async () => toHex(crypto.randomBytes(IV_BYTES)),
    encrypt: async (data, key, iv) => encrypt(data, key, iv),
    decrypt: async (data, key, iv) => decrypt(data, key, iv),
    encryptWithPublicKey: async (data, publicKeyPem) =>
      new Uint8Array(crypto.publicEncrypt({ key: publicKeyPem, padding: RSA_PKCS1_PADDING }, data)),
  };
};

/** The platform's half of the protocol, for a server that runs under Node. */
export const createServerCipher = (crypto: typeof NodeCrypto) => {
  const pair = crypto.generateKeyPairSync('rsa', { modulusLength: 2048 });
  const { encrypt, decrypt } = aes(crypto);

  return {
    /** What "/pat-public/crypto/publickey" answers: the PEM document in base64. */
    publicKeyText: toBase64(textToBytes(pair.publicKey.export({ type: 'spki', format: 'pem' }) as string)),

    /** The installation key that an "Aes-Key" header carries. */
    unwrapKey: (aesKeyHeader: string): string => {
      // Node refuses to remove this old padding itself, so it is removed here: 0, 2, random bytes, 0, data.
      const padded = crypto.privateDecrypt(
        { key: pair.privateKey, padding: RSA_NO_PADDING },
        fromBase64(aesKeyHeader),
      );
      const end = padded.indexOf(0, 2);
      if (padded[0] !== 0 || padded[1] !== 2 || end < 10)
        throw new Error('The key was wrapped for another server');
      return bytesToText(padded.subarray(end + 1));
    },

    /** Reads a request body: the JSON text {"cipher": …}. */
    decryptBody: (body: string, key: string, iv: string): unknown => {
      const { cipher } = JSON.parse(body) as { cipher: string };
      return JSON.parse(bytesToText(decrypt(fromBase64(cipher), key, iv)));
    },
    /** Writes an answer body: bare ciphertext, announced as JSON and accompanied by the "iv" header. */
    encryptBody: (value: unknown, key: string, iv: string): Bytes =>
      encrypt(textToBytes(JSON.stringify(value)), key, iv),

    decryptHeader: (value: string, key: string, iv: string): string =>
      bytesToText(decrypt(fromBase64(value), key, iv)),
    encryptHeader: (value: string, key: string, iv: string): string =>
      toBase64(encrypt(textToBytes(value), key, iv)),

    /** Files travel under the user's own file key and vector, not under the installation's. */
    decryptFile: decrypt,
    encryptFile: encrypt,

    generateKey: (): string => toHex(crypto.randomBytes(KEY_BYTES)),
    generateIv: (): string => toHex(crypto.randomBytes(IV_BYTES)),
  };
};
