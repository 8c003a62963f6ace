/*
 * Checks the address search from the action to the state: cleaning the text, merging the answers
 * of several kinds, completing municipalities and reducing the result. The request functions are
 * mocks that the tests pass in, while the postcode tables and the locality search are the real
 * modules.
 */
import { expect, it, vi } from 'vitest';
import { addressesActions } from './addressesActions';
import { addressesReducer, initialState } from './addressesSlice';
import { reverseAddresses, searchAddresses } from './addressServer';
import type { PlaceProperties } from './place';

/**
 * Wraps bare properties in the shape of an address server answer, so a test names only the fields
 * it is about.
 */
const places = (...properties: PlaceProperties[]) => ({
  data: { features: properties.map((each) => ({ properties: each })) },
});
const localities = (...items: object[]) => vi.fn().mockResolvedValue({ data: { items } });
/**
 * Stands for the platform where its answer does not matter: these searches are light, have no
 * municipality or end before the platform is asked.
 */
const silent = vi.fn();

// Apostrophes, straight or curly, and full stops go, while accents, ligatures, commas and hyphens
// stay. The no-break space counts as white space, so the pattern keeps it and the trim removes it.
it.each([
  ["l'Église St-Jean, Paris.", 'lÉglise St-Jean, Paris'],
  ['  12 rue de l’Œuvre\u00a0', '12 rue de lŒuvre'],
  ['…!?/', ''],
])('cleans "%s"', (text, q) => {
  // The given limit replaces the default of 20.
  expect(addressesActions.search(text, { limit: 5 }).payload).toEqual({ q, limit: 5 });
});

it('keeps the relevant places of every kind, each once, the best first', async () => {
  const server = vi
    .fn()
    .mockResolvedValue(
      places({ id: 1, score: 0.6 }, { id: 2, score: 0.5 }, { id: 3, score: 0.8 }, { id: 1, score: 0.9 }),
    );
  const action = addressesActions.search('bretagne', {
    type: ['street', 'region+department'],
    isLight: true,
  });
  const { data } = await searchAddresses(server, silent, action);
  // Id 2 goes because 0.5 is not above the threshold. Id 1 keeps its first entry with 0.6, not the
  // later one with 0.9, and so comes after id 3 with 0.8.
  expect(data.map(({ properties }) => properties.id)).toEqual(['53-BRETAGNE', 3, 1]);
  // Two kinds but one request: `region+department` is answered by `searchLocality`.
  expect(server).toHaveBeenCalledOnce();
  // The sent query holds a single kind and no `isLight`. The remaining arguments are not compared.
  expect(server.mock.calls[0]!.slice(0, 3)).toEqual([
    'SEARCH_ADDRESS',
    'search',
    { q: 'bretagne', limit: 20, type: 'street' },
  ]);
});

// Each row traces one source of the postcode. In the third, 00999 is smaller but does not begin
// with 01, so 01200 wins over 01500. In Corsica no postcode begins with 2A, so all of them
// compete, and numbers come out as text. In the last row the code finds no locality, so the
// postcode stays but the short name is overwritten with undefined.
it.each([
  {
    name: 'a city of arrondissements takes its city-wide postcode',
    place: { citycode: '75056', postcode: '75001' },
    locality: { code: '75056', postCodes: ['75002', '75001'], departmentCode: '75', shortName: 'PARIS' },
    expected: { postcode: '75000', shortName: 'PARIS' },
  },
  {
    name: 'the postcode table holds over the platform',
    place: { citycode: '13212', postcode: '13001' },
    locality: { code: '13212', postCodes: ['13001', '13002'], departmentCode: '13', shortName: 'M12' },
    expected: { postcode: '13012', shortName: 'M12' },
  },
  {
    name: 'the smallest postcode of the own department',
    place: { citycode: '01004', postcode: '1' },
    locality: { code: '01004', postCodes: ['00999', '01500', '01200'], departmentCode: '01', shortName: 'A' },
    expected: { postcode: '01200', shortName: 'A' },
  },
  {
    name: 'the smallest of all in Corsica',
    place: { citycode: '2A999', postcode: '20100' },
    locality: { code: '2A999', postCodes: [20170, 20137], departmentCode: '2A', shortName: 'A' },
    expected: { postcode: '20137', shortName: 'A' },
  },
  {
    name: 'a municipality that the platform does not know keeps its postcode',
    place: { citycode: '01001', postcode: '01400', shortName: 'OLD' },
    locality: { code: 'other' },
    expected: { postcode: '01400', shortName: undefined },
  },
])('completes municipalities: $name', async ({ place, locality, expected }) => {
  // The score of 1 lifts the place over the threshold, so that it reaches the completion.
  const server = vi.fn().mockResolvedValue(places({ id: 1, score: 1, type: 'municipality', ...place }));
  const api = localities(locality);
  const { data } = await searchAddresses(server, api, addressesActions.search('ville', {}));
  expect(api.mock.calls[0]!.slice(0, 3)).toEqual([
    'GET_LIST',
    'pat-public/localities',
    { cityCodes: [place.citycode] },
  ]);
  expect(data[0]!.properties).toMatchObject(expected);
});

it('sends nothing without a text, and fails when one kind fails', async () => {
  // The first answer is an empty list, which is valid; the second has no list at all, which makes
  // the whole search fail. The search for "?" consumes neither, since its cleaned text is empty.
  const server = vi.fn().mockResolvedValueOnce(places()).mockResolvedValueOnce({ data: {} });
  expect(await searchAddresses(server, silent, addressesActions.search('?', {}))).toEqual({ data: [] });
  expect(server).not.toHaveBeenCalled();
  const both = addressesActions.search('lyon', { type: ['street', 'municipality'] });
  await expect(searchAddresses(server, silent, both)).rejects.toThrow();
});

it('takes a reverse answer without places as an empty one', async () => {
  const server = vi.fn().mockResolvedValue({ data: {} });
  expect(await reverseAddresses(server, addressesActions.reverse(2.3, 48.8))).toEqual({ data: [] });
});

it('keeps the earlier places over an empty answer, unless the search asked for all', () => {
  // One stored place is the starting point for all the checks below; each runs on this state and
  // not on the result of the one before.
  const found = { type: 'SEARCH_ADDRESS_SUCCESS', payload: places({ id: 7, label: 'Rue' }).data.features };
  const state = addressesReducer(initialState, found);
  const empty = { type: 'SEARCH_ADDRESS_SUCCESS', payload: [] };
  expect(addressesReducer(state, empty).items).toHaveLength(1);
  expect(addressesReducer(state, { ...empty, query: { skipFilter: true } }).items).toEqual([]);
  // The label comes from the stored item, as the action gives only an id. The trailing space is
  // added by `transformAddress`.
  expect(addressesReducer(state, addressesActions.setItem({ id: 7 })).item?.label).toBe('Rue ');
  // An id that is not among the items leaves the choice undefined, not null.
  expect(addressesReducer(state, addressesActions.setItem({ id: 8 })).item).toBeUndefined();
});
