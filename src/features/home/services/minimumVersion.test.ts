import { Linking, Platform } from 'react-native';
import { afterEach, expect, it, vi } from 'vitest';
import { asyncActions } from '@core/serial/asyncActions';
import { ReduxStore } from '@/services/handles';
import { configGlobalMiniumAppVersion } from './minimumVersion';

vi.mock('@core/serial/asyncActions');
vi.mock('@/config/appManifest', () => ({ appManifest: { version: '2.3.7' } }));

afterEach(() => vi.restoreAllMocks());

it.each([
  ['2.3.8', false],
  ['2.4.0', false],
  ['2.3.7', true],
  ['2.3', true],
  ['2.2.9', true],
  ['', true],
  [undefined, true],
])('with %s required, the app may go on: %s', async (patientRequiredVersionIOS, isRecent) => {
  vi.spyOn(Platform, 'OS', 'get').mockReturnValue('ios');
  const open = vi.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  const dispatch = vi.fn();
  ReduxStore.current = { dispatch } as never;
  vi.mocked(asyncActions).mockResolvedValue({
    patientRequiredVersionIOS,
    patientRequiredVersionAndroid: '9.0.0',
  });

  expect(await configGlobalMiniumAppVersion()).toBe(isRecent);
  expect(dispatch).toHaveBeenCalledTimes(isRecent ? 0 : 1);
  if (isRecent) return;
  const { data } = dispatch.mock.calls[0]![0].payload;
  data.onPress();
  expect(open).toHaveBeenCalledWith(expect.stringContaining('apps.apple.com'));
  // The way to the store is the only one.
  expect(data).toMatchObject({ canDismiss: false });
  expect(dispatch).toHaveBeenCalledTimes(1);
});
