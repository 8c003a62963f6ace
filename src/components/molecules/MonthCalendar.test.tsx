/*
 * Renders the calendar with a frozen date and drives it as a user would, finding days and arrows
 * by their French accessible names. The first test walks from May to June 2026 and checks which
 * presses reach the callback; the second checks how far the first of a month is indented.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { MonthCalendar } from './MonthCalendar';

// Only Date is faked, so real timers keep running. Half past eleven at night, local time, is an
// hour at which a conversion to UTC could land on another day.
beforeEach(() => void vi.useFakeTimers({ now: new Date(2026, 4, 12, 23, 30), toFake: ['Date'] }));
afterEach(() => void vi.useRealTimers());

it('offers the days of its range, month by month, in local dates', () => {
  const onDayPress = vi.fn();
  render(
    <MonthCalendar
      minDate="2026-05-12"
      maxDate="2026-06-30"
      markedDates={{ '2026-06-02': { isDisabled: true } }}
      onDayPress={onDayPress}
    />,
  );
  screen.getByRole('heading', { name: 'Mai 2026' });
  expect(screen.queryByRole('button', { name: 'Mois précédent' })).toBeNull();
  const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
  // The day before minDate is drawn but disabled, so this press must leave no call behind.
  press('lundi 11 mai 2026');
  press('mardi 12 mai 2026');

  press('Mois suivant');
  screen.getByRole('heading', { name: 'Juin 2026' });
  expect(screen.queryByRole('button', { name: 'Mois suivant' })).toBeNull();
  press('mardi 2 juin 2026');
  press('mardi 30 juin 2026');
  expect(onDayPress.mock.calls).toEqual([['2026-05-12'], ['2026-06-30']]);
});

// 1 March 2026 is a Sunday, the last column, hence six blanks; the other two months begin on a
// Monday.
it.each([
  ['2026-03', 6],
  ['2026-06', 0],
  ['2027-02', 0],
])('begins %s after %i days of another month', (month, blanks) => {
  render(<MonthCalendar testID="days" selected={`${month}-20`} onDayPress={() => {}} />);
  const first = screen.getByTestId(`days/${month}-01`);
  expect([...(first.parentElement?.children ?? [])].indexOf(first)).toBe(blanks);
});
