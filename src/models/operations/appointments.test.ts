import { expect, it, vi } from 'vitest';
import type { AnyRecord } from '@core/types';
import { Appointments } from '@/models/Appointments';
import { refusal, startStore } from '@/testing/testStore';
import { setTunnelDate } from '@/store/slices/tunnelActions';
import { apiAppointmentCreate, appointmentsFilter, appointmentsGetList } from './appointments';

const day = (offset: number) => new Date(Date.now() + offset * 86_400_000).toISOString();

it('sorts out what the two lists show', () => {
  const finished = { videoSessionInformation: { currentStatus: 'FINISHED' } };
  const records: AnyRecord[] = [
    { id: 'later', type: 'PHYSICAL', appointmentStatus: 'NONE', startDate: day(2) },
    { id: 'tomorrow', type: 'PHYSICAL', appointmentStatus: 'NONE', startDate: day(1) },
    { id: 'edited later', type: 'PHYSICAL', appointmentStatus: 'NONE', startDate: day(-14) },
    { id: 'seen', type: 'TELECONSULTATION', appointmentStatus: 'NONE', startDate: day(0), ...finished },
    { id: 'called off', type: 'PHYSICAL', appointmentStatus: 'CANCELLED', startDate: day(1) },
    { id: 'direct', type: 'DIRECT_TELECONSULTATION', appointmentStatus: 'COMPLETED', startDate: day(-1) },
  ];
  const appointments = records.map((record) => new Appointments(record));
  const ids = (isPast: boolean) => appointmentsFilter(appointments, isPast).map(({ id }) => id);
  expect(ids(false)).toEqual(['tomorrow', 'later']);
  expect(ids(true)).toEqual(['called off', 'seen', 'direct']);
  expect(appointmentsFilter(undefined, true)).toBeUndefined();
});

it.each([
  [false, 0, 'appointments', ['active', 'CANCELLED']],
  [false, 2, 'appointments', ['old', 'active', 'CANCELLED']],
  [true, 0, 'appointmentsOld', ['all']],
] as const)('loads the list (past: %s) at page %i', async (isPast, page, slice, expected) => {
  const { dispatch, getState } = startStore((_, { payload }) => {
    const { appointmentStatuses: statuses, from, to } = payload!;
    const id = statuses ? (statuses.length > 1 ? 'active' : statuses[0]) : 'all';
    expect([Boolean(from), Boolean(to)]).toEqual([!isPast, isPast]);
    return { items: [{ id }], total: 1 };
  });
  dispatch({ type: 'SET_ITEMS', resource: slice, payload: { items: [{ id: 'old' }] } } as { type: string });
  const onEnd = vi.fn();
  dispatch(appointmentsGetList(isPast, { page, onEnd }));
  await vi.waitFor(() => expect(onEnd).toHaveBeenCalled());
  expect(getState()[slice].items.map(({ id }) => id)).toEqual(expected);
});

it('books, empties the tunnel and loads the upcoming appointments anew', async () => {
  const { dispatch, getState, requests } = startStore((request) =>
    request.startsWith('CREATE') ? { id: 'new' } : { items: [{ id: 'new' }], total: 1 },
  );
  dispatch(setTunnelDate('2026-12-17'));
  const full = JSON.stringify(getState().tunnel);
  apiAppointmentCreate({ startDate: day(1) }, (created) => {
    expect(created.id).toBe('new');
    expect(JSON.stringify(getState().tunnel)).not.toBe(full);
  });
  await vi.waitFor(() => expect(requests).toHaveLength(3));
});

it('leaves the tunnel as it is when the booking is refused', async () => {
  const { getState, dispatch } = startStore(() => {
    throw refusal(409, 'TAKEN');
  });
  dispatch(setTunnelDate('2026-12-17'));
  const { tunnel } = getState();
  const onKo = vi.fn();
  apiAppointmentCreate({}, undefined, onKo);
  await vi.waitFor(() => expect(onKo).toHaveBeenCalledExactlyOnceWith());
  expect(getState().tunnel).toBe(tunnel);
  expect(getState().appointments.error).toMatchObject({ code: 'TAKEN' });
});
