import { act, render, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { AnyRecord } from '@core/types';
import { CardHcd } from '@/models/CardHcd';
import { setCurrentUser } from '@/models/session';
import { account, refusal, startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { t } from '@/services/translation';
import { practitionerTunnel } from '@/store/slices/tunnel';
import { addSelection, setTunnelData, setTunnelItem } from '@/store/slices/tunnelActions';
import { cardStep } from '../singleSteps';
import { shownSteps } from '../tunnelRules';
import { useTunnelBookSerie } from './useTunnelBookSerie';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const lost = new Error('Network request failed');
const slotOn = (day: string) => {
  const startDateTime = `2030-06-${day}T07:30:00Z`;
  return { id: day, startDateTime, startDateInPractitionerTimeZone: startDateTime, practitionerId: 'other' };
};

/** Every series fails; `lists` are the answers to what became of it, `free` the days that are still offered. */
function open(lists: unknown[], failure = lost, free: string[] = []) {
  const sent: AnyRecord[][] = [];
  const { dispatch, getState } = startStore((request, { payload }) => {
    if (request.includes('consultation-reason')) return { items: [] };
    if (request.includes('availabilities')) return { items: [{ id: '', availabilities: free.map(slotOn) }] };
    const isSeries = request === 'CREATE pat/multi-appointments';
    if (isSeries) sent.push(payload?.data);
    const answer = isSeries ? failure : lists.shift();
    if (answer instanceof Error) throw answer;
    return answer;
  });
  setCurrentUser(account);
  dispatch(setTunnelItem(new CardHcd({ professional: { practitionerId: 'd' }, center: { id: 'c' } })));
  dispatch(addSelection('patient', { id: 'holder' }));
  const { result } = renderHook(() => useTunnelBookSerie(), {
    wrapper: WithStore,
  });
  const press = async () => {
    await act(async () => {
      result.current.handleSubmit();
      await vi.advanceTimersByTimeAsync(2500);
    });
  };
  const pick = (day: string) => act(() => result.current.handlePickSlot(slotOn(day)));
  const left = () => result.current.slots.map(({ id }) => id);
  const sheetText = () => {
    const { content } = getState().overlay.bottomSheetV2 as AnyRecord;
    return render(<>{content}</>, { wrapper: WithStore }).container.textContent;
  };
  return { dispatch, getState, serie: result, sent, press, pick, left, sheetText };
}

it('comes on the screen behind a payment card that nobody had to choose', () => {
  const { dispatch, getState, serie } = open([]);
  dispatch(setTunnelData('components', [...practitionerTunnel, cardStep]));
  dispatch(setTunnelData('maxIndex', 5));
  act(() => serie.current.handleAddStepAppointmentSerieToTunnel());
  expect(shownSteps(getState().tunnel).at(-1)?.name).toBe('book-serie');
});

it('never asks again for what a lost series has booked', async () => {
  const booked = { startDate: slotOn('01').startDateTime, profileId: 'holder', practitionerId: 'd' };
  const { sent, press, pick, left } = open([lost, { items: [booked] }, { items: [booked] }]);
  ['01', '08', '15'].forEach(pick);
  await press();
  expect(left()).toEqual(['01', '08', '15']);
  await press();
  expect(left()).toEqual(['08', '15']);
  expect(sent[1]?.map(({ availabilityId }) => availabilityId)).toEqual(['08', '15']);
});

it('says which dates are booked, and takes the one off the list that is gone', async () => {
  const booked = { startDate: slotOn('01').startDateTime, profileId: 'holder', practitionerId: 'd' };
  const { press, pick, left, sheetText } = open([{ items: [booked] }], refusal(404, 'ENTITY_NOT_FOUND'), [
    '15',
  ]);
  ['01', '08', '15'].forEach(pick);
  await press();
  expect(left()).toEqual(['15']);
  expect(sheetText()).toMatch(
    /Réservé\s:\s*Samedi 01.*Plus disponible\s:\s*Samedi 08.*Pas encore réservé\s:\s*Samedi 15/s,
  );
});

it('explains a request that is refused while the login holds', async () => {
  const { press, pick, left, sheetText } = open([{ items: [] }, account], refusal(401, 'X'));
  pick('01');
  await press();
  expect(left()).toEqual(['01']);
  expect(sheetText()).toContain(t('server_error'));
});

it('books each slot with whom it was offered for', async () => {
  const { dispatch, sent, press, pick } = open([{ items: [] }]);
  dispatch(setTunnelData('serieBookingNoPratPreferences', true));
  pick('01');
  dispatch(setTunnelData('serieBookingNoPratPreferences', false));
  pick('08');
  await press();
  expect(sent[0]?.map(({ practitionerId }) => practitionerId)).toEqual(['other', 'd']);
});
