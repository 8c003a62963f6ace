import { expect, it, vi } from 'vitest';
import { crashReporter } from '@/platform/crashReporter';
import { patActions } from '@/store/resourceActions';
import { Appointments } from './Appointments';
import { CardHcd } from './CardHcd';
import * as slices from './slices';

const { appointmentsActions, documentsReceivedAppointmentActions } = patActions;
const listAnswer = (items: unknown[]) => ({
  ...appointmentsActions.getList(),
  type: 'GET_LIST_SUCCESS',
  payload: { items, total: items.length },
});

it('makes models of what comes in, and leaves those alone that are', () => {
  const first = slices.appointments(undefined, listAnswer([{ id: 'a' }, { id: 'b' }]));
  expect(first.items[0]).toBeInstanceOf(Appointments);
  expect(first.item?.getId()).toBe(false);

  const next = slices.appointments(first, appointmentsActions.updateItem({ id: 'b', type: 'PHYSICAL' }));
  expect(next.items[0]).toBe(first.items[0]);
  expect(next.items[1]).toMatchObject({ id: 'b', type: 'PHYSICAL' });
  expect(next.items[1]).toBeInstanceOf(Appointments);
});

it('keeps the card of an appointment that is read again without it', () => {
  const cardHcd = { type: 'CENTER', center: { name: 'Centre' } };
  const known = slices.appointments(undefined, listAnswer([{ id: 'a', cardHcd }]));
  const read = appointmentsActions.addItem({ id: 'a', appointmentStatus: 'CANCELLED' });
  const [appointment] = slices.appointments(known, read).items;
  expect(appointment?.isCancelled()).toBe(true);
  expect(appointment?.cardHcd).toBeInstanceOf(CardHcd);
  expect(appointment?.cardHcd.getName()).toBe('Centre');
});

it('renews the open appointment with a list that has just been read', () => {
  const opened = slices.appointments(undefined, appointmentsActions.setItem({ id: 'a' }));
  const { item } = slices.appointments(opened, listAnswer([{ id: 'a', appointmentStatus: 'CANCELLED' }]));
  expect(item?.isCancelled()).toBe(true);
});

it('reports a record that is none and then shows no list', () => {
  const items = [{ id: 'a' }, { id: 'b', documents: 7 }];
  const report = vi.spyOn(crashReporter, 'reportError').mockImplementation(() => {});
  const state = slices.appointments(undefined, listAnswer(items));
  expect(state.items).toEqual([]);
  expect(state.total).toBe(2);
  expect(report).toHaveBeenCalledOnce();
  report.mockRestore();
});

it('answers for received documents to the name that their actions bear', () => {
  const received = documentsReceivedAppointmentActions.setItems([{ id: 'd' }]);
  expect(slices.documentsReceivedAppointment(undefined, received).items[0]?.isHosted()).toBe(true);
});
