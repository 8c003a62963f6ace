/*
 * Runs the backup worker as a real saga against a mocked platform client and a mocked `fetch`, and
 * checks the actions it puts and the addresses it requests. The cases cover which source answers,
 * how failures are reported and what a cancellation does.
 */
import { runSaga } from 'redux-saga';
import { afterEach, expect, it, vi } from 'vitest';
import type { AnyAction, AnyRecord } from '../types';
import type { RestLike } from '../workers/types';
import { addressBackup } from './backupWorker';

const map = { url: 'https://map.test/v5', accessToken: 'T' };
const city = { type: 'CITY', name: 'Lyon', postCode: '69000', code: '69123', location: { type: 'Point' } };

/**
 * Starts the worker and returns at once with the collected actions and the task; a test awaits the
 * task before it looks at the results. An Error given as `items` makes the platform request
 * reject.
 */
function run(action: AnyAction, items: AnyRecord[] | Error, mapAnswer: unknown) {
  const put: AnyAction[] = [];
  const runQueryCrud = vi.fn(async () => {
    if (items instanceof Error) throw items;
    return { data: { items } };
  });
  const fetch = vi.fn(async (_url: string, _options: RequestInit) => ({ json: async () => mapAnswer }));
  vi.stubGlobal('fetch', fetch);
  const client = { runQueryCrud } as unknown as RestLike;
  const task = runSaga({ dispatch: (each: AnyAction) => put.push(each) }, addressBackup(map), client, action);
  return { put, runQueryCrud, fetch, task };
}

afterEach(() => vi.unstubAllGlobals());

const mapPlace = { id: 'm1', place_name: 'Lyon, France', geometry: { coordinates: [4.8, 45.7] } };

// The localities answer only the first row, where the region is filtered out. An empty answer and
// a failure both lead on to the map, and without `municipality` among the kinds the platform is
// not asked. A map place without a postcode shows its coordinates instead.
it.each([
  { type: 'municipality', items: [{ type: 'REGION' }, city], by: 'localities', zip: '69000' },
  { type: ['', 'municipality'], items: [], by: 'map', zip: '[4.8, 45.7]' },
  { type: 'municipality', items: new Error('down'), by: 'map', zip: '[4.8, 45.7]' },
  { type: 'region+department', items: [city], by: 'map', zip: '[4.8, 45.7]' },
  { type: undefined, items: [city], by: 'map', zip: '[4.8, 45.7]' },
])('a search of $type is answered by the $by', async ({ type, items, by, zip }) => {
  const action = { type: 'SEARCH_ADDRESS_BACKUP', payload: { q: 'lyon 3/b', limit: 20, type } };
  const { put, fetch, task } = run(action, items, { features: [mapPlace] });
  await task.toPromise();
  expect(put).toEqual([{ type: 'SEARCH_ADDRESS_BACKUP_SUCCESS', query: {}, payload: [expect.anything()] }]);
  const [place] = put[0]!.payload;
  // The locality has no id of its own, so its code 69123 serves as one.
  expect(place.properties).toMatchObject({ postcode: zip, id: by === 'map' ? 'm1' : '69123' });
  // The space and the slash are encoded, so "3/b" does not split the path. When the localities
  // answer, the map gets no request.
  expect(fetch.mock.calls.map(([url]) => url)).toEqual(
    by === 'map' ? ['https://map.test/v5/mapbox.places/lyon%203%2Fb.json?access_token=T&country=fr'] : [],
  );
});

it('finds a position on the map, and reports an answer without places as a failure', async () => {
  const action = { type: 'REVERSE_ADDRESS_BACKUP', payload: { long: 4.8, lat: 45.7, type: 'street' } };
  const found = run(action, [], { features: [mapPlace] });
  await found.task.toPromise();
  // The longitude comes before the latitude.
  expect(found.fetch.mock.calls[0]![0]).toContain('/mapbox.places/4.8,45.7.json?');
  expect(found.put[0]!.payload[0].properties).toEqual({ id: 'm1', label: 'Lyon, France', type: 'street' });

  // A refusal still arrives as readable JSON, so the missing list is what reveals it. The action
  // put carries no error.
  const refused = run(action, [], { message: 'Not Authorized' });
  await refused.task.toPromise();
  expect(refused.put).toEqual([{ type: 'REVERSE_ADDRESS_BACKUP_FAILED' }]);
});

it('aborts its request when a newer search takes over', () => {
  const { put, fetch, task } = run({ type: 'REVERSE_ADDRESS_BACKUP', payload: {} }, [], {});
  // The worker has run up to its request by now, because a saga runs synchronously until its first
  // pending promise.
  task.cancel();
  expect(fetch.mock.calls[0]![1].signal?.aborted).toBe(true);
  // A cancelled saga skips its `catch`, so neither a success nor a failure is put.
  expect(put).toEqual([]);
});
