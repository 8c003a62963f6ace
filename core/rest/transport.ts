import { EncryptionService } from '../crypto/encryptionService';
import { cipherBody } from '../crypto/cipher';
import type { AnyRecord } from '../types';
import { isChosenFile, RawBody, toJPEGBlob, type ChosenFile, type FileContent, type FilePort } from './files';
import type { FormEntry, RequestOptions } from './requestTable';
import { withDeadline } from './deadline';
import { isPage, pageInstead, unexplained } from './httpError';

/** Keys and flags that a request needs when it travels encrypted, or its answer does. */
export interface EncryptionContext {
  encryption?: boolean;
  keyId?: string | null;
  /** The signed-in user's own key and vector: files travel under these. */
  aesFileEncryptionKey?: string;
  ivFileEncryptionKey?: string;
}

export interface HttpAnswer {
  status: number;
  statusText: string;
  headers: Headers;
  data: string | RawBody;
  /** The parsed text. */
  json?: AnyRecord[string];
}

export interface TransportDefaults extends AnyRecord {
  headers?: Record<string, string>;
  /** The server base, under which the public key is found. */
  apiUrl?: string;
}

type TransportOptions = Partial<RequestOptions> & { scope?: string; signal?: AbortSignal };
type HeaderTable = Record<string, string | null | undefined>;
type FormContent = [name: string, value: string | FileContent];

const JSON_TYPE = 'application/json';
const JPEG_LIMIT = 1920;
/** Files may take their time on a slow network. */
const FILE_TIME = 5 * 60_000;

const isRegistration = (url: string) => url.includes('/registrations');

async function encryptFile(
  files: FilePort,
  file: ChosenFile,
  context: EncryptionContext,
): Promise<FileContent> {
  const isImage = file.type?.includes('image');
  const content = isImage ? await toJPEGBlob(files, file, JPEG_LIMIT) : await files.read(file);
  return EncryptionService.encryptFile(
    context.aesFileEncryptionKey ?? '',
    context.ivFileEncryptionKey ?? '',
    content,
  );
}

const readForm = (
  entries: FormEntry[],
  read: (file: ChosenFile) => Promise<FileContent>,
): Promise<FormContent[]> =>
  Promise.all(entries.map(async ([name, value]) => [name, isChosenFile(value) ? await read(value) : value]));

const toFormData = (files: FilePort, entries: FormContent[]): FormData => {
  const form = new FormData();
  for (const [name, value] of entries) {
    if (typeof value === 'string') form.append(name, value);
    else form.append(name, files.toFormPart(value));
  }
  return form;
};

async function readAnswer(response: Response, wasEncrypted: boolean): Promise<HttpAnswer> {
  const { status, statusText, headers } = response;
  const contentType = headers.get('content-type') ?? '';
  if ((wasEncrypted && headers.get('iv')) || !contentType.includes(JSON_TYPE)) {
    const bytes = new Uint8Array(await response.arrayBuffer());
    return { status, statusText, headers, data: new RawBody(bytes, contentType) };
  }
  const data = await response.text();
  // Servers often announce JSON and send nothing.
  return { status, statusText, headers, data, json: data ? parse(data, response) : undefined };
}

/** A failed parse must not hide the status. */
function parse(text: string, { ok, status }: Response): AnyRecord[string] {
  try {
    return JSON.parse(text);
  } catch (error) {
    if (ok) throw Object.assign(error as Error, { status, isUnexplained: true });
    return undefined;
  }
}

async function readPublicKey(apiUrl: string, signal: AbortSignal): Promise<string> {
  const answer = await fetch(`${apiUrl}/pat-public/crypto/publickey`, { signal });
  const key = await answer.text();
  if (isPage(answer.headers, key)) throw pageInstead(answer);
  if (!answer.ok) throw unexplained(answer);
  return key;
}

/** Builds the transport that every request to a server base goes through: default headers, encryption, answer. */
export function fetchJson(
  defaults: TransportDefaults,
  encryptionService: EncryptionService | undefined,
  files: FilePort,
) {
  const { headers: defaultHeaders, apiUrl = '', ...defaultOptions } = defaults;

  /** Encrypts the headers in place and gives the body to send. */
  const encrypt = async (
    url: string,
    scope: string | undefined,
    headers: HeaderTable,
    body: RequestOptions['body'],
    context: EncryptionContext,
    signal: AbortSignal,
  ): Promise<string | FormContent[] | undefined> => {
    if (!encryptionService) throw new Error('This request needs encryption, which is not set up');
    const key = await encryptionService.getOrMakeAESKey();
    // Whoever signed in while encryption was off has a session whose server doesn't know the key yet.
    if (scope === 'auth' || isRegistration(url) || !context.keyId) {
      const publicKey = await readPublicKey(apiUrl, signal);
      headers['Aes-Key'] = await EncryptionService.encryptAESKeyWithRSA(key, publicKey);
    }
    const iv = await EncryptionService.generateIV();
    for (const name of ['Authorization', 'refresh']) {
      const value = headers[name];
      if (value) headers[name] = await EncryptionService.encrypt64(key, iv, value);
    }
    headers['Key-Id'] = context.keyId;
    headers.Iv = iv;
    if (!body) return undefined;
    if (typeof body === 'string') return cipherBody(await EncryptionService.encrypt64(key, iv, body));
    return readForm(body, (file) => encryptFile(files, file, context));
  };

  return (
    url: string,
    options: TransportOptions = {},
    context: EncryptionContext = {},
  ): Promise<HttpAnswer> => {
    const { scope, headers: ownHeaders, body, signal: callerSignal, ...ownOptions } = options;
    const isEncrypted =
      isRegistration(url) ||
      (!!context.encryption && !!encryptionService && (scope === 'auth' || scope === 'pat'));
    const carriesFiles = Array.isArray(body) || options.responseType === 'blob';

    const send = async (signal: AbortSignal) => {
      const headers: HeaderTable = {
        ...defaultHeaders,
        Accept: JSON_TYPE,
        'Content-Type': JSON_TYPE,
        ...ownHeaders,
      };
      const content = isEncrypted
        ? await encrypt(url, scope, headers, body, context, signal)
        : Array.isArray(body)
          ? await readForm(body, files.read)
          : body;

      const response = await fetch(url, {
        ...defaultOptions,
        ...ownOptions,
        // Medical answers must not stay behind in a browser's cache.
        cache: 'no-store',
        ...(url.startsWith('/') && { credentials: 'include' }),
        headers: Object.entries(headers).filter(
          (entry): entry is [string, string] => typeof entry[1] === 'string',
        ),
        body: Array.isArray(content) ? toFormData(files, content) : content,
        signal,
      });
      return readAnswer(response, isEncrypted);
    };
    return withDeadline(callerSignal, send, carriesFiles ? FILE_TIME : undefined);
  };
}
