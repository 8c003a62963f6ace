import { act, render } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { BrutForceCountdown } from './BrutForceCountdown';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const cells = () =>
  ['MINUTES', 'SECONDS']
    .map((unit) => document.getElementById(`LOGIN/BRUT_FORCE_${unit}`)?.textContent)
    .join(':');

const pass = (seconds: number) => {
  for (let i = 0; i < seconds; i += 1) act(() => void vi.advanceTimersByTime(1000));
};

it('counts down once a second and tells its end once', () => {
  const onEndCountdown = vi.fn();
  const { rerender } = render(<BrutForceCountdown seconds={62} onEndCountdown={onEndCountdown} />);
  expect(cells()).toBe('01:02');
  pass(3);
  expect(cells()).toBe('00:59');
  rerender(<BrutForceCountdown seconds={500} onEndCountdown={onEndCountdown} />);
  pass(58);
  expect(onEndCountdown).not.toHaveBeenCalled();
  pass(5);
  expect(cells()).toBe('-:-');
  expect(onEndCountdown).toHaveBeenCalledOnce();
});

it('is over for who comes back to the app after its end', () => {
  const onEndCountdown = vi.fn();
  render(<BrutForceCountdown seconds={900} onEndCountdown={onEndCountdown} />);
  vi.setSystemTime(Date.now() + 1_000_000);
  pass(1);
  expect(onEndCountdown).toHaveBeenCalledOnce();
});

it.each([
  { seconds: 3725, shown: '62:05' },
  { seconds: false as const, shown: ':' },
])('shows "$shown" for $seconds', ({ seconds, shown }) => {
  render(<BrutForceCountdown seconds={seconds} />);
  expect(cells()).toBe(shown);
});
