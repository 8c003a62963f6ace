/*
 * Drives Timer with a fake clock and a fake app state, and reads the result from its text and its
 * end call-back. The tests cover a countdown that began in the past, one that repeats, one of an
 * odd length, and the jump forward after the app was away. Time moves through `wait`, which fires
 * the ticks, or through `setSystemTime`, which moves the clock and fires none.
 */
import { act, render } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Timer } from './Timer';

/**
 * Nothing tells Timer that this object changed: a new value is seen at the next render, hence the
 * calls to `rerender` below.
 */
const app = vi.hoisted(() => ({ isActive: true }));
vi.mock('@/hooks/useAppState', () => ({ useAppState: () => app }));

beforeEach(() => {
  vi.useFakeTimers();
  vi.setSystemTime('2026-03-02T10:00:00Z');
  app.isActive = true;
});
afterEach(() => vi.useRealTimers());

// Each second draws the timer anew, which starts the next one.
const wait = (seconds: number) => {
  // A tick counts on from the count last drawn, so several ticks inside one act would move it by
  // one only.
  for (let second = 0; second < seconds; second += 1) act(() => vi.advanceTimersByTime(1000));
};
/**
 * Must run after the fake clock is set; that is why the table below holds seconds and not dates.
 */
const ago = (seconds: number) => new Date(Date.now() - seconds * 1000);

// 300 s less 60 leaves 240, shown as 04:00. After 600 s nothing is left, but the count is held at
// 1 so that the next tick still reaches 0 and reports the end.
it.each([
  { began: 60, shown: '04:00', end: 240 },
  { began: 600, shown: '00:01', end: 1 },
])('counts five minutes down that began $began s ago, and ends once', ({ began, shown, end }) => {
  const onTimerEnd = vi.fn();
  const { container } = render(
    <Timer reverse numberOfMinutes={5} startDate={ago(began)} onTimerEnd={onTimerEnd} />,
  );
  expect(container.textContent).toBe(shown);
  wait(end - 1);
  expect(onTimerEnd).not.toHaveBeenCalled();
  wait(10);
  expect(onTimerEnd).toHaveBeenCalledOnce();
});

it('starts a hidden countdown again for as long as it lives', () => {
  const onTimerEnd = vi.fn();
  // 0.15 minutes are 9 seconds, so 27 ticks end the countdown three times.
  const { container, unmount } = render(
    <Timer reverse infinite hide numberOfMinutes={0.15} onTimerEnd={onTimerEnd} />,
  );
  wait(27);
  expect(onTimerEnd).toHaveBeenCalledTimes(3);
  expect(container.textContent).toBe('');
  unmount();
  wait(20);
  expect(onTimerEnd).toHaveBeenCalledTimes(3);
});

it('reaches the end of a fraction that does not come to whole seconds', () => {
  const onTimerEnd = vi.fn();
  // 0.11 minutes are 6.6 seconds, rounded to 7; the end comes at the seventh of the ten ticks.
  render(<Timer reverse numberOfMinutes={0.11} onTimerEnd={onTimerEnd} />);
  wait(10);
  expect(onTimerEnd).toHaveBeenCalledOnce();
});

it('catches up with the clock when the app comes back', () => {
  const startDate = ago(5);
  const { container, rerender } = render(<Timer startDate={startDate} />);
  expect(container.textContent).toBe('00:05');
  app.isActive = false;
  rerender(<Timer startDate={startDate} />);
  // The clock jumps two minutes without a single tick, so 02:05 can only come from measuring the
  // start date again.
  vi.setSystemTime(Date.now() + 120_000);
  app.isActive = true;
  rerender(<Timer startDate={startDate} />);
  expect(container.textContent).toBe('02:05');
});
