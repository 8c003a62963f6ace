import { runSaga } from 'redux-saga';
import { afterEach, expect, it, vi } from 'vitest';
import type { AnyAction } from '../types';
import { algolia, rebalance, type IndexQuery } from './algolia';
import { suggestionsActions } from './suggestionsActions';
import { suggestionsReducer } from './suggestionsSlice';
import { exportedSuggestionViaBackend } from './suggestionsWorker';

const indices = { speciality: 5, expertise: 0, practitioner: 5, center: 2 };
const result = (index: string, count: number, balancedHits?: number) => ({
  index,
  balancedHits,
  hits: Array.from({ length: count }, (_, number) => ({ objectID: `${index}${number}` })),
});

it.each([
  { found: [3, 4, 12, 1], shown: [3, 2, 5, 1] },
  { found: [0, 1, 12, 5], shown: [0, 1, 9, 2] },
  { found: [9, 9, 9, 9], shown: [5, 0, 5, 2] },
])('shares the places of the list: $found hits give $shown', ({ found, shown }) => {
  const results = Object.keys(indices).map((index, position) => result(index, found[position]!));
  const { data } = rebalance(results, indices);
  const counts = Object.keys(indices).map(
    (name) => data.filter((hit) => hit._algolia?.index === name).length,
  );
  expect(counts).toEqual(shown);
});

it('hides demo practitioners and centres from real patients', async () => {
  const search = vi.fn(async (_queries: IndexQuery[]) => ({ results: [] }));
  const factory = vi.fn(() => ({ search }));
  const options = Object.entries(indices).map(([name, maxHits]) => ({ index: `test_${name}`, maxHits }));
  const searcher = algolia(factory, { appId: 'APP', apiKey: 'key', options });
  await searcher.search('denti');
  await searcher.search('denti', true);
  const filters = search.mock.calls.map(([queries]) => queries.map(({ params }) => params.filters));
  expect(filters).toEqual([
    ['', '', 'isDemo!=1', 'isDemo!=1'],
    ['', '', '', ''],
  ]);
  expect(search.mock.calls[0]![0][0]).toMatchObject({
    indexName: 'test_speciality',
    params: { hitsPerPage: 12 },
  });
  expect(factory).toHaveBeenCalledOnce();
});

afterEach(() => vi.unstubAllGlobals());

async function searchBackend(bodies: unknown[], options = {}) {
  const put: AnyAction[] = [];
  const fetch = vi.fn(async (_url: string) => ({ status: 500, json: async () => bodies.shift() }));
  vi.stubGlobal('fetch', fetch);
  const action = suggestionsActions.searchViaBackend('dr élan&co', options);
  const calls = { onSuccess: vi.fn(), onError: vi.fn() };
  const dispatch = (each: AnyAction) => put.push(each);
  await runSaga({ dispatch }, exportedSuggestionViaBackend, { ...action, ...calls }).toPromise();
  return { put, urls: fetch.mock.calls.map(([url]) => url), ...calls };
}

it('asks the web front for both groups of kinds and shows the joined hits', async () => {
  const bodies = [[result('speciality', 1, 2)], [result('practitioner', 3, 1)]];
  const { put, urls, onSuccess } = await searchBackend(bodies, { url: 'https://front.test', isDemo: true });
  const start = 'https://front.test/_search?q=dr%20%C3%A9lan%26co';
  expect(urls).toEqual([
    `${start}&type=speciality&type=expertise&isDemo`,
    `${start}&type=practitioner&type=center&isDemo`,
  ]);
  expect(put).toHaveLength(1);
  const { items } = suggestionsReducer(undefined, put[0]!);
  expect(items.map(({ id }) => id)).toEqual(['speciality0', 'practitioner0', 'practitioner1']);
  expect(onSuccess).toHaveBeenCalledWith(put[0]!.payload);
});

it('gives no partial list when one answer is no list of results', async () => {
  const { put, onError } = await searchBackend([[result('speciality', 1, 2)], { message: 'down' }]);
  expect(put).toEqual([{ type: 'SUGGEST_SEARCH_VIA_BACKEND_FAILED' }]);
  expect(onError).toHaveBeenCalledOnce();
});

it('finds the picked hit by short name or by id, and keeps a shortcut that is no hit', () => {
  const payload = [
    { objectID: 's1', objectType: 'speciality', name: 'Dentiste', shortName: 'dentiste' },
    { objectID: 'p1', objectType: 'practitioner', firstName: 'Ana', lastName: 'Roy' },
  ];
  const state = suggestionsReducer(undefined, { type: 'SUGGEST_SEARCH_SUCCESS', payload });
  const pick = (item: object) => suggestionsReducer(state, suggestionsActions.setItem(item)).item;
  expect(pick({ objectType: 'speciality', shortName: 'dentiste' })?.id).toBe('s1');
  expect(pick({ objectType: 'practitioner', id: 'p1' })?.label).toBe('Ana Roy');
  expect(pick({ objectType: 'speciality', shortName: 'ophtalmologue' })).toEqual({
    objectType: 'speciality',
    shortName: 'ophtalmologue',
  });
});
