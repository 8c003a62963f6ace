import { act, render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { expect, it, vi } from 'vitest';
import { useAppState } from './useAppState';

it('tells once that the user is back after a long absence', () => {
  vi.useFakeTimers();
  const store = createStore((_state: unknown, action: { type: string }) => ({
    global: { appState: action.type.startsWith('@@') ? 'active' : action.type },
  }));
  const seen: [isActive: boolean, isNowActive: boolean][] = [];
  const Screen = () => {
    const { isActive, isNowActive } = useAppState();
    seen.push([isActive, isNowActive]);
    return null;
  };
  render(
    <Provider store={store}>
      <Screen />
    </Provider>,
  );
  const leaveFor = (milliseconds: number) => {
    act(() => void store.dispatch({ type: 'background' }));
    vi.advanceTimersByTime(milliseconds);
    seen.length = 0;
    act(() => void store.dispatch({ type: 'active' }));
    return seen.map(([, isNowActive]) => isNowActive);
  };

  expect(leaveFor(30_000)).not.toContain(true);
  expect(leaveFor(30_001).filter(Boolean)).toHaveLength(1);
  expect(seen.at(-1)).toEqual([true, false]);
  vi.useRealTimers();
});
