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
