import { render, screen, waitFor, within } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { appointmentDisplay, appointmentHeader } from '@/components/appointments/display';
import { AvailabilityPicker } from '@/components/booking/AvailabilityPicker';
import { chosenTime } from '@/components/booking/availabilities';
import { UnfinishedBooking } from '@/components/booking/UnfinishedBooking';
import { EntityCard } from '@/components/entity/card/EntityCard';
import { Appointments } from '@/models/Appointments';
import { CardHcd } from '@/models/CardHcd';
import { startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { addSelection, setTunnelItem } from '@/store/slices/tunnelActions';

afterEach(() => void vi.unstubAllEnvs());
const ignore = () => {};

it.each([
  // Near midnight the practice's day and the phone's differ.
  ['America/Martinique', 'PHYSICAL', '2096-06-11T21:00:00Z', 'Lundi 11', '23:00'],
  ['America/Martinique', 'PHYSICAL', '2096-06-10T22:30:00Z', 'Lundi 11', '00:30'],
  ['America/Martinique', 'TELECONSULTATION', '2096-06-10T22:30:00Z', 'Dimanche 10', '18:30'],
  ['Europe/Paris', 'PHYSICAL', '2096-06-10T22:30:00Z', 'Lundi 11', '00:30'],
  ['Europe/Paris', 'TELECONSULTATION', '2096-06-11T21:00:00Z', 'Lundi 11', '23:00'],
])('on a phone in %s, a %s slot at %s stays on %s, %s', async (zone, type, startDate, day, hour) => {
  vi.stubEnv('TZ', zone);
  const slot = { id: 'slot', startDateTime: startDate, isTlc: type === 'TELECONSULTATION' };
  const days = [{ id: '2096-06-11', availabilities: [slot] }];
  const { dispatch, getState } = startStore((request) => ({ items: request.includes('reason') ? [] : days }));
  const item = new CardHcd({ id: 'card', center: { id: 'c' }, professional: { practitionerId: 'p' } }, days);
  dispatch(setTunnelItem(item));
  dispatch(addSelection('consultationReason', { id: 'r', selectedType: type }));
  dispatch(addSelection('availability', slot));
  const start = chosenTime(getState().tunnel);
  render(
    <WithStore>
      <EntityCard item={item} handleItemPress={ignore} handleOnPressShowCalendar={ignore} />
      <AvailabilityPicker item={item} onValidate={ignore} />
      <UnfinishedBooking isOpen start={start} onToggle={ignore} onCancel={ignore} onFinalize={ignore} />
    </WithStore>,
  );
  const textOf = (id: string) => screen.getByTestId(id).textContent;
  const short = `${day.slice(0, 3)}.`;
  const number = day.slice(-2);
  expect(within(screen.getByTestId('EntityCard/card')).getByText(hour)).toBeTruthy();
  expect(textOf('EntityCard/date')).toContain(`${short}${number}/06`);
  await waitFor(() => expect(textOf('ListViewTime/0-0')).toContain(hour));
  expect(textOf('AvailabilityPicker/Accordion/Header/0')).toContain(`${day} juin`);
  expect(textOf('ContinuApointmentSlider')).toContain(`${day} Juin, ${hour}`);

  const booked = appointmentDisplay(new Appointments({ type, startDate, cardHcd: item }));
  const header = appointmentHeader(booked.appointmentDateTime, 0, undefined, booked.status);
  expect(header.slice(0, 2)).toEqual([`${short} ${number} Juin.`, hour]);
});
