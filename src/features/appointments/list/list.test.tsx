import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react';
import { expect, it } from 'vitest';
import type { AnyRecord } from '@core/types';
import { settle } from '@core/workers/testRig';
import { refusal, startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { patActions } from '@/store/resourceActions';
import { TabViewAppointments } from './TabViewAppointments';
import { useFlatListAppointment } from './useFlatListAppointment';

const { appointmentsActions } = patActions;

const HOUR = 3_600_000;
/** In so many hours. */
const record = (id: string, hours: number, fields?: AnyRecord) => ({
  id,
  type: 'PHYSICAL',
  status: 'ACTIVE',
  appointmentStatus: 'NONE',
  startDate: new Date(Date.now() + hours * HOUR).toISOString(),
  endDate: new Date(Date.now() + (hours + 0.5) * HOUR).toISOString(),
  cardHcd: { type: 'CENTER', center: { name: `Centre ${id}` } },
  ...fields,
});
const calledOff = { appointmentStatus: 'CANCELLED' };

const names = () => screen.queryAllByText(/^Centre/).map(({ textContent }) => textContent);

it('shows what comes, and what is called off meanwhile', async () => {
  const { dispatch } = startStore((_request, { resource, payload }) =>
    resource === 'appointments'
      ? {
          items: payload?.cancelReasons
            ? [record('C', 3, calledOff)]
            : [record('B', 48), record('A', 2), record('D', 1, { type: 'DIRECT_TELECONSULTATION' })],
        }
      : { items: [] },
  );
  render(<TabViewAppointments />, { wrapper: WithStore });
  await waitFor(() => expect(names()).toEqual(['Centre A', 'Centre B']));

  // A live message has the record read without its card.
  const { cardHcd: _card, ...read } = record('A', 2, calledOff);
  act(() => void dispatch(appointmentsActions.updateItem(read)));
  expect(names()).toEqual(['Centre A', 'Centre B']);
  expect(screen.getByText('Annulé')).toBeTruthy();
  expect(screen.getByText('Reprendre RDV')).toBeTruthy();
});

it('tells nobody that there is nothing before the platform says so', async () => {
  let isDown = true;
  startStore(() => {
    if (isDown) throw refusal(503);
    return { items: [] };
  });
  render(<TabViewAppointments />, { wrapper: WithStore });
  await waitFor(() => expect(screen.getAllByText('Réessayer')).toHaveLength(2));
  expect(screen.queryByText(/pas de rendez-vous/)).toBeNull();
  isDown = false;
  fireEvent.click(screen.getAllByText('Réessayer')[0] as HTMLElement);
  expect(await screen.findAllByText(/pas de rendez-vous/)).toHaveLength(1);
});

it.each([
  ['nothing after a page that is not full', 9, 0, 'rdv', undefined],
  ['the next page, whatever was called off', 20, 3, 'rdv', 2],
  ['nothing for the past', 40, 0, 'rdv_history', undefined],
])('loads %s', async (_, booked, cancelled, type, page) => {
  const pages: unknown[] = [];
  const { dispatch, getState } = startStore((_request, { payload }) => void pages.push(payload?.page));
  const items = Array.from({ length: booked + cancelled }, (_item, index) =>
    record(String(index), index, index < cancelled ? calledOff : {}),
  );
  dispatch(appointmentsActions.setItems(items));
  const { result } = renderHook(() => useFlatListAppointment(getState().appointments, type), {
    wrapper: WithStore,
  });
  const [, , loadMore] = result.current;
  act(loadMore);
  await act(settle);
  expect(pages[0]).toBe(page);
});
