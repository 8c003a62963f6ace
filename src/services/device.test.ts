import { Linking, Platform } from 'react-native';
import { combineReducers, createStore, type Store } from 'redux';
import { afterEach, expect, it, vi } from 'vitest';
import { devReducer } from '@/store/slices/dev';
import type { RootState } from '@/store/types';
import { devSwitchEnv, formatFrenchPhoneNumber, phoneCall } from './device';
import { ReduxStore } from './handles';

afterEach(() => {
  vi.useRealTimers();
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

it.each([
  ['0612345678', '612345678'],
  ['+33612345678', '612345678'],
  ['+32470123456', '+32470123456'],
])('compares %s as %s', (typed, compared) => {
  expect(formatFrenchPhoneNumber(typed)).toBe(compared);
});

it('takes the navigation down twice when a developer changes the environment', () => {
  vi.useFakeTimers();
  const store = createStore(combineReducers({ dev: devReducer }));
  ReduxStore.current = store as unknown as Store<RootState>;
  const start = Date.now();
  const changes: [boolean, number][] = [];
  store.subscribe(() => {
    const isDown = store.getState().dev.RESET_NAVIGATION;
    if (changes.at(-1)?.[0] !== isDown) changes.push([isDown, Date.now() - start]);
  });

  devSwitchEnv('Staging');
  vi.runAllTimers();
  expect(changes).toEqual([
    [true, 0],
    [false, 150],
    [true, 450],
    [false, 600],
  ]);
});
