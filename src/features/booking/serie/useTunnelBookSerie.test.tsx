import { act, renderHook } from '@testing-library/react';
import { expect, it } from 'vitest';
import type { AnyRecord } from '@core/types';
import { CardHcd } from '@/models/CardHcd';
import { startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { practitionerTunnel } from '@/store/slices/tunnel';
import { addSelection, setTunnelData, setTunnelItem } from '@/store/slices/tunnelActions';
import { cardStep } from '../singleSteps';
import { shownSteps } from '../tunnelRules';
import { useTunnelBookSerie } from './useTunnelBookSerie';

const lost = new Error('Network request failed');
const slotOn = (day: string) => {
  const startDateTime = `2030-06-${day}T07:30:00Z`;
  return { id: day, startDateTime, startDateInPractitionerTimeZone: startDateTime, practitionerId: 'other' };
};

/** Every series gets lost; `lists` are the answers to what became of it. */
function open(lists: unknown[]) {
  const sent: AnyRecord[][] = [];
  const { dispatch, getState } = startStore((request, { payload }) => {
    const isSeries = request === 'CREATE pat/multi-appointments';
    if (isSeries) sent.push(payload?.data);
    const answer = isSeries ? lost : lists.shift();
    if (answer instanceof Error) throw answer;
    return answer;
  });
  dispatch(setTunnelItem(new CardHcd({ professional: { practitionerId: 'd' }, center: { id: 'c' } })));
  dispatch(addSelection('patient', { id: 'holder' }));
  const { result } = renderHook(() => useTunnelBookSerie(), {
    wrapper: WithStore,
  });
  const press = async () => {
    await act(async () => result.current.handleSubmit());
    await expect.poll(() => result.current.isSubmitting).toBe(false);
  };
  const pick = (day: string) => act(() => result.current.handlePickSlot(slotOn(day)));
  const left = () => result.current.slots.map(({ id }) => id);
  return { dispatch, getState, serie: result, sent, press, pick, left };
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

it('books each slot with whom it was offered for', async () => {
  const { dispatch, sent, press, pick } = open([{ items: [] }]);
  dispatch(setTunnelData('serieBookingNoPratPreferences', true));
  pick('01');
  dispatch(setTunnelData('serieBookingNoPratPreferences', false));
  pick('08');
  await press();
  expect(sent[0]?.map(({ practitionerId }) => practitionerId)).toEqual(['other', 'd']);
});
