import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { crudFailure } from '../actions/operations';
import { actionsGeneratorV2 } from '../actions/actionsGeneratorV2';
import type { AnyAction, AnyRecord, CrudSliceState } from '../types';
import { crudInitialDefaultState, reducersGenerator } from './resourceSlice';

const docs = actionsGeneratorV2({ resource: 'docs' });
const reducer = reducersGenerator({ name: 'docs' });
const from = (state: AnyRecord): CrudSliceState => ({ ...crudInitialDefaultState, ...state });
const answer = (type: string, payload: unknown, fields: AnyRecord = {}): AnyAction => ({
  type,
  resource: 'docs',
  payload,
  ...fields,
});
const [one, two, three, four]: AnyRecord[] = [{ id: 1 }, { id: 2 }, { id: 3 }, { id: 4 }];
const newTwo = { id: 2, name: 'new' };

beforeEach(() => {
  vi.useFakeTimers({ now: 1000 });
});
afterEach(() => {
  vi.useRealTimers();
});

describe('a resource slice', () => {
  const cases: [string, AnyRecord, AnyAction, AnyRecord][] = [
    [
      'replaces its list by the first page',
      { items: [one], isLoading: true },
      answer('GET_LIST_SUCCESS', { items: [two], total: 9 }, { isReplace: true }),
      { items: [two], total: 9, isLoading: false },
    ],
    [
      'adds a later page',
      { items: [one] },
      answer('GET_LIST_SUCCESS/docs', { items: [two], total: 9 }, { isReplace: false }),
      { items: [one, two] },
    ],
    [
      'lists a record once when two loads of a page cross',
      { items: [one, two] },
      answer('GET_LIST_SUCCESS', { items: [{ ...two, isNew: true }, three] }, { isReplace: false }),
      { items: [one, { ...two, isNew: true }, three] },
    ],
    [
      'moves the records that come again to the end',
      { items: [one, two, four] },
      answer('GET_LIST_SUCCESS', { items: [two, three], total: 4 }, { isUnique: true }),
      { items: [one, four, two, three] },
    ],
    [
      'keeps its records when the answer holds no list',
      { items: [one], isLoading: true },
      answer('GET_LIST_SUCCESS', '', { isReplace: true }),
      { items: [one], isLoading: false, error: expect.objectContaining({ isUnexplained: true }) },
    ],
    [
      'makes a record read alone its item',
      { items: [one], isGetOneLoading: true },
      answer('GET_ONE_SUCCESS', two, { target: 'item' }),
      { item: two, items: [one], isGetOneLoading: false },
    ],
    [
      'makes the list of a record read alone its item',
      {},
      answer('GET_ONE_SUCCESS', { items: [one] }),
      { item: [one] },
    ],
    [
      'renews a known record in place',
      { items: [one, two, three], item: two },
      docs.addItem(newTwo),
      { items: [one, newTwo, three], item: newTwo },
    ],
    [
      'adds an unknown record',
      { items: [one], item: one },
      docs.addItem(newTwo),
      { items: [one, newTwo], item: one },
    ],
    [
      'appends a created record',
      { items: [one] },
      answer('CREATE_SUCCESS', two, { isListDst: true }),
      { items: [one, { id: 2, error: null }], item: null },
    ],
    [
      'keeps the first record of an id that is created twice',
      { items: [one, { ...two, first: true }] },
      answer('CREATE_SUCCESS', two, { isListDst: true }),
      { items: [one, { ...two, first: true }] },
    ],
    [
      'keeps a created record apart, without the password it was made with',
      { items: [one] },
      answer('CREATE_SUCCESS', { id: 2, password: 'hunter2' }, { isListDst: false }),
      { items: [one], item: { id: 2, password: '', error: null } },
    ],
    [
      'puts the created record in the place of its forerunner',
      { items: [{ id: 'docs77' }, one], item: { id: 'docs77', draft: true } },
      answer('CREATE_SUCCESS', two, { isListDst: true, timeStampRequest: 77 }),
      { items: [{ id: 2, error: null }, one], item: { id: 2, draft: true, error: null } },
    ],
    [
      'renews an updated record in its list and as its item',
      { items: [one, two], item: two },
      docs.updateItem(newTwo),
      { items: [one, { ...newTwo, error: null }], item: { ...newTwo, error: null } },
    ],
    [
      'ignores the update of a record it does not hold',
      { items: [one], item: one },
      docs.updateItem(newTwo),
      { items: [one], item: one },
    ],
    [
      'keeps its records when an update is answered without a body',
      { items: [one, {}], item: {} },
      answer('PATCH_SUCCESS', ''),
      { items: [one, {}], item: {} },
    ],
    [
      'renews many records',
      { items: [one, two, three] },
      answer('UPDATE_MANY_POST_SUCCESS', { items: [newTwo, four] }),
      { items: [one, newTwo, three] },
    ],
    [
      'drops a deleted record, also as its item alone',
      { items: [one, two], item: three, isLoading: true },
      docs.removeItem(3),
      { items: [one, two], item: null, isLoading: false },
    ],
    [
      'drops many records while a list still loads',
      { items: [one, two, three], isLoading: true },
      answer('DELETE_MANY_POST_SUCCESS', {}, { query: { ids: [1, 3] } }),
      { items: [two], isLoading: true },
    ],
    [
      'drops records by any field',
      { items: [one, newTwo] },
      docs.filterItems('new', 'name'),
      { items: [one] },
    ],
    [
      'forgets its chunk flags with everything else',
      { items: [one], isLoadingexport: true },
      docs.reset(),
      crudInitialDefaultState,
    ],
  ];

  it.each(cases)('%s', (_, state, action, expected) => {
    const before = from(state);
    const frozen = structuredClone(before);
    expect(reducer(before, action)).toEqual(
      expected === crudInitialDefaultState ? expected : expect.objectContaining(expected),
    );
    expect(before).toEqual(frozen);
  });

  it('returns the same state for what does not concern it', () => {
    const state = from({ items: [one] });
    for (const action of [
      answer('GET_LIST_SUCCESS', { items: [] }, { resource: 'users' }),
      answer('CREATE_LOADING', {}),
      answer('toString', {}),
      { type: 'LOGOUT_APP' },
    ]) {
      expect(reducer(state, action)).toBe(state);
    }
  });

  it('tells the load of a list from that of one record', () => {
    const loading = reducer(undefined, answer('GET_ONE_LOADING', {}));
    expect(loading).toMatchObject({ isGetOneLoading: true, isLoading: false });
    const chunk = reducer(loading, answer('GET_LIST_LOADING', {}, { chunkResource: 'archive' }));
    expect(chunk).toMatchObject({ isGetOneLoading: true, isLoading: true, isLoadingarchive: true });
  });

  it('writes down its queries since the last full read', () => {
    const pages = [docs.getList({ page: 0 }), docs.getList({ page: 1 }, { isReplace: false })];
    const state = pages.reduce<CrudSliceState>(reducer, from({ queries: [{ page: 7 }] }));
    expect(state.queries).toEqual([
      { page: 0, timestamp: 1000 },
      { page: 1, timestamp: 1000 },
    ]);
  });
});

describe('a failure', () => {
  const error = Object.assign(new Error('Refusé'), {
    status: 422,
    code: 'BAD',
    data: { code: 'old', seconds: 90 },
  });

  it('is kept with the fields of the answer and marks its record until an update succeeds', () => {
    const request = docs.updateOne(newTwo);
    const failed = reducer(from({ items: [one, two], isLoading: true }), crudFailure('docs', request, error));
    expect(failed).toMatchObject({
      isLoading: false,
      error: { seconds: 90, code: 'BAD', status: 422, message: 'Refusé', subCodes: [], action: request },
      items: [one, { id: 2, error: request }],
      failedActions: [{ action: request, timeStampRequest: 1000 }],
    });
    expect(reducer(failed, docs.updateItem(newTwo))).toMatchObject({
      error: null,
      items: [one, { id: 2, error: null }],
      failedActions: [],
    });
  });

  it('without a readable answer keeps only what is known', () => {
    const gateway = Object.assign(new Error('Bad gateway'), { data: '<html>' });
    const state = reducer(undefined, crudFailure('docs', docs.getOne(1), gateway));
    expect(Object.keys(state.error ?? {}).toSorted()).toEqual([
      'action',
      'code',
      'message',
      'status',
      'subCodes',
    ]);
  });

  it('of the list outlasts a record that comes alone, until the list is there', () => {
    const failed = reducer(undefined, crudFailure('docs', docs.getList(), error));
    const live = reducer(failed, docs.addItem(one));
    expect(live).toMatchObject({ items: [one], error: { status: 422 } });
    expect(reducer(live, answer('GET_LIST_SUCCESS', { items: [one, two] })).error).toBeNull();
  });

  it('that repeats for hours does not fill the memory', () => {
    let state = from({});
    for (let poll = 0; poll < 500; poll += 1)
      state = reducer(state, crudFailure('docs', docs.getList({ poll }), error));
    expect(state.failedActions).toHaveLength(50);
    expect(state.failedActions.at(-1)?.action.payload).toEqual({ poll: 499 });
  });
});

it('lets a slice add handlers and complete the results of others', () => {
  const extended = reducersGenerator({
    name: 'docs',
    extendedInitialState: { seen: 0 },
    surchargeReducer: (base) => ({ SEE: (state, action) => ({ ...base.RESET!(state, action), seen: 1 }) }),
    extendReducer: {
      SET_ITEM: (state, _action, previous) => ({ ...state, previousItem: previous.item }),
      UNKNOWN: () => from({ item: one }),
    },
  });
  const seen = extended(undefined, answer('SEE', {}));
  expect(seen).toMatchObject({ seen: 1, items: [] });
  expect(extended({ ...seen, item: one }, docs.setItem(two))).toMatchObject({ item: two, previousItem: one });
  expect(extended(seen, answer('UNKNOWN', {}))).toBe(seen);
});
