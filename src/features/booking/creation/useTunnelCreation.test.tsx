import { act, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { AnyRecord } from '@core/types';
import { CardHcd } from '@/models/CardHcd';
import { setCurrentUser } from '@/models/session';
import { account, refusal, startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { addSelection, setTunnelItem } from '@/store/slices/tunnelActions';
import { useTunnelCreation } from './useTunnelCreation';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const start = '2030-06-01T07:30:00Z';
const booked = { id: 'booked', startDate: start, profileId: 'holder', practitionerId: 'd' };
const lost = new Error('Network request failed');

/** Each answer serves one booking; `lists` are those of the look-ups. */
function open(bookings: unknown[], lists: unknown[] = []) {
  const answerOf = (answers: unknown[]) => {
    const answer = answers.shift();
    if (answer instanceof Error) throw answer;
    return answer;
  };
  const store = startStore((request, { payload }) => {
    if (request === 'CREATE pat/appointments') return answerOf(bookings);
    return payload?.profileId ? answerOf(lists) : { items: [] };
  });
  setCurrentUser(account);
  const { dispatch } = store;
  dispatch(setTunnelItem(new CardHcd({ professional: { practitionerId: 'd' }, center: { id: 'c' } })));
  dispatch(addSelection('availability', { id: 's', startDateTime: start }));
  dispatch(addSelection('patient', { id: 'holder' }));
  const { result } = renderHook(() => useTunnelCreation(), {
    wrapper: WithStore,
  });
  const onSuccess = vi.fn<(created: AnyRecord) => void>();
  const press = async () => {
    await act(async () => {
      result.current[0](false, { onSuccess });
      result.current[0](false, { onSuccess });
      await vi.advanceTimersByTimeAsync(2500);
    });
  };
  const sent = () => store.requests.filter((request) => request === 'CREATE pat/appointments').length;
  const sheet = () => store.getState().overlay.bottomSheetV2;
  return { ...store, press, onSuccess, sent, sheet };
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

it.each([
  ['whose answer was lost', lost],
  ['whose slot an earlier try has taken', refusal(404, 'ENTITY_NOT_FOUND')],
])('finds a booking %s', async (_case, failure) => {
  const { press, onSuccess, sheet } = open([failure], [{ items: [booked] }]);
  await press();
  expect(onSuccess).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ id: 'booked' }));
  expect(sheet()).toBe(false);
});

it('asks what became of a lost booking before it tries again', async () => {
  const { press, onSuccess, sent } = open([lost, booked], [lost, lost, { items: [booked] }]);
  await press();
  await press();
  expect(sent()).toBe(1);
  await press();
  expect([sent(), onSuccess.mock.calls.length]).toEqual([1, 1]);
});
