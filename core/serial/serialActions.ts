import type { AnyAction, AnyRecord } from '../types';

export const SERIAL_CRUD_ACTIONS = 'SERIAL_CRUD_ACTIONS';
export const SERIAL_CRUD_LOADING = 'SERIAL_CRUD_LOADING';
export const SERIAL_CRUD_SUCCESS = 'SERIAL_CRUD_SUCCESS';
export const SERIAL_CRUD_ERROR = 'SERIAL_CRUD_ERROR';
export const SERIAL_CRUD_BREAK = 'SERIAL_CRUD_BREAK';
export const SERIAL_CRUD_CONTINUE = 'SERIAL_CRUD_CONTINUE';

/**
 * One step of a flow. What it returns, or what its promise gives, says what comes next:
 * - a request action runs now, and its answer is the `prevData` of the next step;
 * - `serialActions.break()` ends the flow as a success; any other action is put;
 * - any other value is the `prevData` of the next step. A record that has a `type` of its own is taken for an action
 *   unless it is marked with `_thisIsNotAction: true`.
 */
export type SerialStep = (state: AnyRecord[string], previous: { prevData: AnyRecord[string] }) => unknown;

export interface SerialFailure {
  error: Error;
  context: {
    /** The position of the failed step; -1 when the flow was cancelled before a step. */
    index: number;
    /** What the failed step had returned. */
    action?: AnyAction;
    state: AnyRecord[string];
    cancelled?: boolean;
  };
}

export interface SerialFlow extends AnyAction {
  payload: { actions: SerialStep[]; throwError?: boolean };
  onSuccess?: () => void;
  onError?: (failure: SerialFailure) => void;
  /** Set on the dispatched record, it stops the flow before its next step. */
  cancelled?: boolean;
}

export const serialActions = {
  /** Steps that run one after the other. With `throwError` false a refused request does not end the flow. */
  serial: (actions: SerialStep[], throwError?: boolean): SerialFlow => ({
    type: SERIAL_CRUD_ACTIONS,
    payload: { actions, throwError },
  }),
  break: () => ({ type: SERIAL_CRUD_BREAK }),
  continue: () => ({ type: SERIAL_CRUD_CONTINUE }),
};
