import { act, fireEvent, render, renderHook, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { AnyRecord } from '@core/types';
import { CardHcd } from '@/models/CardHcd';
import { setCurrentUser } from '@/models/session';
import { account, refusal, startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { patActions } from '@/store/resourceActions';
import { addSelection, resetTunnel, setTunnelItem } from '@/store/slices/tunnelActions';
import { useTunnelCreation } from './useTunnelCreation';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const start = '2030-06-01T07:30:00Z';
const cardOf = (practitionerId: string) =>
  new CardHcd({ professional: { practitionerId, firstName: 'Paul', lastName: 'Roy' }, center: { id: 'c' } });
const booked = {
  id: 'booked',
  startDate: start,
  profileId: 'holder',
  practitionerId: 'd',
  cardHcd: cardOf('d'),
};
const lost = new Error('Network request failed');

/** Each answer serves one booking; `lists` are those of the look-ups. */
function open(bookings: unknown[], lists: unknown[] = []) {
  const answerOf = (answers: unknown[]) => {
    const answer = answers.shift();
    if (answer instanceof Error) throw answer;
    return answer;
  };
  const bodies: (AnyRecord | undefined)[] = [];
  const store = startStore((request, { payload }) => {
    if (request === 'CREATE pat/appointments') {
      bodies.push(payload?.data);
      return answerOf(bookings);
    }
    // The home's list names the statuses that it shows.
    return payload?.appointmentStatuses ? { items: [] } : answerOf(lists);
  });
  setCurrentUser(account);
  const { dispatch } = store;
  const fillIn = () => {
    dispatch(resetTunnel());
    dispatch(setTunnelItem(cardOf('d')));
    dispatch(addSelection('availability', { id: 's', startDateTime: start }));
    dispatch(addSelection('patient', { id: 'holder' }));
  };
  fillIn();
  const { result } = renderHook(() => useTunnelCreation(), { wrapper: WithStore });
  const onSuccess = vi.fn<(created: AnyRecord) => void>();
  const press = async (replacedId: string | false = false) => {
    await act(async () => {
      result.current[0](replacedId, { onSuccess });
      result.current[0](replacedId, { onSuccess });
      await vi.advanceTimersByTimeAsync(2500);
    });
  };
  const sent = () => bodies.length;
  const sheet = () => store.getState().overlay.bottomSheetV2;
  return { ...store, bodies, fillIn, press, onSuccess, sent, sheet };
}

it('books once for two presses, whatever its last steps do', async () => {
  const { press, onSuccess, sent, sheet, getState } = open([booked]);
  onSuccess.mockImplementation(() => {
    throw new Error('No such screen');
  });
  await press();
  expect([sent(), sheet(), getState().tunnel.components]).toEqual([1, false, []]);
});

it('explains a refusal, and leaves the answers as they are', async () => {
  const { press, onSuccess, sheet, getState } = open([refusal(409, 'PATIENT_IS_BLACKLISTED')]);
  await press();
  expect(onSuccess).not.toHaveBeenCalled();
  expect(sheet()).toMatchObject({ triggerOpen: true });
  expect(getState().tunnel.patient.id).toBe('holder');
});

it('names the appointment that is in the way, whatever the status of the refusal', async () => {
  const { press, sheet } = open([refusal(500, 'ALREADY_APPOINTMENT_FOR_PRACTITIONER')], [{ items: [] }]);
  await press();
  render(<>{(sheet() as AnyRecord).content}</>, { wrapper: WithStore });
  expect(screen.getByRole('alert').textContent).toMatch(/^Vous avez déjà RDV/);
});

it('still replaces the earlier appointment when it is asked to try again', async () => {
  const { press, bodies, sheet } = open([lost, booked], [{ items: [] }, { items: [] }, { items: [] }]);
  await press('earlier');
  render(<>{(sheet() as AnyRecord).content}</>, { wrapper: WithStore });
  fireEvent.click(screen.getByText('Réessayer'));
  await act(() => vi.advanceTimersByTimeAsync(500));
  expect(bodies.map((body) => body?.appointmentIdToDelete)).toEqual(['earlier', 'earlier']);
});

it.each([
  ['whose answer was lost', lost],
  ['whose slot an earlier try has taken', refusal(404, 'ENTITY_NOT_FOUND')],
  ['whose answer holds no appointment', {}],
])('finds a booking %s', async (_case, answer) => {
  const { press, onSuccess, sheet } = open([answer], [{ items: [booked] }]);
  await press();
  expect(onSuccess).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ id: 'booked' }));
  expect(sheet()).toBe(false);
});

it.each([
  ['sends no booking where no question is answered', [lost], 0],
  ['takes a lost booking for one that may exist, whatever the device says', [{ items: [] }, lost], 1],
])('%s without a network', async (_case, lists, count) => {
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  const { press, sent, sheet, getState } = open([lost], lists);
  await press();
  expect([sent(), getState().unansweredBookings.items.length]).toEqual([count, count]);
  expect(sheet()).toMatchObject({ triggerOpen: true });
});

it('asks what became of a lost booking before it tries again', async () => {
  const { press, onSuccess, sent } = open([lost, booked], [lost, lost, { items: [booked] }]);
  await press();
  await press();
  expect(sent()).toBe(1);
  await press();
  expect([sent(), onSuccess.mock.calls.length]).toEqual([1, 1]);
});

it('has nothing more to tell of a lost booking once its next try is made', async () => {
  const { press, onSuccess, getState } = open(
    [lost, booked],
    [{ items: [] }, { items: [] }, { items: [booked] }],
  );
  await press();
  await press();
  expect(onSuccess).toHaveBeenCalledOnce();
  expect(getState().overlay.modal).toBe(false);
});

it.each([
  ['the network is back', lost],
  ['a slow platform has made it', { items: [] }],
])('says that a lost booking may exist, and tells of it once %s', async (_case, early) => {
  const { dispatch, press, onSuccess, sheet } = open([lost], [early, early, { items: [booked] }]);
  await press();
  render(<>{(sheet() as AnyRecord).content}</>, { wrapper: WithStore });
  expect(screen.getByText(/peut-être déjà enregistré/).textContent).toContain('Anne, samedi 1 juin à 09:30');
  await act(() => vi.advanceTimersByTimeAsync(6000));
  // As the home does now and then.
  act(() => void dispatch(patActions.appointmentsActions.setItems([])));
  await act(() => vi.advanceTimersByTimeAsync(100));
  expect(onSuccess).toHaveBeenCalledOnce();
  expect(sheet()).toMatchObject({ triggerOpen: false });
});

it.each([
  ['for somebody else', addSelection('patient', { id: 'léo' })],
  ['with somebody else', setTunnelItem(cardOf('e'))],
  ['at another time', addSelection('availability', { id: 't', startDateTime: '2030-06-02T07:30:00Z' })],
])('tells of a lost booking before it makes one %s', async (_case, change) => {
  // The first look-up comes too early for a slow platform.
  const { press, onSuccess, sent, fillIn, dispatch, getState } = open(
    [lost, { id: 'new' }],
    [{ items: [] }, { items: [booked] }],
  );
  await press();
  fillIn();
  dispatch(change);
  await press();
  expect(getState().overlay.modal).toMatchObject({
    mainTxt: expect.stringContaining('Anne, samedi 1 juin à 09:30, avec Paul ROY'),
  });
  expect([sent(), onSuccess.mock.calls.length]).toEqual([1, 0]);
  await press();
  expect([sent(), onSuccess.mock.calls.length]).toEqual([2, 1]);
});
