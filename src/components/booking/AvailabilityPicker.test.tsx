import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { CardHcd } from '@/models/CardHcd';
import { startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { dayjs } from '@/services/dates/dayjs';
import { addSelection } from '@/store/slices/tunnelActions';
import { beginningOf } from './availabilities';
import { AvailabilityPicker } from './AvailabilityPicker';

const today = dayjs().startOf('day').toISOString();

it.each([
  ['the step itself', {}, true],
  ['an appointment that is moved meanwhile', { tunnelData: undefined, isModification: true }, false],
  ['a further appointment of a series', { selectedDay: today }, false],
])("lets only the booking's step change the booking's first day: %s", (_, props, isKept) => {
  const { getState } = startStore(() => ({ items: [] }));
  const { tunnel } = getState();
  render(<AvailabilityPicker item={new CardHcd()} tunnelData={tunnel} onValidate={() => {}} {...props} />, {
    wrapper: WithStore,
  });
  fireEvent.click(screen.getByTestId('AvailabilityPicker/Button/PickADate'));
  fireEvent.click(screen.getByTestId('AvailabilityPicker/Calendar/next'));
  const day = dayjs().add(1, 'month').startOf('month').format('YYYY-MM-DD');
  fireEvent.click(screen.getByTestId(`AvailabilityPicker/Calendar/${day}`));
  const kept = getState().tunnel.selectedDateAvailabilityPicker;
  expect(kept).toBe(isKept ? beginningOf(day, new CardHcd()) : tunnel.selectedDateAvailabilityPicker);
});

it.each([
  ['a booking marks its own slot', true],
  ['an appointment that is moved meanwhile marks none', false],
])('%s', async (_, isBooking) => {
  const slot = { id: 's', startDateTime: dayjs().add(1, 'day').toISOString() };
  const { dispatch, getState } = startStore(() => ({ items: [{ id: today, availabilities: [slot] }] }));
  dispatch(addSelection('availability', slot));
  const tunnelData = isBooking ? getState().tunnel : undefined;
  render(<AvailabilityPicker item={new CardHcd()} tunnelData={tunnelData} onValidate={() => {}} />, {
    wrapper: WithStore,
  });
  const button = await screen.findByTestId('ListViewTime/0-0');
  expect(button.getAttribute('aria-selected')).toBe(String(isBooking));
});
