import { GET_ONE } from '../actions/actionTypes';
import { reverseAddresses, searchAddresses } from '../addresses/addressServer';
import { EncryptionService } from '../crypto/encryptionService';
import type { CryptoService } from '../crypto/mobileCryptoService';
import type { AnyAction, AnyRecord, KeyValueStorage } from '../types';
import type { RestLike, RestRequest, RestResult, RunQuery } from '../workers/types';
import { concatMultiplesResponses, convertHTTPResponse } from './answers';
import type { FilePort } from './files';
import { batchLists, convertDataRequestToHTTP } from './requestTable';
import { fetchJson } from './transport';
import { webFiles } from './webFiles';

export interface RestEndpoints {
  api: string;
  auth: string;
  /** The address server when the platform names none. */
  address: string;
  /** The scope of actions that name none. */
  defaultApiScope: string;
  algolia: { search(query: string, isDemo?: boolean): Promise<RestResult<AnyRecord[]>> };
}

/** The only place where an action becomes an HTTP request, and its answer a result. */
export class Rest implements RestLike {
  readonly runQueryCrud: RunQuery;
  readonly runQueryAuth: RunQuery;

  constructor(
    readonly endpoints: RestEndpoints,
    httpOptions: AnyRecord = {},
    storage?: KeyValueStorage,
    cryptoService?: CryptoService,
    private readonly files: FilePort = webFiles,
  ) {
    const encryptionService = storage && new EncryptionService(storage, cryptoService);
    const { agent: _agent, ...apiOptions } = httpOptions;
    this.runQueryCrud = this.runQuery(endpoints.api, apiOptions, encryptionService);
    this.runQueryAuth = this.runQuery(endpoints.auth, {}, encryptionService);
  }

  /** Builds the request function of one server base. */
  runQuery = (
    apiUrl: string,
    httpOptions: AnyRecord = {},
    encryptionService?: EncryptionService,
  ): RunQuery => {
    const send = fetchJson({ ...httpOptions, apiUrl }, encryptionService, this.files);

    const run: RunQuery = async (
      type,
      resourcePath,
      requestRecord = {},
      chunkId,
      chunkResource,
      signal,
      version,
      scope,
    ) => {
      const { token, refresh, encryption, publicKey: _publicKey, ...rest } = requestRecord;
      const { aesFileEncryptionKey, ivFileEncryptionKey, ...record } = rest;
      const usesKeyId = encryption && (scope === 'auth' || scope === 'pat');
      const keyId = usesKeyId ? await encryptionService?.storage.getItem('keyId') : undefined;
      const headers = {
        'Content-Type': 'application/json',
        ...(token && { Authorization: `Bearer ${token}` }),
        ...(refresh && { refresh }),
        ...(version && { 'X-API-VERSION': version }),
      };
      const convert = (content: AnyRecord) =>
        convertDataRequestToHTTP(apiUrl, type, resourcePath, content, chunkId, chunkResource);

      const batchList = batchLists[type];
      if (batchList) {
        const elements: unknown[] = record[batchList] ?? [];
        const answers = elements.map((element) => {
          const { url, options } = convert({ ...record, element });
          return send(url, { ...options, headers, signal });
        });
        return concatMultiplesResponses(await Promise.all(answers));
      }

      const { url, options } = convert(record);
      if (!url) return { data: {} };
      const answer = await send(
        url,
        { ...options, headers: { ...headers, ...options.headers }, signal, scope },
        { encryption, keyId, aesFileEncryptionKey, ivFileEncryptionKey },
      );
      return convertHTTPResponse(answer, type, resourcePath, requestRecord, encryptionService);
    };

    return async (...request) => {
      try {
        return await run(...request);
      } catch (error) {
        if (request[5]?.aborted) return undefined;
        throw error;
      }
    };
  };

  crudActions = ({
    type,
    scope,
    chunkUrlResource,
    payload,
    chunkId,
    chunkResource,
    signal,
    version,
  }: RestRequest) => {
    const usedScope = scope ?? this.endpoints.defaultApiScope;
    const path = `${usedScope}/${chunkUrlResource}`;
    return this.runQueryCrud(type, path, payload, chunkId, chunkResource, signal, version, usedScope);
  };

  authActions = async ({ type, payload = {} }: AnyAction): Promise<AnyRecord> => {
    const { token, refresh } = payload;
    const result = await this.runQueryAuth('AUTH', type.toLowerCase(), { data: payload, token, refresh });
    return result?.data;
  };

  getCurrentUserAction = async ({ resource, payload }: AnyAction): Promise<AnyRecord> => {
    const result = await this.runQueryCrud(GET_ONE, `${this.endpoints.defaultApiScope}/${resource}`, payload);
    return result?.data;
  };

  /** Address servers are outside ones: what names the device and the app stays away from a patient's address. */
  addressActions = (serverBase = this.endpoints.address, action: RestRequest) =>
    searchAddresses(this.runQuery(serverBase), this.runQueryCrud, action);

  reverseAddressActions = (serverBase = this.endpoints.address, action: RestRequest) =>
    reverseAddresses(this.runQuery(serverBase), action);

  algoliaSearchActions = (query: string, options: AnyRecord = {}) =>
    this.endpoints.algolia.search(query, options.isDemo);
}
