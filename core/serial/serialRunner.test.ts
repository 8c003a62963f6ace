import { describe, expect, it, vi } from 'vitest';
import { actionsGeneratorV2 } from '../actions/actionsGeneratorV2';
import type { AnyRecord } from '../types';
import { settle, startWorkers } from '../workers/testRig';
import type { RestRequest } from '../workers/types';
import { asyncActions } from './asyncActions';
import { serialActions, type SerialFailure, type SerialStep } from './serialActions';

const docs = actionsGeneratorV2({ resource: 'docs' });
const refused = new Error('Refused');
/** Answers with the id that was asked for, and refuses the id 0. */
const rest = {
  crudActions: ({ payload }: RestRequest) =>
    payload?.id === 0 ? Promise.reject(refused) : Promise.resolve({ data: { id: payload?.id } }),
};

async function run(steps: (SerialStep | unknown)[], throwError?: boolean) {
  const seen: unknown[] = [];
  const actions = steps.map((step): SerialStep => (state, previous) => {
    seen.push(previous.prevData);
    return typeof step === 'function' ? step(state, previous) : step;
  });
  const { dispatch, types } = startWorkers(rest, { state: { name: 'state' } });
  const onSuccess = vi.fn();
  const onError = vi.fn<(failure: SerialFailure) => void>();
  const flow = Object.assign(serialActions.serial(actions, throwError), { onSuccess, onError });
  dispatch(flow);
  await settle();
  const flowTypes = types()
    .filter(
      (type) =>
        !/ERROR$|_FAILURE$|ADD_|REMOVE_|SERIAL_CRUD_ACTIONS/.test(type) || type === 'SERIAL_CRUD_ERROR',
    )
    .map((type) => type.replace('SERIAL_CRUD_', ''));
  return { seen, types: flowTypes.join(' '), onSuccess, onError };
}

describe('a serial flow', () => {
  const cases: [string, unknown[], boolean | undefined, string, unknown[]][] = [
    ['of nothing', [undefined, null], undefined, 'LOADING SUCCESS', [null, null]],
    [
      'hands each value to the next step alone',
      [{ name: 'value' }, undefined, 3],
      undefined,
      'LOADING SUCCESS',
      [null, { name: 'value' }, null],
    ],
    [
      'waits for a request and hands on its answer',
      [docs.getOne(1), undefined],
      undefined,
      'LOADING GET_ONE_LOADING GET_ONE_SUCCESS SUCCESS',
      [null, { id: 1 }],
    ],
    [
      'serves the action that a promise gives, also one of a set that reads one at a time',
      [() => Promise.resolve({ ...docs.getOne(1), type: 'GET_ONE/docs' }), undefined],
      undefined,
      'LOADING GET_ONE_LOADING/docs GET_ONE_SUCCESS/docs SUCCESS',
      [null, { id: 1 }],
    ],
    [
      'puts other actions, but no record that only looks like one',
      [
        { type: 'OPEN' },
        { type: 'street', _thisIsNotAction: true },
        { type: 7 },
        serialActions.continue(),
        undefined,
      ],
      undefined,
      'LOADING OPEN CONTINUE SUCCESS',
      [null, null, { type: 'street', _thisIsNotAction: true }, { type: 7 }, null],
    ],
    [
      'ends at a break as a success',
      [serialActions.break(), docs.getOne(1)],
      undefined,
      'LOADING BREAK SUCCESS',
      [null],
    ],
    [
      'goes on after a refused request when told to',
      [docs.getOne(0), undefined],
      false,
      'LOADING GET_ONE_LOADING SUCCESS',
      [null, undefined],
    ],
  ];

  it.each(cases)('%s', async (_, steps, throwError, types, seen) => {
    const result = await run(steps, throwError);
    expect(result.types).toBe(types);
    expect(result.seen).toEqual(seen);
    expect(result.onSuccess).toHaveBeenCalledOnce();
    expect(result.onError).not.toHaveBeenCalled();
  });

  const fail = () => {
    throw refused;
  };
  it.each([
    ['a step that throws', [1, fail, docs.getOne(1)], 1, undefined],
    ['a promise that fails', [() => Promise.reject(refused)], 0, undefined],
    ['a refused request', [1, 2, docs.getOne(0), 4], 2, docs.getOne(0)],
  ])('ends with %s', async (_, steps, index, action) => {
    const { types, onSuccess, onError } = await run(steps);
    expect(types).toMatch(/ERROR$/);
    expect(onSuccess).not.toHaveBeenCalled();
    expect(onError).toHaveBeenCalledExactlyOnceWith({
      error: refused,
      context: { index, action, state: { name: 'state' }, cancelled: undefined },
    });
  });

  it('stops before its next step once it is cancelled', async () => {
    const { dispatch, types } = startWorkers(rest);
    const second = vi.fn();
    const onError = vi.fn<(failure: SerialFailure) => void>();
    const flow = Object.assign(serialActions.serial([() => docs.getOne(1), second]), { onError });
    dispatch(flow);
    flow.cancelled = true;
    await settle();
    expect(second).not.toHaveBeenCalled();
    expect(types()).not.toContain('SERIAL_CRUD_SUCCESS');
    expect(onError.mock.calls[0]?.[0]).toMatchObject({
      error: { message: 'Cancelled' },
      context: { index: -1, cancelled: true },
    });
    dispatch(docs.getOne(2));
    await settle();
    expect(types().at(-1)).toBe('REMOVE_LOADING');
  });
});

it('gives the answer or the failure of a one-shot request to its caller alone', async () => {
  const { dispatch, types } = startWorkers(rest);
  const replaced = vi.fn();
  await expect(asyncActions(dispatch, { ...docs.getOne(1), onSuccess: replaced })).resolves.toEqual({
    id: 1,
  });
  await expect(asyncActions<AnyRecord>(dispatch, docs.getOne(0))).rejects.toBe(refused);
  expect(replaced).not.toHaveBeenCalled();
  expect(types().filter((type) => /GET_ONE_|CRUD_FAILURE/.test(type))).toEqual([]);
});
