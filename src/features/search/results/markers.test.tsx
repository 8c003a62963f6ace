/*
 * Checks which results markerOf puts on the map and what their markers carry.
 */
import { expect, it } from 'vitest';
import { CardHcd } from '@/models/CardHcd';
import { markerOf } from './markers';

const at = (location?: object) => ({ publicInformation: { address: { location } } });

// The record's x is the longitude and y the latitude. toMatchObject compares just the listed
// fields, so the label and isSelected are left unchecked.
it('names a centre by itself, and a pharmacy by its own pin', () => {
  const center = { name: 'Pharmacie du Port', speciality: { name: 'Pharmacie' } };
  const card = new CardHcd({ id: '7', type: 'CENTER', center, ...at({ x: 4.8, y: 45.7 }) });
  expect(markerOf(card)).toMatchObject({
    id: 'map-marker-7',
    kind: 'pharmacy',
    latitude: 45.7,
    longitude: 4.8,
    callout: { title: 'Pharmacie du Port', description: 'Pharmacie' },
  });
});

// The records lack, in turn, both id and place, the place, a real position, and the id.
it.each([[{}], [{ id: '7' }], [{ id: '7', ...at({ x: 0, y: 0 }) }], [at({ x: 4.8, y: 45.7 })]])(
  'puts no marker in the ocean, nor one for nobody: %j',
  (record) => expect(markerOf(new CardHcd(record))).toBeUndefined(),
);
