import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { InputCheckbox } from './InputCheckbox';

it('is ticked by its icon alone when its label leads elsewhere', () => {
  const handleSubmit = vi.fn();
  const onLabelPress = vi.fn();
  render(<InputCheckbox testID="Box" placeholder="Conditions" {...{ handleSubmit, onLabelPress }} />);
  fireEvent.click(screen.getByTestId('BoxPlaceholder'));
  expect(onLabelPress).toHaveBeenCalledTimes(1);
  expect(handleSubmit).not.toHaveBeenCalled();
  fireEvent.click(screen.getByTestId('Box/SpecificCheckbox'));
  expect(handleSubmit).toHaveBeenCalledExactlyOnceWith(true);
});

it('is ticked with the space bar', () => {
  const handleSubmit = vi.fn();
  render(<InputCheckbox placeholder="Conditions" handleSubmit={handleSubmit} />);
  fireEvent.keyDown(screen.getByRole('checkbox'), { key: ' ' });
  expect(handleSubmit).toHaveBeenCalledExactlyOnceWith(true);
});

it.each([
  { props: { selected: true }, told: [[false], [true]] },
  { props: { disabled: true }, told: [] },
])('with $props, two presses tell $told', ({ props, told }) => {
  const handleSubmit = vi.fn();
  render(<InputCheckbox testID="Box" placeholder="Conditions" handleSubmit={handleSubmit} {...props} />);
  fireEvent.click(screen.getByTestId('Box'));
  fireEvent.click(screen.getByTestId('Box'));
  expect(handleSubmit.mock.calls).toEqual(told);
});
