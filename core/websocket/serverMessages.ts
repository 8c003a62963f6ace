import {
  ACKNOWLEDGE,
  ANNOUNCEMENT,
  DELETE_SUCCESS,
  GET_LIST_SUCCESS,
  GET_ONE,
  GET_ONE_SUCCESS,
  WS_AUTHENTICATE_FAILURE,
  WS_AUTHENTICATE_SUCCESS,
} from '../actions/actionTypes';
import type { AnyAction, AnyRecord, Id } from '../types';
import type { WsServerMessage } from './socketPort';

export interface WsResource {
  /** The slice that the built actions target. */
  resource?: string;
  /** Where a changed record is read again; the `resource` when absent. */
  chunkUrlResource?: string;
  chunkResource?: string;
  params?: AnyRecord;
  getId?: (payload: AnyRecord) => Id | undefined;
  /** Members laid over the built action, by kind of message. */
  options?: Record<string, AnyRecord>;
  createCustomAction?: (message: WsServerMessage, action: AnyAction | undefined) => AnyAction | undefined;
  /** Puts the built action before `createCustomAction` runs. */
  doNotOverrideCoreBehaviourForCustomAction?: boolean;
}

/** By the server's name of the resource. */
export type WsResourceMap = Readonly<Record<string, WsResource>>;

type Builder = (payload: AnyRecord, entry: WsResource, kind: string) => AnyAction | undefined;

const removeRecord: Builder = (payload, { resource }) => ({
  type: DELETE_SUCCESS,
  resource,
  payload: { id: payload.id },
  query: { params: payload },
});

/** The message only names the record: the request worker reads it, and its answer reaches the slice. */
const readAgain: Builder = (payload, entry, kind) => {
  const { resource, chunkUrlResource = resource, chunkResource, params } = entry;
  const getId = entry.getId ?? (({ id }: AnyRecord) => id);
  const id = getId(payload) ?? payload.id;
  // Without a path or an id the request would read something else.
  if (!chunkUrlResource || id === undefined || id === null) return undefined;
  return {
    type: GET_ONE,
    resource,
    chunkUrlResource,
    chunkId: id,
    chunkResource,
    getId,
    originalAction: kind,
    target: 'list',
    payload: { id, params },
  };
};

const builders: Readonly<Record<string, Builder>> = {
  ANNOUNCEMENT: (payload) => ({ type: ANNOUNCEMENT, payload }),
  AUTHENTICATE: ({ isAuthenticated }) => ({
    type: isAuthenticated === true ? WS_AUTHENTICATE_SUCCESS : WS_AUTHENTICATE_FAILURE,
  }),
  JOIN: (payload, { resource }) => ({ type: GET_ONE_SUCCESS, resource, payload, target: 'list' }),
  USERS_LIST: (payload, { resource }) => ({ type: GET_LIST_SUCCESS, resource, payload, isUnique: true }),
  LEAVE: removeRecord,
  DELETED: removeRecord,
  UPDATED: readAgain,
  CREATED: readAgain,
  ACKNOWLEDGE: (payload, { resource }) => ({ type: ACKNOWLEDGE, resource, payload }),
};

/** The store actions that a server message stands for, in order. */
export function translateMessage(
  message: WsServerMessage,
  resourceMap: WsResourceMap,
  extendAction: (action: AnyAction, state: AnyRecord) => AnyAction,
  state: AnyRecord,
): AnyAction[] {
  const { resource = '', action: kind = '', payload, message: inner } = message;
  const entry = resourceMap[resource] ?? {};
  const build = Object.hasOwn(builders, kind) ? builders[kind] : undefined;
  const built = build ? build(payload ?? {}, entry, kind) : inner?.type ? (inner as AnyAction) : undefined;

  const actions: AnyAction[] = [];
  let last = built;
  if (entry.createCustomAction) {
    if (built && entry.doNotOverrideCoreBehaviourForCustomAction) actions.push(extendAction(built, state));
    last = entry.createCustomAction(message, built);
  }
  if (last) actions.push(extendAction({ ...last, ...entry.options?.[kind] }, state));
  return actions;
}
