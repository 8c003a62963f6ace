import { expect, it, vi } from 'vitest';
import { websocketActions } from '@core/websocket/websocketActions';
import { resourceActions } from './resourceActions';
import { rootReducer } from './rootReducer';
import { gmsStatusAction } from './slices/deviceInfo';
import { connectionStatusAction, setAnythingInGlobalReducer, setAppVersion } from './slices/globalActions';
import { setMultiplePermissionStatus } from './slices/permissions';
import { incrementTlc } from './slices/stats';
import type { RootState } from './types';

vi.useFakeTimers();

const { pat, shared } = resourceActions;
const joined = { ...websocketActions.join('documents_7'), type: 'JOIN_ROOM_SUCCESS' };

it('keeps the live connection and the state of the platform over a logout, and nothing of the account', () => {
  const maintenance = {
    type: 'ANNOUNCEMENT',
    payload: { service: 'MOBILE_PATIENT', channel: 'maintenance', status: false },
  };
  const signedOut = rootReducer(undefined, { type: 'X' });
  const signedIn = [
    maintenance,
    joined,
    shared.usersActions.setItem({ id: 7 }),
    pat.paymentsActions.setItems([{ id: 1 }]),
    setAppVersion('2'),
    incrementTlc(),
  ].reduce(rootReducer, signedOut);
  expect(signedIn.users.item).toEqual({ id: 7 });

  const {
    websocket,
    announcements,
    authentication,
    core: _core,
    ...rest
  } = rootReducer(signedIn, {
    type: 'LOGOUT_APP',
  });
  expect({ websocket, announcements }).toEqual({
    websocket: signedIn.websocket,
    announcements: signedIn.announcements,
  });
  expect(announcements.maintenance.MOBILE_PATIENT).toBe(false);
  expect(authentication).toMatchObject({ loading: false, failure: false });
  expect(signedOut).toMatchObject(rest);
});

it('still knows the device after a logout', () => {
  const device = [
    setAnythingInGlobalReducer('appState', 'in front'),
    connectionStatusAction({ nodeAlgolia: false }),
    gmsStatusAction(false),
    setMultiplePermissionStatus({ LOCATION: true }),
  ].reduce<RootState | undefined>(rootReducer, undefined);
  expect(rootReducer(device, { type: 'LOGOUT_APP' })).toMatchObject({
    global: { appState: 'in front', connectionStatus: { nodeAlgolia: false } },
    deviceInfo: { hasGms: false },
    permissions: { status: { LOCATION: true } },
  });
});

it.each([
  ['documentsReceivedAppointmentActions', 'documentsReceivedAppointment'],
  ['centersTreeAction', 'centersTree'],
  ['centersActions', 'center-hcd'],
  ['hcdAvailabilitiesActions', 'hcd'],
] as const)('%s fill the slice %s alone', (set, slice) => {
  const before = rootReducer(undefined, { type: 'X' });
  const after = rootReducer(before, pat[set].setItems([{ id: 1 }, { id: 2 }]));
  const changed = Object.keys(after).filter((name) => after[name as 'users'] !== before[name as 'users']);
  expect(changed.filter((name) => name !== 'core')).toEqual([slice]);
  expect(after[slice].items.map(({ id }) => id)).toEqual([1, 2]);
});
