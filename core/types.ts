/** A server record: plain JSON, whose identity is usually its `id`. */
// eslint-disable-next-line @typescript-eslint/no-explicit-any -- records keep fields that the app does not know
export type AnyRecord = Record<string, any>;
export type Id = string | number;

/** What every dispatched thing is; `type` alone decides who listens. */
export interface AnyAction extends AnyRecord {
  type: string;
}

/** The failure of an answered request (see `HttpError`) or of one that got no answer. */
export interface RequestFailure extends Error {
  status?: number;
  code?: string;
  subCodes?: string[];
  data?: AnyRecord;
  /** The answer holds no reason of the platform's own: a gateway's page, an empty or unreadable body. */
  isUnexplained?: boolean;
  /** A page answered in the platform's place, a guarded network's for one: it knows nothing of the login. */
  isPage?: boolean;
}

/**
 * One REST request or one local change of a resource slice.
 * The action sets of the catalogue build it; the request worker derives its loading, success and failure forms.
 */
export interface CrudAction<Answer = AnyRecord> extends AnyAction {
  /** The name of the slice that the action targets. */
  resource: string;
  /** The path of the resource on the server, after the scope. */
  chunkUrlResource?: string;
  chunkId?: Id | null;
  chunkResource?: string | null;
  /** The first path segment: "pat" when absent. */
  scope?: string;
  /** Sent as "X-API-VERSION". */
  version?: string;
  payload?: AnyRecord;
  getId?: (record: AnyRecord) => Id | undefined;
  /** "list" merges a single record into `items`; anything else makes it the `item`. */
  target?: string;
  isReplace?: boolean;
  isListDst?: boolean;
  isUnique?: boolean;
  nextActions?: (AnyAction | ((answer: Answer, action: CrudAction<Answer>) => AnyAction | void))[];
  onSuccess?: (answer: Answer) => void;
  onError?: (error: RequestFailure) => void;
  /** False keeps the request out of the slices; the answer then reaches the callbacks alone. */
  updateStore?: boolean;
  /** Nobody waits for it: the slices show neither that it loads nor that it failed. */
  isBackground?: boolean;
  /**
   * For a read that nobody pressed for, and so nobody will repeat: while it gets no answer and this holds, it is sent
   * again. `onError` hears of a refusal, and of a failure that nobody wants mended any more.
   */
  repeatWhile?: () => boolean;
}

export interface FailedAction {
  action: CrudAction;
  timeStampRequest: number;
}

/** The last failure of a resource: the server's own fields with the ones below over them. */
export interface CrudError extends AnyRecord {
  action?: CrudAction;
  message?: string;
  code?: string;
  status?: number;
  subCodes: string[];
  isUnexplained?: boolean;
}

export interface CrudSliceState<T = AnyRecord> extends AnyRecord {
  item: T | null;
  items: T[];
  total: number;
  isLoading: boolean;
  isGetOneLoading: boolean;
  error: CrudError | null;
  queries: AnyRecord[];
  failedActions: FailedAction[];
  queryOne: AnyRecord;
}

/** Asynchronous storage of small texts by key. */
export interface KeyValueStorage {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<unknown>;
  removeItem(key: string): Promise<void>;
}
