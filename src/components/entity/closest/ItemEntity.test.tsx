/*
 * Renders one card per case and checks whether a text is found. A pharmacy is expected to drop the
 * notice of unavailability but to keep a real slot, and a waiting room without a count to read as
 * empty.
 */
import { render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { CardHcd } from '@/models/CardHcd';
import { startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { ItemEntity, type ItemEntityProps } from './ItemEntity';

const card = (speciality: string) =>
  new CardHcd({ type: 'CENTER', center: { speciality: { name: speciality } } });

it.each<[string, Partial<ItemEntityProps>, RegExp, boolean]>([
  ['a centre', { closest: 'NOBOOKING' }, /indisponible/, true],
  ['a pharmacy', { closest: 'NOBOOKING' }, /indisponible/, false],
  ['a pharmacy that vaccinates', { closest: Date.now() }, /partir du/, true],
  ['a waiting room that nobody counts', { tlc: true }, /^Salle d'attente vide/, true],
])('tells of %s what it can know: %j', (who, props, text, isTold) => {
  startStore();
  // The label is also input: one that contains "pharmacy" makes the card a pharmacy, so rewording
  // a label can change what its case tests.
  const item = card(who.includes('pharmacy') ? 'Pharmacie' : 'Dentiste');
  render(<ItemEntity item={item} onItemPress={() => {}} {...props} />, { wrapper: WithStore });
  expect(screen.queryByText(text) !== null).toBe(isTold);
});
