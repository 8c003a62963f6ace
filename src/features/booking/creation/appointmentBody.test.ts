import { expect, it } from 'vitest';
import { CardHcd } from '@/models/CardHcd';
import { tunnelReducer, type TunnelState } from '@/store/slices/tunnel';
import { appointmentBody, bodyOfSeriesSlot } from './appointmentBody';

const slot = {
  id: 'slot',
  startDateTime: '2026-06-01T07:30:00Z',
  endDateTime: '2026-06-01T08:00:00Z',
  startDateInPractitionerTimeZone: '',
};
const substitute = { userId: 's', firstName: 'Léa', lastName: 'Roux' };
const tunnelWith = (answers: Partial<TunnelState>): TunnelState => ({
  ...tunnelReducer(undefined, { type: '' }),
  item: new CardHcd({ type: 'PRACTITIONER', professional: { practitionerId: 'own' }, center: { id: 'c1' } }),
  availability: slot,
  consultationReason: { id: 'chosen', selectedType: 'PHYSICAL' },
  patient: { id: 'p1' },
  ...answers,
});
const atCenter = {
  item: new CardHcd({ type: 'CENTER', center: { id: 'head' } }),
  center: { center: { id: 'site' } } as TunnelState['center'],
  practitioner: { practitionerId: 'of slot', professional: { practitionerId: 'earlier' } } as never,
};
const plain = {
  availabilityId: 'slot',
  startDate: slot.startDateTime,
  endDate: slot.endDateTime,
  practitionerId: 'own',
  centerId: 'c1',
  consultationReasonId: 'chosen',
  type: 'PHYSICAL',
  profileId: 'p1',
};

it.each<[string, Partial<TunnelState>, string | false, object]>([
  ['with the practitioner', {}, false, plain],
  ['at the chosen site', atCenter, false, { ...plain, practitionerId: 'of slot', centerId: 'site' }],
  [
    "for the slot's reason, with a substitute",
    { availability: { ...slot, consultationReasonId: 'of slot', substitute } },
    false,
    { ...plain, consultationReasonId: 'of slot', substituteData: substitute },
  ],
  ['in the place of another', {}, 'old', { ...plain, appointmentIdToDelete: 'old' }],
])('books %s', (_case, answers, replaced, body) => {
  expect(appointmentBody(tunnelWith(answers), replaced)).toEqual(body);
});

it.each([
  ['with the same practitioner, though the first slot had a substitute', undefined, 'own'],
  ['with somebody else', 'other', 'other'],
])('books a further appointment %s', (_case, holder, practitionerId) => {
  const tunnel = tunnelWith({ availability: { ...slot, substitute } });
  const next = { ...slot, id: 'next', practitionerId: holder };
  expect(bodyOfSeriesSlot(tunnel, next)).toEqual({ ...plain, availabilityId: 'next', practitionerId });
});
