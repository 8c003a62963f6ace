import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { combineReducers, legacy_createStore } from 'redux';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { useAppSelector } from '@/hooks/store';
import { ReduxStore } from '@/services/handles';
import { openSheet } from '@/services/messages';
import { overlayReducers } from '@/store/slices/overlay';
import { Select, type SelectProps } from './Select';

const items = [
  { id: 1, name: 'Visa' },
  { id: 2, name: 'Mastercard' },
];

function Sheet() {
  const sheet = useAppSelector((state) => state.overlay.bottomSheetV2);
  return sheet && sheet.triggerOpen ? sheet.content : null;
}

const show = (props: SelectProps) => {
  const store = legacy_createStore(combineReducers({ overlay: overlayReducers }));
  ReduxStore.current = store as never;
  render(
    <Provider store={store}>
      <Select items={items} label="name" placeholder="Carte" {...props} />
      <Sheet />
    </Provider>,
  );
};
const press = (id: string) => fireEvent.click(screen.getByTestId(id));

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('takes the pressed record and closes the sheet half a second later', () => {
  const onChange = vi.fn();
  show({ onChange });
  press('Select');
  press('Select/1');
  expect(onChange).toHaveBeenCalledExactlyOnceWith(items[1]);
  expect(screen.getByTestId('Select').textContent).toContain('Mastercard');
  act(() => void vi.advanceTimersByTime(499));
  expect(screen.queryByTestId('Select/1')).not.toBeNull();
  act(() => void vi.advanceTimersByTime(1));
  expect(screen.queryByTestId('Select/1')).toBeNull();
});

it('leaves a sheet open that has followed its own', () => {
  show({});
  press('Select');
  press('Select/1');
  act(() => void openSheet({ content: 'Another sheet' }));
  act(() => void vi.advanceTimersByTime(1000));
  expect(screen.queryByText('Another sheet')).not.toBeNull();
});

it('only marks a row when the choice has to be confirmed', () => {
  const onChange = vi.fn();
  show({ onChange, value: items[0], isValidationRequired: true });
  press('Select');
  press('Select/1');
  expect(screen.getByTestId('Select/1').getAttribute('aria-checked')).toBe('true');
  expect(onChange).not.toHaveBeenCalled();
  press('Select/List/ValidateButton');
  expect(onChange).toHaveBeenCalledExactlyOnceWith(items[1]);
});
