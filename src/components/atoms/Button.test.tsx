/*
 * Tests when a `Button` accepts a press, what it reports and how it looks while disabled. Fake
 * timers stand in for the lock's waiting time, and one shared list records reports and actions in
 * the order they happen.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Button } from './Button';

/**
 * The mock below is moved above the imports, so the list it writes to must be hoisted too.
 */
const calls = vi.hoisted(() => [] as string[]);
vi.mock('@/services/analytics', () => ({ trackEvent: (id: string) => calls.push(`report ${id}`) }));

beforeEach(() => {
  vi.useFakeTimers();
  // Emptied in place, because the mock holds on to this very array.
  calls.length = 0;
});
afterEach(() => vi.useRealTimers());

const press = () => fireEvent.click(screen.getByRole('button'));
const wait = (milliseconds: number) => act(() => vi.advanceTimersByTime(milliseconds));

// A lock of 0 means the default of 2000, not no lock, so a press after 500 ms is still ignored.
it.each([
  { mutexTime: undefined, pause: 500, accepted: 1 },
  { mutexTime: undefined, pause: 2100, accepted: 2 },
  { mutexTime: 0, pause: 500, accepted: 1 },
  { mutexTime: 5000, pause: 3000, accepted: 1 },
])(
  'takes $accepted of two presses $pause ms apart with a lock of $mutexTime',
  ({ mutexTime, pause, accepted }) => {
    const onPress = vi.fn();
    render(<Button text="Payer" mutexTime={mutexTime} onPress={onPress} />);
    press();
    wait(pause);
    press();
    expect(onPress).toHaveBeenCalledTimes(accepted);
  },
);

it('reports a press before it acts, and neither while busy or disabled', () => {
  const onPress = () => void calls.push('act');
  const { rerender } = render(<Button testID="Pay" text="Payer" onPress={onPress} loading={42.3} />);
  press();
  expect(calls).toEqual([]);
  expect(screen.getByRole('button').textContent).toContain('(43%)');

  rerender(<Button testID="Pay" text="Payer" onPress={onPress} disabled />);
  press();
  expect(calls).toEqual([]);

  // A `loading` of 0 counts as idle. No waiting is needed, as refused presses return before they
  // set the lock.
  rerender(<Button testID="Pay" text="Payer" onPress={onPress} loading={0} />);
  press();
  expect(calls).toEqual(['report Pay', 'act']);
});

it('is grey while disabled whatever its variant, and has its colour back afterwards', () => {
  const background = () => getComputedStyle(screen.getByRole('button')).backgroundColor;
  const { rerender } = render(<Button text="Payer" cta />);
  const enabled = background();
  rerender(<Button text="Payer" cta disabled disabledColor="rgb(1, 2, 3)" />);
  expect(background()).toBe('rgb(1, 2, 3)');
  rerender(<Button text="Payer" cta />);
  expect(background()).toBe(enabled);
});
