import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider, useSelector } from 'react-redux';
import { combineReducers, createStore } from 'redux';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { useSharedHookPermissions } from '@/hooks/useSharedHookPermissions';
import { systemPermissions } from '@/platform/permissions';
import type { PermissionStatus, SystemPermission } from '@/platform/permissions/types';
import { ReduxStore } from '@/services/handles';
import {
  permissionCheck,
  permissionRequest,
  PERMISSIONS_KELVO,
  refreshPermissions,
  type PermissionDescriptor,
} from '@/services/permissions';
import { killBottomSheet, overlayReducers } from '@/store/slices/overlay';
import { permissionsReducer, resetPermissionStopAsking } from '@/store/slices/permissions';
import type { RootState } from '@/store/types';

vi.mock('@/models/session', () => ({ createToken: (token: string) => ({ type: 'TOKEN', token }) }));

const { MICRO, CAMERA, LOCATION } = PERMISSIONS_KELVO;
let statuses: Partial<Record<SystemPermission, PermissionStatus>>;
const store = () => ReduxStore.current!;

beforeEach(() => {
  vi.useFakeTimers();
  statuses = {};
  vi.spyOn(systemPermissions, 'check').mockImplementation(async (kind) => statuses[kind] ?? 'denied');
  vi.spyOn(systemPermissions, 'request').mockImplementation(async (kind) => (statuses[kind] = 'granted'));
  vi.spyOn(systemPermissions, 'openSettings').mockResolvedValue(undefined);
  const reducer = combineReducers({ overlay: overlayReducers, permissions: permissionsReducer });
  ReduxStore.current = createStore(reducer) as unknown as typeof ReduxStore.current;
});

afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

/** In steps, since effects run at the end of each. */
async function pass(milliseconds: number) {
  for (let left = milliseconds; left > 0; left -= 50) {
    await act(() => vi.advanceTimersByTimeAsync(Math.min(left, 50)));
  }
}
const press = (text: string) => act(async () => void fireEvent.click(screen.getByText(text)));

/** Draws the root sheet as its host does, which takes it away 400 ms after it was hidden. */
function Sheet() {
  const sheet = useSelector((state: RootState) => state.overlay.bottomSheetV2);
  if (sheet && sheet.indexToSnap === -1) setTimeout(() => store().dispatch(killBottomSheet()), 400);
  return sheet && sheet.triggerOpen ? sheet.content : null;
}

function Screen({ list }: { list: PermissionDescriptor[] }) {
  useSharedHookPermissions(list);
  return <Sheet />;
}

const screenAsking = (...list: PermissionDescriptor[]) => (
  <Provider store={store()}>
    <Screen list={list} />
  </Provider>
);

it.each([
  ['granted', -1],
  ['denied', false],
  ['blocked', true],
  ['limited', true],
  ['unavailable', true],
] as const)('a permission that is %s gives %s', async (status, answer) => {
  statuses.camera = status;
  expect(await permissionCheck('camera')).toBe(answer);
});

it('explains each permission of a screen in turn, and asks the system half a second after "Suivant"', async () => {
  statuses.location = 'granted';
  const { rerender } = render(screenAsking(MICRO, LOCATION, CAMERA));
  await pass(899);
  expect(screen.queryByText('Micro')).toBeNull();
  await pass(1);
  expect(screen.getByText('Micro')).toBeTruthy();

  await press('Suivant');
  await pass(499);
  expect(systemPermissions.request).not.toHaveBeenCalled();
  await pass(1);
  expect(vi.mocked(systemPermissions.request).mock.calls).toEqual([['microphone']]);
  expect(screen.getByText('Caméra')).toBeTruthy();
  expect(store().getState().permissions.status.MICRO).toBe(true);

  await press('Ne plus me demander');
  rerender(screenAsking(MICRO, LOCATION, CAMERA));
  await pass(5000);
  expect(systemPermissions.request).toHaveBeenCalledOnce();
  expect(store().getState().permissions.stopAsking).toEqual({ CAMERA: true });
  expect(screen.queryByText('Caméra')).toBeNull();
});

it('goes on to the next permission when the user drags the sheet shut', async () => {
  render(screenAsking(MICRO, CAMERA));
  await pass(900);
  await act(async () => void store().dispatch(killBottomSheet()));
  await pass(400);
  expect(screen.getByText('Caméra')).toBeTruthy();
});

it('leads to the settings when only they can grant a permission', async () => {
  statuses.camera = 'blocked';
  render(screenAsking());
  expect(await permissionRequest(CAMERA)).toBe(true);
  await pass(400);
  await press('Suivant');
  await pass(500);
  expect(systemPermissions.openSettings).toHaveBeenCalledOnce();
  expect(systemPermissions.request).not.toHaveBeenCalled();
});

it('asks again for an unwanted permission only after the screen allowed it', async () => {
  render(screenAsking());
  await permissionRequest(CAMERA);
  await pass(400);
  await press('Ne plus me demander');
  await pass(400);
  expect(await permissionRequest(CAMERA)).toBe(false);
  store().dispatch(resetPermissionStopAsking('CAMERA'));
  expect(await permissionRequest(CAMERA)).toBe(true);
});

it('registers the device for push notifications once they are allowed', async () => {
  vi.spyOn(systemPermissions, 'getDeviceToken').mockResolvedValue('device-1');
  const dispatch = vi.spyOn(store(), 'dispatch');
  render(screenAsking());
  await permissionRequest(PERMISSIONS_KELVO.PUSH);
  await pass(400);
  await press('Suivant');
  await pass(500);
  expect(dispatch).toHaveBeenCalledWith({ type: 'TOKEN', token: 'device-1' });
});

it('stores the statuses when they changed, and none of them when one cannot be read', async () => {
  statuses.photos = 'limited';
  await refreshPermissions();
  const stored = store().getState().permissions;
  expect(stored.status).toEqual({
    MICRO: false,
    CAMERA: false,
    LOCATION: false,
    CALENDAR: false,
    PHOTO: true,
    PUSH: false,
  });
  await refreshPermissions();
  expect(store().getState().permissions).toBe(stored);
  vi.mocked(systemPermissions.check).mockRejectedValueOnce(new Error('busy'));
  statuses.camera = 'granted';
  await refreshPermissions();
  expect(store().getState().permissions).toBe(stored);
});
