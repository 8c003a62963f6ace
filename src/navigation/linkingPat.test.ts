import { afterEach, expect, it, vi } from 'vitest';
import { account, startStore } from '@/testing/testStore';
import { User } from '@/models/User';
import { messageConfirm } from '@/services/messages';
import { sharedActions } from '@/store/resourceActions';
import { showOverlay } from '@/store/slices/overlay';
import { followLink } from './linkingPat';
import { navigation } from './navigation';

const modal = 'AppointmentDetailsModal';

afterEach(() => void vi.useRealTimers());

it.each([
  ['https://kelvo.fr/appointment/42', modal, { itemId: '42' }],
  ['https://kelvo.fr/appointment/42/', modal, { itemId: '42' }],
  ['https://kelvo.fr/appointment/42/cancel?from=sms', modal, { itemId: '42' }],
  [
    'https://kelvo.fr/change-email-confirmation?validation=a+b%3D&userId=7',
    'CONGRATS_CHANGED_EMAIL',
    { validation: 'a+b=', userId: '7' },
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

it('takes a question and a sheet along with the page that they are about', () => {
  vi.spyOn(navigation, 'navigate').mockReset();
  const { dispatch, getState } = startStore();
  const cancelAppointment = vi.fn();
  messageConfirm('confirm_delete_appointment', cancelAppointment);
  dispatch(showOverlay('actionSheet', { delete: { text: 'Supprimer la carte' } }));
  followLink('https://kelvo.fr/appointment/42');
  expect(getState().overlay).toMatchObject({ modal: false, actionSheet: false });
  expect(cancelAppointment).not.toHaveBeenCalled();
});

it.each([
  ['missing', 'appointment/42', 'home', 2],
  ['expired', 'appointment/42', 'home', 2],
  ['missing, and the patient signs in for a booking', 'tlc/12/34', 'appointment_tunnel', 1],
  ['missing and needed by nobody', 'change-email-confirmation?validation=a&userId=7', 'home', 1],
  ['valid until the patient signs out', 'appointment/42', 'home', 1],
])('the login is %s: %s', (login, path, routeAfterLogin, times) => {
  vi.useFakeTimers();
  const navigate = vi.spyOn(navigation, 'navigate').mockReset();
  vi.spyOn(navigation, 'getRouteName').mockReturnValue(routeAfterLogin);
  const { dispatch } = startStore();
  const setUser = (user: User | null) => dispatch(sharedActions.usersLoginActions.setItem(user));
  const patient = new User(account);
  if (!login.startsWith('missing')) setUser(patient);
  followLink(`https://kelvo.fr/${path}`);
  if (login.startsWith('valid')) vi.advanceTimersByTime(60_000);
  setUser(null);
  vi.advanceTimersByTime(60_000);
  for (const user of [patient, null, patient]) {
    setUser(user);
    vi.advanceTimersByTime(1000);
  }
  expect(navigate).toHaveBeenCalledTimes(times);
});
