import type { AnyAction, AnyRecord, CrudAction, Id } from '../types';
import { RESET, RESET_CRUD_ERROR } from './actionTypes';
import type { ActionSetConfig } from './actionsGeneratorV2';
import { operation, operationType, type OperationName } from './operations';

type NextActions = CrudAction['nextActions'];
type ChunkId = CrudAction['chunkId'];
type ChunkResource = CrudAction['chunkResource'];

interface BatchOptions {
  nextActions?: NextActions;
  params?: AnyRecord;
  chunkId?: ChunkId;
  chunkResource?: ChunkResource;
}

/**
 * The first form of an action set, with positional arguments. Its actions carry only the fields that their operation
 * sets, so the slice treats some answers otherwise than those of a `CrudActionSet`: an upload becomes the `item`.
 */
export interface LegacyActionSet {
  sendAction: <Action extends AnyAction>(action: Action) => Action;
  setItem: (item: AnyRecord | null, nextActions?: NextActions) => CrudAction;
  setItems: (items: AnyRecord[], nextActions?: NextActions) => CrudAction;
  getOne: (
    id: Id | null | undefined,
    params?: AnyRecord,
    nextActions?: NextActions,
    target?: string,
  ) => CrudAction;
  getOneWithCompositeKey: (params: AnyRecord, nextActions?: NextActions) => CrudAction;
  getList: (
    query?: AnyRecord,
    isReplace?: boolean,
    nextActions?: NextActions,
    chunkId?: ChunkId,
    chunkResource?: ChunkResource,
  ) => CrudAction;
  updateMany: (items: AnyRecord[], params?: AnyRecord, nextActions?: NextActions) => CrudAction;
  updateManyPost: (batch: BatchOptions & { items: AnyRecord[] }) => CrudAction;
  updateOne: (
    data: AnyRecord,
    params?: AnyRecord,
    nextActions?: NextActions,
    chunkId?: ChunkId,
    chunkResource?: ChunkResource,
  ) => CrudAction;
  upload: LegacyActionSet['updateOne'];
  create: (
    data?: AnyRecord,
    isListDst?: boolean,
    params?: AnyRecord,
    nextActions?: NextActions,
    chunkId?: ChunkId,
    chunkResource?: ChunkResource,
  ) => CrudAction;
  createMany: (items: AnyRecord[], nextActions?: NextActions) => CrudAction;
  delete: (id?: Id | null, nextActions?: NextActions, params?: AnyRecord) => CrudAction;
  deleteManyPost: (batch: BatchOptions & { ids: Id[] }) => CrudAction;
  reset: () => CrudAction;
  resetError: () => CrudAction;
  resource: string;
}

export type LegacyActionSetConfig = Omit<ActionSetConfig, 'chunkResource'>;

export function actionsGenerator({
  resource,
  chunkUrlResource = resource,
  scope,
  version,
  disableConcurrency = {},
  surchargeAction,
}: LegacyActionSetConfig): LegacyActionSet {
  const base = { resource, chunkUrlResource, scope, version, onSuccess: undefined, onError: undefined };

  const build = (
    name: OperationName,
    subject: unknown,
    params: AnyRecord | undefined,
    fields: Partial<CrudAction>,
  ): CrudAction => ({
    type: operationType(name, resource, disableConcurrency),
    ...base,
    ...fields,
    payload: operation(name).payload(subject, params),
  });

  return {
    sendAction: (action) => action,
    setItem: (item, nextActions) => build('setItem', item, undefined, { nextActions }),
    setItems: (items, nextActions) => build('setItems', items, undefined, { nextActions }),
    getOne: (id, params, nextActions, target = 'item') =>
      build('getOne', id, params, { target, nextActions }),
    getOneWithCompositeKey: (params, nextActions) =>
      build('getOneWithCompositeKey', params, undefined, { nextActions }),
    getList: (query, isReplace = true, nextActions, chunkId, chunkResource) =>
      build('getList', query, undefined, { isReplace, nextActions, chunkId, chunkResource }),
    updateMany: (items, params, nextActions) => build('updateMany', items, params, { nextActions }),
    updateManyPost: ({ items, nextActions = [], params = {}, chunkId, chunkResource }) =>
      build('updateManyPost', items, params, { nextActions, chunkId, chunkResource }),
    updateOne: (data, params = {}, nextActions, chunkId, chunkResource) =>
      build('updateOne', data, params, { params, nextActions, chunkId, chunkResource }),
    upload: (data, params = {}, nextActions, chunkId, chunkResource) =>
      build('upload', data, params, { nextActions, chunkId, chunkResource }),
    create: (data, isListDst = true, params = {}, nextActions = [], chunkId, chunkResource) =>
      build('create', data, params, { isListDst, nextActions, chunkId, chunkResource }),
    createMany: (items, nextActions) => build('createMany', items, undefined, { nextActions }),
    delete: (id, nextActions = [], params = {}) => build('delete', id, params, { nextActions }),
    deleteManyPost: ({ ids, nextActions = [], params = {}, chunkId, chunkResource }) =>
      build('deleteManyPost', ids, params, { nextActions, chunkId, chunkResource }),
    reset: () => ({ type: RESET, resource }),
    resetError: () => ({ type: RESET_CRUD_ERROR, resource }),
    ...surchargeAction?.(resource, chunkUrlResource),
    resource,
  };
}

/** One set for each configuration, in the same order. Both lists name the resources that read one at a time. */
export const actionsGenerationHelper = (
  configs: readonly LegacyActionSetConfig[],
  oneAtATimeGetOne: readonly string[] = [],
  oneAtATimeGetList: readonly string[] = [],
): LegacyActionSet[] =>
  configs.map((config) =>
    actionsGenerator({
      ...config,
      disableConcurrency: {
        isGetOneDisableConcurrency: oneAtATimeGetOne.includes(config.resource),
        isGetListDisableConcurrency: oneAtATimeGetList.includes(config.resource),
      },
    }),
  );
