import * as crypto from 'node:crypto';
import { createServerCipher } from '../core/crypto/nodeCipher';
import { refuse } from './refusal';
import type { Tokens } from './tokens';

export type HeaderTable = Record<string, string | undefined>;

/** The installation key and the vector of one encrypted request. */
export interface Envelope {
  key: string;
  iv: string;
}

const HEX_KEY = /^[0-9a-f]{64}$/i;
const HEX_IV = /^[0-9a-f]{32}$/i;

/** The server's half of the payload encryption. */
export function createEnvelopes(tokens: Tokens) {
  const cipher = createServerCipher(crypto);

  const keyOf = (headers: HeaderTable): string => {
    const wrapped = headers['aes-key'];
    if (!wrapped) {
      if (!headers['key-id']) refuse(400, 'BAD_REQUEST', 'header "Key-Id" is missing');
      return (
        tokens.openKey(headers['key-id']) ??
        refuse(401, 'BAD_ENCRYPTION_KEY', 'header "Key-Id" names no known key')
      );
    }
    let key = '';
    try {
      key = cipher.unwrapKey(wrapped);
    } catch {
      refuse(400, 'BAD_ENCRYPTION_KEY', 'header "Aes-Key" does not open with the server\'s key');
    }
    if (!HEX_KEY.test(key))
      refuse(400, 'BAD_ENCRYPTION_KEY', 'header "Aes-Key" must hold 64 hexadecimal characters');
    return key;
  };

  return {
    cipher,

    /** Nothing for a request that travels in the clear. */
    open(headers: HeaderTable): Envelope | undefined {
      const { iv } = headers;
      if (iv === undefined) return undefined;
      if (!HEX_IV.test(iv)) refuse(400, 'BAD_REQUEST', 'header "Iv" must hold 32 hexadecimal characters');
      return { key: keyOf(headers), iv };
    },

    readHeader(value: string, name: string, { key, iv }: Envelope): string {
      try {
        return cipher.decryptHeader(value, key, iv);
      } catch {
        return refuse(400, 'BAD_ENCRYPTION_KEY', `header "${name}" cannot be decrypted`);
      }
    },

    readBody(text: string, { key, iv }: Envelope): unknown {
      try {
        return cipher.decryptBody(text, key, iv);
      } catch {
        return refuse(400, 'BAD_ENCRYPTION_KEY', 'the body must be {"cipher": …} and decrypt to JSON');
      }
    },
  };
}

export type Envelopes = ReturnType<typeof createEnvelopes>;
