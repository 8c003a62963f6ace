import { bytesToText, fromBase64, textToBytes, toBase64, type Bytes } from './bytes';
import type { EncryptionModule } from './cipher';

/** The cipher operations of the protocol. A failed call gives `undefined`, a failed decryption the empty text. */
export interface CryptoService {
  /** Wraps the text of a key under a public key, itself given as the base64 text of a PEM document. */
  encryptAESKeyWithRSA(key: string, publicKeyText: string): Promise<string | undefined>;
  generateIV(): Promise<string | undefined>;
  generateAESKey(): Promise<string | undefined>;
  encrypt(key: string, iv: string, data: string | Bytes): Promise<Bytes | undefined>;
  /** Texts are base64 ciphertext. JSON comes back as text, everything else as bytes. */
  decrypt(key: string, iv: string, data: string | Bytes, contentType: string): Promise<string | Bytes>;
}

/** The crypto service of the app, over the cipher of the platform it runs on. */
export class MobileCryptoService implements CryptoService {
  constructor(private readonly module?: EncryptionModule) {}

  encryptAESKeyWithRSA = async (key: string, publicKeyText: string) => {
    const wrapped = await this.module?.encryptWithPublicKey(
      textToBytes(key),
      bytesToText(fromBase64(publicKeyText)),
    );
    return wrapped && toBase64(wrapped);
  };

  generateIV = async () => this.module?.generateIv();

  generateAESKey = async () => this.module?.generateKey();

  encrypt = async (key: string, iv: string, data: string | Bytes) => {
    try {
      return await this.module?.encrypt(typeof data === 'string' ? textToBytes(data) : data, key, iv);
    } catch {
      return undefined;
    }
  };

  decrypt = async (key: string, iv: string, data: string | Bytes, contentType: string) => {
    try {
      const bytes = await this.module?.decrypt(typeof data === 'string' ? fromBase64(data) : data, key, iv);
      if (!bytes) return '';
      return contentType.includes('application/json') ? bytesToText(bytes) : bytes;
    } catch {
      return '';
    }
  };
}
