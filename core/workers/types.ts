import type { Effect } from 'redux-saga/effects';
import type { AnyAction, AnyRecord, CrudAction } from '../types';

/** A saga. What `yield` gives back is untyped, so each saga names the type that it expects. */
export type Worker<Result = void> = Generator<Effect, Result, AnyRecord[string]>;

export interface RestResult<Data = AnyRecord[string]> {
  data: Data;
  headers?: AnyRecord[string];
}

/** A GeoJSON feature, the form in which every address source answers. */
export type Feature = AnyRecord;

/** What the request worker adds to an action on its way to the REST client. None of it reaches the store. */
export interface RestRequest extends CrudAction {
  signal?: AbortSignal;
}

/** The request function of one server base: the client's default headers and encryption are in it. */
export type RunQuery = (
  type: string,
  resourcePath: string,
  requestRecord?: AnyRecord,
  chunkId?: CrudAction['chunkId'],
  chunkResource?: string | null,
  signal?: AbortSignal,
  version?: string,
  scope?: string,
) => Promise<RestResult | undefined>;

/** What the workers need of the REST client. */
export interface RestLike {
  endpoints: { api: string; address: string };
  runQueryCrud: RunQuery;
  /** Resolves with nothing when the request was aborted. */
  crudActions(request: RestRequest): Promise<RestResult | undefined>;
  algoliaSearchActions(query: string, options?: AnyRecord): Promise<RestResult<AnyRecord[]>>;
  /** The server base is the client's own address endpoint when absent. */
  addressActions(serverBase: string | undefined, action: RestRequest): Promise<RestResult<Feature[]>>;
  reverseAddressActions(serverBase: string | undefined, action: RestRequest): Promise<RestResult<Feature[]>>;
  /** Both give the answer's data alone. */
  authActions(action: AnyAction): Promise<AnyRecord>;
  getCurrentUserAction(action: AnyAction): Promise<AnyRecord>;
}

/**
 * A type that a worker of its own serves, not the request worker.
 * - "throttled": the first action of a burst starts at once, then at most one per 700 ms, the newest waiting one.
 * - "latest": every action starts a worker.
 * In both a start cancels the worker that still runs, which must then abort its requests.
 */
export interface SpecialWatcher {
  kind: 'throttled' | 'latest';
  worker: (restClient: RestLike, action: AnyAction) => Worker;
}

/** Special watchers by the action type they serve. */
export type SpecialWatchers = Readonly<Record<string, SpecialWatcher>>;

/** What every request worker and the serial runner take. */
export interface WorkerOptions {
  /** Told of every failed request; `state` is the whole store state at that time. */
  callbackError?: (action: AnyAction, error: unknown, state?: AnyRecord) => void;
  /** Told of what a caller's own callback threw, or a step after the answer: the request itself is not failed by it. */
  reportError?: (error: unknown) => void;
  /** Gets the answer headers of every success, and when it was asked for; the worker waits for its result. */
  headerCallback?: (headers: RestResult['headers'], askedAt: number) => unknown;
  /** Changes the data of answers and the outgoing actions. */
  transformerFn?: {
    in: (data: AnyRecord[string], state: AnyRecord) => AnyRecord[string];
    out: (action: CrudAction, state: AnyRecord) => CrudAction;
  };
  /** Completes every success and failure action before it is put. */
  extendAction?: (action: AnyAction, state: AnyRecord) => AnyAction;
  /** The workers of the suggestion and address searches. */
  specialWatchers?: SpecialWatchers;
  /**
   * Resources whose newest list wins: the slice takes no answer to an earlier one, whose caller still gets it.
   * Reads of the type that ends in the resource's name run latest-only, where a key is given: latest-only for each key.
   */
  disabledConcurrencyResourcesGetList?: readonly {
    name: string;
    getTaskPatternForGetListAction?: (action: AnyAction) => unknown;
  }[];
}

export interface CrudSagaOptions extends WorkerOptions {
  disabledConcurrencyResourcesGetOne?: readonly { name: string }[];
}
