import { expect, it } from 'vitest';
import { transformAddress } from './place';
import { searchLocality } from './searchLocality';

const search = async (q: string) =>
  (await searchLocality({ q })).data.features.map(({ properties }) => properties);

it.each([
  { q: '13', ids: ['13-BOUCHES-DU-RHONE'] },
  { q: '2a', ids: ['2A-CORSE-DU-SUD'] },
  { q: '75', ids: [] },
  { q: 'bretagne', ids: ['53-BRETAGNE'] },
  { q: 'lyon', ids: [] },
  { q: 'Guadeloupe', ids: ['971-GUADELOUPE', '01-GUADELOUPE'] },
])('finds $ids for "$q" as perfect matches', async ({ q, ids }) => {
  const perfect = (await search(q)).filter(({ score = 0 }) => score > 0.99);
  expect(new Set(perfect.map(({ id }) => id))).toEqual(new Set(ids));
});

it('never offers the department of Paris in place of the city', async () => {
  expect((await search('paris')).map(({ id }) => id)).not.toContain('75-PARIS');
});

it('gives a region as an address without a position', async () => {
  const [region] = (await searchLocality({ q: 'bretagne' })).data.features;
  expect(transformAddress(region!)).toMatchObject({
    id: '53-BRETAGNE',
    label: 'Bretagne (53)',
    zipCode: '53',
    type: 'region',
    longitude: '',
    latitude: '',
  });
});
