import {
  CREATE,
  CREATE_MANY,
  DELETE,
  DELETE_MANY,
  DELETE_MANY_POST,
  DOWNLOAD,
  GET_LIST,
  GET_MANY,
  GET_MANY_REFERENCE,
  GET_ONE,
  PATCH,
  REVERSE_ADDRESS,
  REVERT,
  SEARCH_ADDRESS,
  SET_ITEM,
  SET_ITEMS,
  UPDATE,
  UPDATE_MANY,
  UPDATE_MANY_POST,
  UPLOAD,
} from '../actions/actionTypes';
import type { AnyRecord, Id } from '../types';
import { isChosenFile, type ChosenFile } from './files';
import { toQueryText } from './query';

/** One part of a multipart form. */
export type FormEntry = [name: string, value: string | ChosenFile];

export interface RequestOptions {
  method: string;
  /** A header set to null is left out, a default one too. */
  headers: Record<string, string | null>;
  body?: string | FormEntry[];
  responseType?: 'blob';
}

interface RequestTarget {
  path: string;
  record: AnyRecord;
  chunkId?: Id | null;
  chunkResource?: string | null;
}

interface RequestForm {
  method: string;
  url: (target: RequestTarget) => string;
  /** The key of the request record that travels as the body. */
  body?: string;
  isForm?: boolean;
  isRaw?: boolean;
  withoutHeaders?: string[];
}

const CONTENT_TYPE = 'Content-Type';
const isGiven = (value: unknown): boolean => value !== undefined && value !== null && value !== '';

/** An id can come from a link: it stays one segment of the path. */
const segment = (id: Id | null | undefined) => (isGiven(id) ? `/${encodeURIComponent(String(id))}` : '');
const chunk = ({ chunkResource }: RequestTarget) => (isGiven(chunkResource) ? `/${chunkResource}` : '');

const chunkUrl = (target: RequestTarget) => `${target.path}${segment(target.chunkId)}${chunk(target)}`;
const withParams = (url: (target: RequestTarget) => string) => (target: RequestTarget) =>
  `${url(target)}?${toQueryText(target.record.params)}`;

const listUrl = (target: RequestTarget) => {
  const { limit, page, ...filters } = target.record;
  return `${chunkUrl(target)}?${toQueryText({ ...filters, limit: limit || 200, page: page || 0 })}`;
};

const oneUrl = (target: RequestTarget) => {
  const url = `${target.path}${segment(target.record.id)}${chunk(target)}`;
  return target.record.params ? `${url}?${toQueryText(target.record.params)}` : url;
};

const referenceUrl = ({ path, record }: RequestTarget) => {
  const { sort, pagination, filter, target, id } = record;
  const start = (pagination.page - 1) * pagination.perPage;
  return `${path}?${toQueryText({
    sort: JSON.stringify([sort.field, sort.order]),
    range: JSON.stringify([start, start + pagination.perPage - 1]),
    filter: JSON.stringify({ ...filter, [target]: id }),
  })}`;
};

const post = (body: string): RequestForm => ({ method: 'POST', url: withParams(chunkUrl), body });

const updateUrl = withParams(
  (target) => `${target.path}${segment(target.record.id)}${segment(target.chunkId)}${chunk(target)}`,
);

const addressSearch: RequestForm = {
  method: 'GET',
  url: ({ path, record }) => `${path}?${toQueryText(record)}`,
  withoutHeaders: [CONTENT_TYPE],
};

/** How each type of action travels. A batch type stands for one request per element, which comes as `element`. */
const forms: Readonly<Record<string, RequestForm>> = {
  [GET_LIST]: { method: 'GET', url: listUrl },
  [GET_ONE]: { method: 'GET', url: oneUrl },
  [GET_MANY]: {
    method: 'GET',
    url: (target) => `${target.path}${chunk(target)}?${toQueryText(target.record)}`,
  },
  [GET_MANY_REFERENCE]: { method: 'GET', url: referenceUrl },
  [UPDATE]: { method: 'PUT', url: updateUrl, body: 'data' },
  [PATCH]: { method: 'PATCH', url: updateUrl, body: 'data' },
  [UPDATE_MANY_POST]: post('items'),
  [CREATE]: post('data'),
  [REVERT]: post('data'),
  [UPLOAD]: { ...post('data'), isForm: true, withoutHeaders: [CONTENT_TYPE] },
  [DOWNLOAD]: { method: 'GET', url: listUrl, isRaw: true, withoutHeaders: [CONTENT_TYPE, 'Accept'] },
  [DELETE]: {
    method: 'DELETE',
    url: withParams((target) => `${target.path}${segment(target.record.id) || '/'}${chunk(target)}`),
  },
  [DELETE_MANY_POST]: post('ids'),
  AUTH: { method: 'POST', url: ({ path }) => path, body: 'data' },
  [SEARCH_ADDRESS]: addressSearch,
  [REVERSE_ADDRESS]: addressSearch,
  [UPDATE_MANY]: {
    method: 'PUT',
    url: withParams(({ path, record }) => `${path}${segment(record.element.id)}`),
    body: 'element',
  },
  [CREATE_MANY]: { method: 'POST', url: withParams(({ path }) => path), body: 'element' },
  [DELETE_MANY]: { method: 'DELETE', url: ({ path, record }) => `${path}${segment(record.element)}` },
};

/** Where a batch type keeps its elements. */
export const batchLists: Readonly<Record<string, string>> = {
  [UPDATE_MANY]: 'items',
  [CREATE_MANY]: 'items',
  [DELETE_MANY]: 'ids',
};

/** Absent values have no form in a multipart body, and records travel as JSON text. */
const toFormEntries = (data: AnyRecord = {}): FormEntry[] =>
  Object.entries(data)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => {
      if (isChosenFile(value)) return [name, value];
      return [name, typeof value === 'object' ? JSON.stringify(value) : String(value)];
    });

/** The `url` is empty for the types that only change the store: nothing is sent. */
export function convertDataRequestToHTTP(
  apiUrl: string,
  type: string,
  resourcePath: string,
  record: AnyRecord,
  chunkId?: Id | null,
  chunkResource?: string | null,
): { url: string; options: RequestOptions } {
  const [baseType = ''] = type.split('/');
  if (baseType === SET_ITEM || baseType === SET_ITEMS)
    return { url: '', options: { method: 'GET', headers: {} } };
  const form = forms[baseType];
  if (!form) throw new Error(`Unsupported fetch action type ${baseType}`);

  const headers: RequestOptions['headers'] = { [CONTENT_TYPE]: 'application/json' };
  for (const name of form.withoutHeaders ?? []) headers[name] = null;
  const options: RequestOptions = { method: form.method, headers };
  if (form.body)
    options.body = form.isForm ? toFormEntries(record[form.body]) : JSON.stringify(record[form.body]);
  if (form.isRaw) options.responseType = 'blob';
  return { url: form.url({ path: `${apiUrl}/${resourcePath}`, record, chunkId, chunkResource }), options };
}
