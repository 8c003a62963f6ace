import { DELETE, GET_LIST, GET_ONE, PATCH, UPDATE } from '../actions/actionTypes';
import type { AnyRecord, CrudAction } from '../types';

type Data = AnyRecord[string];

/** A request under way. What comes to the store after it was sent must not be undone by its answer. */
export interface Turn {
  action: CrudAction;
  type: string;
  /** The slice shall take neither its answer nor its failure. */
  isOutdated: boolean;
  /** The later read that made it so. */
  outdatedBy?: CrudAction;
  /** Records that came, or went, after a list was asked for. */
  newerRecords: Map<unknown, AnyRecord | undefined>;
}

/** In the order in which they were sent. */
const turns = new Set<Turn>();

const recordTypes = [GET_ONE, UPDATE, PATCH, DELETE];
export const isRead = ({ type }: Turn) => type === GET_ONE || type === GET_LIST;
/** A part of a record ("documents" of a session) says nothing about the record itself. */
const isOfRecord = ({ type, action }: Turn) =>
  recordTypes.includes(type) && action.updateStore !== false && !(type === GET_ONE && action.chunkResource);
const isOfItem = (turn: Turn) => turn.type === GET_ONE && isOfRecord(turn) && turn.action.target !== 'list';

/** The request once more, for the slices alone: its caller has had the answer. */
export const askedAgain = (action: CrudAction): CrudAction => ({
  ...action,
  isBackground: true,
  nextActions: [],
  onSuccess: undefined,
  onError: undefined,
});

/** Where `isNewestListOnly`, a list that replaces another makes up for every list still on its way, pages included. */
export function beginTurn(action: CrudAction, isNewestListOnly: boolean): Turn {
  const [type = ''] = action.type.split('/');
  const turn: Turn = { action, type, isOutdated: false, newerRecords: new Map() };
  if (isNewestListOnly && type === GET_LIST && action.isReplace !== false && action.updateStore !== false) {
    for (const other of turns) {
      if (other.type === GET_LIST && other.action.resource === action.resource) other.isOutdated = true;
    }
  }
  turns.add(turn);
  return turn;
}

export const endTurn = (turn: Turn) => void turns.delete(turn);

/** Says how a record is now, or that it is gone, to the requests sent before `until`. */
export function noteRecord(resource: string, id: unknown, record: AnyRecord | undefined, until?: Turn): void {
  if (id === undefined || id === null) return;
  for (const turn of turns) {
    if (turn === until) return;
    if (turn.action.resource !== resource) continue;
    if (turn.type === GET_LIST) turn.newerRecords.set(id, record);
    // Nothing that came later brings a deleted record back.
    else if (isOfRecord(turn) && turn.type !== DELETE && turn.action.payload?.id === id) {
      turn.isOutdated = true;
      turn.outdatedBy = until?.type === GET_ONE ? until.action : undefined;
    }
  }
}

function withNewerRecords(answer: Data, newer: Turn['newerRecords']): Data {
  if (newer.size === 0 || !Array.isArray(answer?.items)) return answer;
  const items = (answer.items as AnyRecord[]).flatMap((item) =>
    newer.has(item?.id) ? (newer.get(item.id) ?? []) : item,
  );
  return { ...answer, items };
}

/** Takes in the answer to a request, and gives it with what has become known since. */
export function settleTurn(turn: Turn, answer: Data): Data {
  const { resource, payload } = turn.action;
  if (isOfRecord(turn) && !turn.isOutdated) {
    // Also to what was sent after it: the platform may have answered that before it deleted the record.
    if (turn.type === DELETE) noteRecord(resource, payload?.id, undefined);
    else if (answer?.id === payload?.id) noteRecord(resource, payload?.id, answer, turn);
  }
  if (isOfItem(turn)) {
    for (const earlier of turns) {
      if (earlier === turn) break;
      if (earlier.action.resource === resource && isOfItem(earlier)) earlier.isOutdated = true;
    }
  }
  return withNewerRecords(answer, turn.newerRecords);
}
