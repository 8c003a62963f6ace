import { Linking, Platform } from 'react-native';
import { afterEach, expect, it, vi } from 'vitest';
import { phoneCall } from './device';

afterEach(() => {
  vi.restoreAllMocks();
});

it.each([
  ['android', 'tel:0199000000'],
  ['ios', 'telprompt:0199000000'],
] as const)('dials on %s', (system, address) => {
  vi.spyOn(Platform, 'OS', 'get').mockReturnValue(system);
  const open = vi.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  void phoneCall('01 99 00 00 00');
  expect(open).toHaveBeenCalledWith(address);
});
