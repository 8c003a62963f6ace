import type { AnyRecord, CrudAction } from '../types';
import { blankPasswords } from '../utils/passwords';
import * as types from './actionTypes';

/** Which reads of a set run one at a time: their type ends in "/" and the resource. */
export interface DisableConcurrency {
  isGetOneDisableConcurrency?: boolean;
  isGetListDisableConcurrency?: boolean;
}

interface Operation {
  type: string;
  /** Builds the payload from the operation's subject (a query, an id, a record, a list) and its query parameters. */
  payload: (subject: AnyRecord[string], params?: AnyRecord) => AnyRecord;
  /** The options' `params` go into the payload and not onto the action. */
  takesParams?: true;
  /** Lies under the caller's options. */
  defaults?: Partial<CrudAction>;
}

const query = (subject: AnyRecord = {}) => subject;
const record = (subject: AnyRecord) => subject;
const id = (subject: AnyRecord[string], params?: AnyRecord) => ({ id: subject, params });
const data = (subject: AnyRecord, params?: AnyRecord) => ({ data: subject, params });
const identifiedData = (subject: AnyRecord, params?: AnyRecord) => ({
  data: subject,
  id: subject.id,
  params,
});
const itemsAndParams = (items: AnyRecord[], params?: AnyRecord) => ({ items, params });
const itemsAlone = (items: AnyRecord[]) => ({ items });

const upload = { type: types.UPLOAD, payload: data, takesParams: true } as const;
const deletion = { type: types.DELETE, payload: id, takesParams: true } as const;

/** What the operations of an action set ask for. Both generators build their actions from this table. */
export const operations = {
  getList: { type: types.GET_LIST, payload: query },
  getOne: { type: types.GET_ONE, payload: id, takesParams: true },
  getOneWithCompositeKey: { type: types.GET_ONE, payload: (params: AnyRecord) => ({ params }) },
  create: { type: types.CREATE, payload: data, takesParams: true },
  createWithCompositeKey: upload,
  updateOneWithCompositeKey: upload,
  upload,
  updateOne: { type: types.UPDATE, payload: identifiedData, takesParams: true },
  patchOne: { type: types.PATCH, payload: identifiedData, takesParams: true },
  updateMany: { type: types.UPDATE_MANY, payload: itemsAndParams, takesParams: true },
  updateManyPost: { type: types.UPDATE_MANY_POST, payload: itemsAndParams, takesParams: true },
  createMany: { type: types.CREATE_MANY, payload: itemsAlone },
  delete: deletion,
  deleteWithCompositeKey: deletion,
  deleteManyPost: {
    type: types.DELETE_MANY_POST,
    payload: (ids: AnyRecord[string], params?: AnyRecord) => ({ ids, params }),
    takesParams: true,
  },
  download: { type: types.DOWNLOAD, payload: query, defaults: { chunkResource: 'export' } },
  setItem: { type: types.SET_ITEM, payload: (item: AnyRecord | null) => ({ item }) },
  setItems: { type: types.SET_ITEMS, payload: itemsAlone, defaults: { target: 'items' } },
  concatItems: { type: types.CONCAT_ITEMS, payload: itemsAlone, defaults: { target: 'items' } },
  addItem: { type: types.GET_ONE_SUCCESS, payload: record, defaults: { target: 'list' } },
  updateItem: { type: types.UPDATE_SUCCESS, payload: record },
} satisfies Record<string, Operation>;

export type OperationName = keyof typeof operations;
export const operation = (name: OperationName): Operation => operations[name];

export function operationType(name: OperationName, resource: string, flags: DisableConcurrency): string {
  const { type } = operations[name];
  const isAlone =
    (type === types.GET_ONE && flags.isGetOneDisableConcurrency) ||
    (type === types.GET_LIST && flags.isGetListDisableConcurrency);
  return isAlone ? `${type}/${resource}` : type;
}

/**
 * The record of a failed request, put by the request worker and by whoever reports a failure of its own.
 * Slices keep and persist it, so the passwords of the request are not in it.
 */
export const crudFailure = (resource: string, action: CrudAction, error: unknown) => ({
  type: types.CRUD_FAILURE,
  resource,
  payload: { action: blankPasswords(action), timeStampRequest: Date.now() },
  error,
});
