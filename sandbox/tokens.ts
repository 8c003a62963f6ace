import {
  createCipheriv,
  createDecipheriv,
  createHmac,
  randomBytes,
  randomUUID,
  timingSafeEqual,
} from 'node:crypto';

export interface Claims {
  account: string;
  kind: 'access' | 'refresh';
  /** Names the session, so that a logout can end it. */
  session: string;
  /** Seconds since the epoch. */
  exp: number;
}

const MONTH_IN_SECONDS = 30 * 24 * 3600;
const base64url = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');

/**
 * Sessions and installation keys travel signed or sealed instead of lying in a table,
 * so that a restart of the sandbox with the same secret does not sign everybody out.
 */
export function createTokens(secret: string) {
  const sign = (text: string) => createHmac('sha256', secret).update(text).digest('base64url');
  const sealingKey = createHmac('sha256', secret).update('installation keys').digest();

  const issue = (claims: Omit<Claims, 'exp'>) => {
    const exp = Math.floor(Date.now() / 1000) + MONTH_IN_SECONDS;
    const text = `${base64url({ alg: 'HS256', typ: 'JWT' })}.${base64url({ ...claims, exp, id: randomUUID() })}`;
    return `${text}.${sign(text)}`;
  };

  return {
    openSession(account: string) {
      const session = randomUUID();
      return {
        token: issue({ account, session, kind: 'access' }),
        refresh: issue({ account, session, kind: 'refresh' }),
      };
    },

    read(token: string): Claims | undefined {
      const [head, claims, signature = ''] = token.split('.');
      const expected = Buffer.from(sign(`${head}.${claims}`));
      const given = Buffer.from(signature);
      if (!claims || given.length !== expected.length || !timingSafeEqual(given, expected)) return undefined;
      return JSON.parse(Buffer.from(claims, 'base64url').toString()) as Claims;
    },

    /** The "key-id" of an installation key is the key itself, sealed. */
    sealKey(key: string): string {
      const iv = randomBytes(12);
      const cipher = createCipheriv('aes-256-gcm', sealingKey, iv);
      const sealed = Buffer.concat([cipher.update(key, 'hex'), cipher.final()]);
      return Buffer.concat([iv, cipher.getAuthTag(), sealed]).toString('base64url');
    },

    openKey(keyId: string): string | undefined {
      const bytes = Buffer.from(keyId, 'base64url');
      try {
        const decipher = createDecipheriv('aes-256-gcm', sealingKey, bytes.subarray(0, 12), {
          authTagLength: 16,
        });
        decipher.setAuthTag(bytes.subarray(12, 28));
        return Buffer.concat([decipher.update(bytes.subarray(28)), decipher.final()]).toString('hex');
      } catch {
        return undefined;
      }
    },
  };
}

export type Tokens = ReturnType<typeof createTokens>;
