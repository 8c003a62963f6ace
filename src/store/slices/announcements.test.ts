import { expect, it } from 'vitest';
import { announcementReducer } from './announcements';

const reducer = announcementReducer();
const initial = reducer(undefined, { type: 'X' });

it.each([
  [
    'a service down',
    { service: 'MOBILE_PATIENT', channel: 'maintenance', status: false },
    { ...initial, maintenance: { ...initial.maintenance, MOBILE_PATIENT: false } },
  ],
  [
    'encryption off',
    { service: 'ANY', channel: 'encryption', status: false },
    { ...initial, encryption: false },
  ],
  ['another channel', { service: 'MOBILE_PATIENT', channel: 'addressServerUrl', url: 'u' }, initial],
])('takes an announcement of %s', (_case, payload, state) => {
  expect(reducer(initial, { type: 'ANNOUNCEMENT', payload })).toEqual(state);
});
