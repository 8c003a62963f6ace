import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { Button2 } from './Button2';
import { Switch } from './Switch';

it.each([
  { state: {}, accepted: 1 },
  { state: { disabled: true }, accepted: 0 },
  { state: { loading: true }, accepted: 0 },
])('a button that is $state accepts $accepted of two quick presses', ({ state, accepted }) => {
  const onPress = vi.fn();
  render(<Button2 text="Valider" onPress={onPress} {...state} />);
  fireEvent.click(screen.getByRole('button'));
  fireEvent.click(screen.getByRole('button'));
  expect(onPress).toHaveBeenCalledTimes(accepted);
});

it.each([
  { value: undefined, after: true },
  { value: false, after: false },
])('a switch given $value shows $after after a flip, and tells its owner', ({ value, after }) => {
  const onValueChange = vi.fn();
  render(<Switch label="Série" value={value} onValueChange={onValueChange} />);
  const input = screen.getByRole<HTMLInputElement>('switch');
  fireEvent.click(input);
  expect(onValueChange).toHaveBeenCalledExactlyOnceWith(true);
  expect(input.checked).toBe(after);
});
