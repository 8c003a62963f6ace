import { expect, it, vi } from 'vitest';
import { followLink } from './linkingPat';
import { navigation } from './navigation';

const modal = 'AppointmentDetailsModal';

it.each([
  ['https://kelvo.fr/appointment/42', modal, { itemId: '42' }],
  ['https://kelvo.fr/appointment/42/', modal, { itemId: '42' }],
  ['https://kelvo.fr/appointment/42/cancel?from=sms', modal, { itemId: '42' }],
  [
    'https://kelvo.fr/change-email-confirmation?validation=a&userId=7',
    'CONGRATS_CHANGED_EMAIL',
    { validation: 'a', userId: '7' },
  ],
  [
    'https://kelvo.fr/tlc/12/34?appointmentId=5',
    'tlc.tlc_find',
    { centerId: '12', practitionerId: '34', appointmentId: '5' },
  ],
  ['https://kelvo.fr/appointment', undefined, undefined],
  ['kelvo://appointment/42', undefined, undefined],
  ['/appointment/42', undefined, undefined],
  ['https://kelvo.fr/constructor', undefined, undefined],
])('%s opens %s', (address, route, params) => {
  const navigate = vi.spyOn(navigation, 'navigate').mockReset();
  followLink(address);
  expect(navigate.mock.calls).toEqual(route ? [[route, params]] : []);
});
