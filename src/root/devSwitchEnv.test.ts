import { combineReducers, createStore, type Store } from 'redux';
import { afterEach, expect, it, vi } from 'vitest';
import { ReduxStore } from '@/services/handles';
import { devReducer } from '@/store/slices/dev';
import type { RootState } from '@/store/types';
import { devSwitchEnv } from './devSwitchEnv';

afterEach(() => {
  vi.useRealTimers();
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
