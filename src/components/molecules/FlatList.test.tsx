import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { Text } from 'react-native';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { FlatList, type FlatListHandle, type FlatListProps } from './FlatList';

const items = (length: number) => Array.from({ length }, (_, index) => `élément ${index}`);
const list = (props: Partial<FlatListProps<string>>) => (
  <FlatList
    data={[]}
    renderItem={({ item }) => <Text>{item}</Text>}
    keyExtractor={(item) => item}
    {...props}
  />
);

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

it.each([
  [0, false],
  [9, false],
  [10, true],
  [15, false],
  [20, true],
])('offers more after %i items: %s', (length, isOffered) => {
  render(list({ data: items(length), paginate: () => {} }));
  expect(!!screen.queryByText('Plus de résultats')).toBe(isOffered);
});

it('asks for one page after the other, and for the first again after a reset', () => {
  const paginate = vi.fn();
  const ref = createRef<FlatListHandle>();
  render(list({ data: items(10), paginate, ref }));
  const more = () => {
    fireEvent.click(screen.getByRole('button'));
    act(() => vi.advanceTimersByTime(2000));
  };
  more();
  more();
  ref.current?.resetPagination();
  more();
  expect(paginate.mock.calls).toEqual([[1], [2], [1]]);
});

it.each<{ props: Partial<FlatListProps<string>>; text: string }>([
  { props: {}, text: '' },
  { props: { noResultMessage: 'loadMore' }, text: 'Plus de résultats' },
  { props: { withEmptyMessage: true, renderListEmptyComponent: <Text>Rien</Text> }, text: 'Rien' },
  { props: { withEmptyMessage: true, ListEmptyComponent: <Text>À moi</Text> }, text: 'À moi' },
])('says "$text" when empty', ({ props, text }) => {
  const { container } = render(list(props));
  expect(container.textContent).toBe(text);
});

it('lets the caller end a refresh that the handle began', () => {
  const onRefresh = vi.fn();
  const ref = createRef<FlatListHandle>();
  render(list({ onRefresh, ref }));
  act(() => ref.current?.refresh());
  expect(onRefresh).toHaveBeenCalledExactlyOnceWith(expect.any(Function));
});
