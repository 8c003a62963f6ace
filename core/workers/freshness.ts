/**
 * Answers may come in another order than their requests were sent, and an old one must not undo a newer one.
 * Say, a list is asked for, then one of its appointments is cancelled, and the cancellation is answered first.
 * `noteRecord` tells the list's `Turn` that the record is gone, and `settleTurn` takes it out of the late answer.
 */

import { DELETE, GET_LIST, GET_ONE, PATCH, UPDATE } from '../actions/actionTypes';
import { toQueryText } from '../rest/query';
import type { AnyRecord, CrudAction } from '../types';

type Data = AnyRecord[string];

/** How a record is now; without one it is gone. */
interface NewerRecord {
  record?: AnyRecord;
  /** The live read that brought it into the slice's list. */
  read?: CrudAction;
}

/** A request under way. What comes to the store after it was sent must not be undone by its answer. */
export interface Turn {
  action: CrudAction;
  type: string;
  /** The slice shall take neither its answer nor its failure. */
  isOutdated: boolean;
  /** What the slice needs to read once more when this is done. */
  followUps: CrudAction[];
  /** What came, or went, after a read was sent. */
  newerRecords: Map<unknown, NewerRecord>;
}

/** In the order in which they were sent. */
const turns = new Set<Turn>();

const recordTypes = [GET_ONE, UPDATE, PATCH, DELETE];
export const isRead = ({ type }: Turn) => type === GET_ONE || type === GET_LIST;
/** A part of a record ("documents" of a session) says nothing about the record itself. */
const isOfRecord = ({ type, action }: Turn) =>
  recordTypes.includes(type) && action.updateStore !== false && !(type === GET_ONE && action.chunkResource);
const isOfItem = (turn: Turn) => turn.type === GET_ONE && isOfRecord(turn) && turn.action.target !== 'list';

const isWholeList = ({ type, action }: Turn) =>
  type === GET_LIST && action.isReplace !== false && action.updateStore !== false;

/** What a list was asked for, whatever its length. */
function questionOf({ resource, payload = {} }: CrudAction): string {
  const { limit: _limit, page: _page, ...filters } = payload;
  return `${resource}?${toQueryText(filters)}`;
}

/** The request once more, for the slices alone: its caller has had the answer. */
export const askedAgain = (action: CrudAction): CrudAction => ({
  ...action,
  isBackground: true,
  tries: 0,
  nextActions: [],
  onSuccess: undefined,
  onError: undefined,
});

/** Where `isNewestListOnly`, a list that replaces another makes up for every list still on its way, pages included. */
export function beginTurn(action: CrudAction, isNewestListOnly: boolean): Turn {
  const [type = ''] = action.type.split('/');
  const turn: Turn = { action, type, isOutdated: false, followUps: [], newerRecords: new Map() };
  if (isNewestListOnly && isWholeList(turn)) {
    for (const other of turns) {
      if (other.type === GET_LIST && other.action.resource === action.resource) other.isOutdated = true;
    }
  }
  turns.add(turn);
  return turn;
}

export const endTurn = (turn: Turn) => void turns.delete(turn);

/** Says how a record is now, or that it is gone, to the requests that may not know it yet. */
export function noteRecord(resource: string, id: unknown, record: AnyRecord | undefined, until?: Turn): void {
  if (id === undefined || id === null) return;
  const read = until?.type === GET_ONE ? until.action : undefined;
  const isLive = read?.target === 'list';
  let isLater = false;
  for (const turn of turns) {
    isLater ||= turn === until;
    // The platform may have answered a list before a save, though it was asked for after it. What is read since then
    // knows more than that save.
    const isTold = !isLater || (turn.type === GET_LIST && (!read || turn.newerRecords.has(id)));
    if (!isTold || turn.action.resource !== resource) continue;
    const isOfThis = isOfRecord(turn) && turn.type !== DELETE && turn.action.payload?.id === id;
    // One read brings a record into the slice's list, another opens it: each keeps its own place to fill.
    if (turn.type === GET_LIST || (isOfThis && record && isRead(turn)))
      turn.newerRecords.set(id, { record, read: isLive ? read : undefined });
    // Nothing that came later brings a deleted record back.
    else if (isOfThis) {
      turn.isOutdated ||= !read || isLive;
      // Whether that read saw the change which is saved now, nobody knows.
      turn.followUps = read ? [read] : [];
    }
  }
}

function withNewerRecords(answer: Data, newer: Turn['newerRecords']): Data {
  if (newer.size === 0) return answer;
  const renew = (record: Data) => {
    const known = newer.get(record?.id);
    if (!known) return record;
    // The answer to a save may lack what a read has joined to the record.
    return known.record ? { ...record, ...known.record } : [];
  };
  return Array.isArray(answer?.items) ? { ...answer, items: answer.items.flatMap(renew) } : renew(answer);
}

/** Whether the answer to the one makes that to the other, sent before it, pointless to the slice. */
const replaces = (turn: Turn, other: Turn): boolean =>
  (isOfItem(turn) && isOfItem(other) && turn.action.resource === other.action.resource) ||
  (isWholeList(turn) && isWholeList(other) && questionOf(turn.action) === questionOf(other.action));

/** The live reads whose records a list doesn't know: the platform may have put it together before they were made. */
function missingReads(answer: Data, newer: Turn['newerRecords']): CrudAction[] {
  const ids = new Set((answer?.items as AnyRecord[] | undefined)?.map((item) => item?.id));
  return [...newer].flatMap(([id, { record, read }]) => (record && read && !ids.has(id) ? read : []));
}

/** Takes in the answer to a request, and gives it with what has become known since. */
export function settleTurn(turn: Turn, answer: Data): Data {
  const { resource, payload } = turn.action;
  const data = withNewerRecords(answer, turn.newerRecords);
  if (isWholeList(turn) && !turn.isOutdated) turn.followUps = missingReads(data, turn.newerRecords);
  if (isOfRecord(turn) && !turn.isOutdated) {
    // A deletion is also told to later requests: the platform may have answered them before it deleted the record.
    if (turn.type === DELETE) noteRecord(resource, payload?.id, undefined);
    else if (data?.id === payload?.id) noteRecord(resource, payload?.id, data, turn);
  }
  for (const earlier of turns) {
    if (earlier === turn) break;
    if (replaces(turn, earlier)) earlier.isOutdated = true;
  }
  return data;
}
