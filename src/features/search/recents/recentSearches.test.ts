import { expect, it } from 'vitest';
import type { RecentSearchEntry } from '@/store/slices/mainSearch';
import { withSearch } from './recentSearches';

/** "Cardiologue, Lyon", "Cardiologue" before a place is chosen, "#7" for the card 7. */
const entry = (text: string): RecentSearchEntry => {
  const [name = '', label] = text.split(', ');
  const entity = name.startsWith('#')
    ? { id: name, type: 'PRACTITIONER', getName: () => name }
    : { name, objectType: 'speciality' };
  return { entity, addresse: label ? { label } : false };
};
const textOf = ({ entity, addresse }: RecentSearchEntry) =>
  [entity.name ?? entity.id, addresse && addresse.label].filter(Boolean).join(', ');

it.each([
  [['Cardio', 'Cardio, A'], ['Cardio, A']],
  [
    ['Cardio, A', 'Pédiatre, A', 'Cardio, A'],
    ['Cardio, A', 'Pédiatre, A'],
  ],
  [
    ['Cardio, A', 'Cardio, B'],
    ['Cardio, B', 'Cardio, A'],
  ],
  [
    ['1, A', '2, A', '3, A', '4, A'],
    ['4, A', '3, A', '2, A'],
  ],
  [
    ['#1, A', '2, A', '#1, B'],
    ['#1, B', '2, A'],
  ],
])('keeps the last searches: %j', (searches, kept) => {
  const recents = searches.map(entry).reduce(withSearch, []);
  expect(recents.map(textOf)).toEqual(kept);
});

it('keeps neither a suggested practitioner nor what has no name', () => {
  const recents = [entry('Cardio')];
  const suggestion = { entity: { objectType: 'practitioner', name: 'Jeanne Martin' } };
  expect(withSearch(recents, suggestion)).toBe(recents);
  expect(withSearch(recents, { entity: { type: 'CENTER', getName: () => '' } })).toBe(recents);
});
