import type { AnyAction, AnyRecord, CrudAction, Id, RequestFailure } from '../types';
import { DELETE_SUCCESS, FILTER_ITEMS, RESET, RESET_CRUD_ERROR } from './actionTypes';
import {
  crudFailure,
  operation,
  operationType,
  type DisableConcurrency,
  type OperationName,
} from './operations';

/** Lies over every field of the action but `resource`, `payload` and `getId`. */
export type ActionOptions = Partial<CrudAction> & {
  /** Query parameters of the request. */
  params?: AnyRecord;
};
export type GetId = CrudAction['getId'];
type Operation<Subject> = (subject: Subject, options?: ActionOptions, getId?: GetId) => CrudAction;
type QueryOperation = (query?: AnyRecord, options?: ActionOptions, getId?: GetId) => CrudAction;

/** The action creators of one resource. Each builds one action and does nothing else. */
export interface CrudActionSet {
  getList: QueryOperation;
  getOne: Operation<Id | null | undefined>;
  /** Reads a record that several fields name, given as query parameters. */
  getOneWithCompositeKey: Operation<AnyRecord>;
  /** A request without a body takes `undefined`. */
  create: Operation<AnyRecord | undefined>;
  createWithCompositeKey: Operation<AnyRecord>;
  updateOneWithCompositeKey: Operation<AnyRecord>;
  /** Sends the fields as a multipart form, files included. */
  upload: Operation<AnyRecord>;
  updateOne: Operation<AnyRecord>;
  patchOne: Operation<AnyRecord>;
  updateMany: Operation<AnyRecord[]>;
  updateManyPost: Operation<AnyRecord[]>;
  createMany: Operation<AnyRecord[]>;
  delete: Operation<Id | null | undefined>;
  deleteWithCompositeKey: Operation<Id | null | undefined>;
  deleteManyPost: Operation<Id[]>;
  download: QueryOperation;

  // Local changes of the slice, without a request.
  setItem: Operation<AnyRecord | null>;
  setItems: Operation<AnyRecord[]>;
  concatItems: Operation<AnyRecord[]>;
  /** Drops the records whose field `keyTarget` is `keyValue`. */
  filterItems: (keyValue: unknown, keyTarget?: string, getId?: GetId) => CrudAction;
  addItem: Operation<AnyRecord>;
  updateItem: Operation<AnyRecord>;
  removeItem: Operation<Id>;
  reset: () => CrudAction;
  resetError: () => CrudAction;
  addError: (failure: { action: CrudAction; error: RequestFailure }, extra?: AnyRecord) => AnyAction;

  resource: string;
  /** The fields that every action of the set starts from. */
  common: Partial<CrudAction>;
}

export interface ActionSetConfig {
  resource: string;
  /** The path on the server after the scope: the resource when absent. */
  chunkUrlResource?: string;
  chunkResource?: string | null;
  scope?: string;
  version?: string;
  disableConcurrency?: DisableConcurrency;
  /** Gives operations to add to the set, or to replace generated ones. */
  surchargeAction?: (resource: string, chunkUrlResource: string) => AnyRecord;
}

export function actionsGeneratorV2({
  resource,
  chunkUrlResource = resource,
  chunkResource = null,
  scope,
  version,
  disableConcurrency = {},
  surchargeAction,
}: ActionSetConfig): CrudActionSet {
  const common: Partial<CrudAction> = {
    chunkUrlResource,
    scope,
    version,
    nextActions: [],
    chunkId: null,
    chunkResource,
    isReplace: true,
    isListDst: true,
    target: 'item',
    onSuccess: undefined,
    onError: undefined,
  };

  const build = <Subject>(name: OperationName): Operation<Subject> => {
    const type = operationType(name, resource, disableConcurrency);
    const { payload, takesParams, defaults } = operation(name);
    return (subject, options = {}, getId) => {
      const { params = {}, ...withoutParams } = options;
      return {
        type,
        ...common,
        ...defaults,
        ...(takesParams ? withoutParams : options),
        resource,
        payload: payload(subject, params),
        getId,
      };
    };
  };

  return {
    getList: build('getList'),
    getOne: build('getOne'),
    getOneWithCompositeKey: build('getOneWithCompositeKey'),
    create: build('create'),
    createWithCompositeKey: build('createWithCompositeKey'),
    updateOneWithCompositeKey: build('updateOneWithCompositeKey'),
    upload: build('upload'),
    updateOne: build('updateOne'),
    patchOne: build('patchOne'),
    updateMany: build('updateMany'),
    updateManyPost: build('updateManyPost'),
    createMany: build('createMany'),
    delete: build('delete'),
    deleteWithCompositeKey: build('deleteWithCompositeKey'),
    deleteManyPost: build('deleteManyPost'),
    download: build('download'),
    setItem: build('setItem'),
    setItems: build('setItems'),
    concatItems: build('concatItems'),
    addItem: build('addItem'),
    updateItem: build('updateItem'),
    removeItem: (id, { params = {}, ...options } = {}, getId) => ({
      type: DELETE_SUCCESS,
      ...common,
      ...options,
      query: { params },
      resource,
      payload: { id },
      getId,
    }),
    filterItems: (keyValue, keyTarget = 'id', getId) => ({
      type: FILTER_ITEMS,
      ...common,
      resource,
      payload: { keyValue, keyTarget },
      getId,
    }),
    reset: () => ({ type: RESET, resource }),
    resetError: () => ({ type: RESET_CRUD_ERROR, resource }),
    addError: ({ action, error }, extra = {}) => ({ ...crudFailure(resource, action, error), ...extra }),
    ...surchargeAction?.(resource, chunkUrlResource),
    resource,
    common,
  };
}

/** One action set per configuration, in their order. */
export const actionsGenerationHelperV2 = (configs: readonly ActionSetConfig[]): CrudActionSet[] =>
  configs.map((config) => actionsGeneratorV2(config));
