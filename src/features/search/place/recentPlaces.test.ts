/*
 * Checks `withPlace` with cities written as words in one string, so a case reads as list before,
 * place chosen, list after.
 */
import { expect, it } from 'vitest';
import { withPlace } from './recentPlaces';

/**
 * The city doubles as the id that `withPlace` compares.
 */
const place = (city: string) => ({ id: city || undefined, city });

it.each([
  ['a new place goes to the front, the oldest goes', 'Lyon Paris Nantes', 'Brest', 'Brest Lyon Paris'],
  ['a known one moves to the front', 'Lyon Paris Nantes', 'Paris', 'Paris Lyon Nantes'],
  ['one without a city is not kept', 'Lyon Paris', '', 'Lyon Paris'],
])('%s', (_, recents, current, kept) => {
  const next = withPlace(recents.split(' ').map(place), place(current));
  expect(next.map(({ city }) => city).join(' ')).toBe(kept);
});
