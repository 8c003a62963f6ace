import { CREATE, DOWNLOAD, GET_ONE, UPLOAD } from '../actions/actionTypes';
import { EncryptionService } from '../crypto/encryptionService';
import type { AnyRecord } from '../types';
import type { RestResult } from '../workers/types';
import { RawBody } from './files';
import { HttpError, isPage, pageInstead } from './httpError';
import { isEmpty } from './isEmpty';
import type { HttpAnswer } from './transport';

type Body = AnyRecord[string];

const isSuccess = ({ status }: HttpAnswer) => status >= 200 && status < 300;

function refuseFailure(answer: HttpAnswer, body: Body, type?: string) {
  const { status, statusText, headers } = answer;
  const mayBePage = isSuccess(answer) && type === DOWNLOAD;
  if (!mayBePage && isPage(headers, body)) throw pageInstead(answer);
  if (isSuccess(answer)) return;
  throw new HttpError(body?.message ?? statusText, status, body?.code, body?.subCodes ?? [], body);
}

async function decodeBody(
  { headers, data, json }: HttpAnswer,
  key: string | null | undefined,
  record: AnyRecord,
): Promise<Body> {
  const iv = headers.get('iv');
  if (!iv || !key || !(data instanceof RawBody)) return json || data;
  const isJson = data.type.includes('application/json');
  const [bodyKey, bodyIv] = isJson ? [key, iv] : [record.aesFileEncryptionKey, record.ivFileEncryptionKey];
  const body = await EncryptionService.decodeCipher(bodyKey, bodyIv, data.bytes, data.type);
  return body instanceof Uint8Array ? new RawBody(body as RawBody['bytes'], data.type) : body;
}

/** A created list comes back as a list. */
function mergeCreated(sent: Body, body: Body): Body {
  if (Array.isArray(body)) return body;
  // A bare text ("ok") would spread into its letters.
  const fields = typeof body === 'object' ? body : {};
  return Array.isArray(sent) ? (isEmpty(fields) ? sent : fields) : { ...sent, ...fields };
}

/** Turns an answer into the request's result, and keeps the credentials that came with it. */
export async function convertHTTPResponse(
  answer: HttpAnswer,
  type: string,
  resourcePath: string,
  requestRecord: AnyRecord,
  encryptionService?: EncryptionService,
): Promise<RestResult> {
  const { headers } = answer;
  const iv = headers.get('iv');
  const key = iv && (await encryptionService?.getAESKey());
  /** What can't be deciphered must not hide the status of a refusal. */
  const read = <Part>(part: Promise<Part>) =>
    isSuccess(answer) ? part : part.catch((): undefined => undefined);
  const credential = (name: string) => {
    const value = headers.get(name);
    return value && iv && key ? read(EncryptionService.decodeCipher(key, iv, value)) : value;
  };

  const body = await read(decodeBody(answer, key, requestRecord));
  const token = await credential('authorization');
  const refresh = await credential('refresh');
  const keyId = headers.get('key-id');
  // A refused request can carry new credentials too, so they are stored before the status counts.
  for (const [name, value] of Object.entries({ tokenPat: token, refreshPat: refresh, keyId })) {
    if (value) await encryptionService?.storage.setItem(name, value);
  }
  refuseFailure(answer, body, type);

  const data = () => {
    if (type === DOWNLOAD) return answer;
    const fields = typeof body === 'object' ? body : {};
    if (type === CREATE || type === UPLOAD) {
      return token ? { ...fields, token, refresh, keyId } : mergeCreated(requestRecord.data, body);
    }
    if (type === 'AUTH' || (type === GET_ONE && resourcePath === 'pat/users'))
      return { ...fields, token, refresh };
    return body;
  };
  return { data: data(), headers };
}

/** Joins the answers of a batch, in the order of its elements. */
export function concatMultiplesResponses(answers: HttpAnswer[]): RestResult<Body[]> {
  for (const answer of answers) refuseFailure(answer, answer.json ?? answer.data);
  return { data: answers.map(({ json }) => json), headers: answers.at(-1)?.headers };
}
