import { act, renderHook } from '@testing-library/react';
import { expect, it, onTestFinished, vi } from 'vitest';
import type { AnyRecord } from '@core/types';
import { useAppSelector } from '@/hooks/store';
import { refusal, startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { patActions } from '@/store/resourceActions';
import { useDeleteAppointment } from './useDeleteAppointment';
import { useMoveAppointment } from './useMoveAppointment';
import { useRenewedAppointment } from './useRenewedAppointment';

const { appointmentsActions } = patActions;
const dayAfter = (days: number) => new Date(Date.now() + days * 24 * 3600_000).toISOString();
const booked = { id: '7', type: 'PHYSICAL', status: 'ACTIVE', startDate: dayAfter(1), endDate: dayAfter(1) };
const moved = { ...booked, startDate: dayAfter(2), endDate: dayAfter(2) };
const slot = {
  id: 's',
  startDateTime: moved.startDate,
  startDateInPractitionerTimeZone: moved.startDate,
  endDateTime: moved.endDate,
};
const cancelled = { ...booked, status: 'DELETED', cancelReason: 'BY_PATIENT' };

/** An open page of the appointment, over a platform that answers for it with `read`. */
function open(read: () => AnyRecord) {
  const store = startStore((request) => {
    if (request.startsWith('GET_ONE')) return read();
    if (request.startsWith('GET_LIST')) return { items: [], total: 0 };
    throw new Error('Failed to fetch');
  });
  store.dispatch(appointmentsActions.setItem(booked));
  const { result } = renderHook(
    () => {
      const appointment = useAppSelector(({ appointments }) => appointments.item) ?? undefined;
      useRenewedAppointment(appointment);
      return { appointment, move: useMoveAppointment(), ...useDeleteAppointment() };
    },
    { wrapper: WithStore },
  );
  return { store, result, overlay: () => store.getState().overlay as AnyRecord };
}

it.each([
  ['a move that was made', 'move', moved, /mis à jour/],
  ['a move that was not made', 'move', booked, /pas changé/],
  ['a cancellation that was made', 'cancel', cancelled, /annulé/],
])(
  'tells of %s though its answer and the look-up after it are lost',
  async (_case, change, current, told) => {
    let isLost = true;
    const { result, overlay } = open(() => {
      if (!isLost) return current;
      isLost = false;
      throw new Error('Failed to fetch');
    });
    const { appointment, move, requestDeleteAppointment } = result.current;
    act(() => {
      if (change === 'cancel') requestDeleteAppointment(appointment!);
      else move(appointment!, slot);
    });
    if (change === 'cancel') act(() => overlay().modal.onPress());
    await act(() => vi.waitFor(() => expect(overlay().toast.message).toMatch(told)));
    // "Nous ne savons pas encore" no longer lies over it.
    expect(overlay().modal).toBe(false);
    const shown = result.current.appointment!;
    expect([shown.startDate.toISOString(), shown.isCancelled()]).toEqual([
      current.startDate,
      current === cancelled,
    ]);
  },
);

it('takes no early look for the end of a change that a slow platform may still make', async () => {
  const { store, result, overlay } = open(() => booked);
  act(() => result.current.move(result.current.appointment!, slot));
  await act(() => vi.waitFor(() => expect(overlay().modal.mainTxt).toMatch(/^Nous ne savons pas encore/)));
  const list = { ...appointmentsActions.getList(), type: 'GET_LIST_SUCCESS', payload: { items: [moved] } };
  act(() => void store.dispatch(list));
  expect(overlay().toast.message).toMatch(/mis à jour/);
});

it('says soon by itself that a change never reached the platform', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const { result, overlay } = open(() => booked);
  act(() => result.current.move(result.current.appointment!, slot));
  await act(() => vi.advanceTimersByTimeAsync(9000));
  expect([overlay().toast, result.current.appointment?.unconfirmed]).toEqual([false, 'early']);
  await act(() => vi.advanceTimersByTimeAsync(2000));
  expect(overlay().toast.message).toMatch(/pas changé/);
});

it.each([
  ['cancelled', () => cancelled, true],
  [
    'deleted',
    () => {
      throw refusal(404, 'ENTITY_NOT_FOUND');
    },
    undefined,
  ],
])(
  'follows an appointment that is %s elsewhere, so that no list has it any more',
  async (_case, read, is) => {
    const { store, result } = open(read);
    expect(store.requests).toEqual([]);
    act(() => void store.dispatch(appointmentsActions.getList()));
    await act(() => vi.waitFor(() => expect(result.current.appointment?.isCancelled()).toBe(is)));
  },
);
