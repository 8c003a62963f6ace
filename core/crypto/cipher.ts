import type { Bytes } from './bytes';

/**
 * The platform's cipher. Every side speaks one format: AES in CBC mode with PKCS#7 padding,
 * keys of 64 and initialisation vectors of 32 hexadecimal characters.
 * (A user's file key may be shorter: its length chooses the AES key size.)
 */
export interface EncryptionModule {
  generateKey(): Promise<string>;
  generateIv(): Promise<string>;
  encrypt(data: Uint8Array, key: string, iv: string): Promise<Bytes>;
  decrypt(data: Uint8Array, key: string, iv: string): Promise<Bytes>;
  /** RSAES-PKCS1-v1_5 under a PEM public key. */
  encryptWithPublicKey(data: Uint8Array, publicKeyPem: string): Promise<Bytes>;
}

export const KEY_BYTES = 32;
export const IV_BYTES = 16;

/** The body of an encrypted request. Base64 needs no escaping, so the text is joined, not serialised. */
export const cipherBody = (cipher: string): string => `{"cipher":"${cipher}"}`;
