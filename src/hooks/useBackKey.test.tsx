import { renderHook } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { useBackKey } from './useBackKey';

const listeners = vi.hoisted(() => [] as (() => boolean)[]);
vi.mock('react-native', () => ({
  Platform: { OS: 'android' },
  BackHandler: {
    addEventListener: (_event: string, listener: () => boolean) => {
      listeners.push(listener);
      return { remove: () => listeners.splice(listeners.indexOf(listener), 1) };
    },
  },
}));

it('asks an overlay that opens before the screen below it', () => {
  const { rerender, unmount } = renderHook(({ isOpen }) => useBackKey(() => isOpen, isOpen), {
    initialProps: { isOpen: false },
  });
  const screenBelow = () => false;
  listeners.push(screenBelow);
  rerender({ isOpen: true });
  expect(listeners.at(-1)?.()).toBe(true);
  unmount();
  expect(listeners).toEqual([screenBelow]);
});
