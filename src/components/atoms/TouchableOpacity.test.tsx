import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { TouchableOpacity } from './TouchableOpacity';

const calls = vi.hoisted(() => [] as string[]);
vi.mock('@/services/analytics', () => ({ trackEvent: (id: string) => calls.push(`report ${id}`) }));

it.each([
  { ids: { analyticsID: 'a', testID: 't' }, reported: 'a' },
  { ids: { analyticsID: '', testID: 't' }, reported: '' },
  { ids: { testID: 't' }, reported: 't' },
])('reports "$reported" for $ids, then acts', ({ ids, reported }) => {
  calls.length = 0;
  render(<TouchableOpacity {...ids} onPress={() => void calls.push('act')} />);
  fireEvent.click(screen.getByRole('button'));
  expect(calls).toEqual([`report ${reported}`, 'act']);
});

it('takes one of two presses of the same frame, and the next one after it', async () => {
  const onPress = vi.fn();
  render(<TouchableOpacity onPress={onPress} />);
  fireEvent.click(screen.getByRole('button'));
  fireEvent.click(screen.getByRole('button'));
  expect(onPress).toHaveBeenCalledTimes(1);
  await new Promise((resolve) => setTimeout(resolve));
  fireEvent.click(screen.getByRole('button'));
  expect(onPress).toHaveBeenCalledTimes(2);
});
