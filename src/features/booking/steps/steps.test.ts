import { expect, it } from 'vitest';
import { CardHcd } from '@/models/CardHcd';
import { groupReasons, waysOf } from './reasons';
import { markersOf, offeredPractitioners } from './sites';
import { findSpecialities } from './specialities';

it('offers the reasons that patients may book, by group and place', () => {
  const reasons = [
    { id: 'late', position: 5, groupName: 'Suivi', isVisibleOnline: true },
    { id: 'hidden', position: 0, groupName: 'Bilan', isVisibleOnline: false },
    { id: 'own', position: 1, isVisibleOnline: true, isVisibleForProOnly: true },
    { id: 'plain', position: 3, groupName: '', isVisibleOnline: true },
    { id: 'early', position: 2, groupName: 'Suivi', isVisibleOnline: true },
  ];
  const groups = groupReasons(reasons).map(({ title, reasons: members }) => [
    title,
    members.map(({ id }) => id),
  ]);
  expect(groups).toEqual([
    ['Suivi', ['early', 'late']],
    ['Autres motifs', ['plain']],
  ]);
});

it.each([
  ['PHYSICAL', ['PHYSICAL']],
  ['PHYSICAL_OR_TELECONSULTATION', ['PHYSICAL', 'TELECONSULTATION']],
  ['HOMEVISIT', []],
  [undefined, []],
])('a reason of the type %s is taken as %j', (consultationType, ways) => {
  expect(waysOf({ consultationType })).toEqual(ways);
});

it('finds a speciality without its accents', () => {
  const specialities = [{ name: 'Pédiatre' }, { name: 'Médecin généraliste' }];
  expect(findSpecialities(specialities, 'PEDI')).toEqual([{ name: 'Pédiatre' }]);
  expect(findSpecialities(specialities, '')).toEqual(specialities);
});

const cardWith = (settings: object) => new CardHcd({ settings });
const open = cardWith({ isOnlineAppointment: true, isVisibleOnline: true });
const hidden = cardWith({ isOnlineAppointment: true, isVisibleOnline: false });

it.each([
  ['nobody takes the reason by video', [open, hidden], 'TELECONSULTATION', false, []],
  ['the centre assigns somebody', [hidden], 'PHYSICAL', true, []],
  ['one of two can be chosen', [hidden, open], 'PHYSICAL', true, [open]],
])('%s', (_case, cards, way, isBookable, offered) => {
  expect(offeredPractitioners(cards, way)).toEqual({ isBookable, offered });
});

it('marks the sites whose place is known', () => {
  const known = { name: 'Site', publicInformation: { address: { location: { x: 2.35, y: 48.85 } } } };
  expect(markersOf([new CardHcd({}), new CardHcd(known)])).toMatchObject([
    { id: '1', longitude: 2.35, latitude: 48.85, label: 'Site' },
  ]);
});
