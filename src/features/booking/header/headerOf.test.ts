import { expect, it } from 'vitest';
import { CardHcd } from '@/models/CardHcd';
import { tunnelReducer, type TunnelState } from '@/store/slices/tunnel';
import { headerOf } from './headerOf';

const dupont = { practitionerId: 'p1', firstName: 'Anne', lastName: 'Dupont' };
const practitioner = new CardHcd({ type: 'PRACTITIONER', professional: dupont, center: { name: 'Cabinet' } });
const center = new CardHcd({ type: 'CENTER', center: { name: 'Centre' } });
const slot = { id: '1', startDateTime: '2024-06-01T09:30:00Z', startDateInPractitionerTimeZone: '' };
const chosen = { practitioner: practitioner.json() };

it.each<[string, CardHcd, Partial<TunnelState>, object]>([
  ['nothing', practitioner, {}, { title: 'Anne DUPONT', subtitle: '', date: undefined }],
  [
    'nothing at a centre',
    center,
    { speciality: { name: 'Dentiste' } },
    { title: 'Centre', subtitle: 'Dentiste' },
  ],
  ['a practitioner of the centre', center, chosen, { title: 'Anne DUPONT' }],
  ['to be assigned by the centre', center, { ...chosen, isPratInvisible: true }, { title: 'Centre' }],
  [
    'a slot with a substitute',
    practitioner,
    { availability: { ...slot, substitute: { firstName: 'Léa', lastName: 'Roux' } } },
    { title: 'Anne DUPONT', substituteFullName: 'Léa Roux' },
  ],
])('sums up a booking with %s chosen', (_case, card, answers, header) => {
  const tunnel = { ...tunnelReducer(undefined, { type: '' }), ...answers };
  expect(headerOf(tunnel, card)).toMatchObject(header);
});

it("shows the slot's time on the clocks of the practice", () => {
  const tunnel = { ...tunnelReducer(undefined, { type: '' }), availability: slot };
  expect(headerOf(tunnel, practitioner).date?.format('HH:mm ddd DD')).toBe('11:30 sam. 01');
});
