import { act, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { setCurrentUser } from '@/models/session';
import { account, refusal, startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { patActions } from '@/store/resourceActions';
import { useCardChoice } from './useCardChoice';
import { useCreditCardSelected } from './useCreditCardSelected';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const card = (id: string, own = {}) => ({ id, cardNumber: '4242', expirationDate: '2099-01-31', ...own });
const expired = { expirationDate: '2020-01-31' };

function start(cards: object[], answer?: Parameters<typeof startStore>[0]) {
  const store = startStore(answer);
  const { userPatientInformation } = account;
  setCurrentUser({
    ...account,
    userPatientInformation: { ...userPatientInformation, userPatientStripe: { cards } },
  });
  const user = store.getState().users.item;
  const onSelected = vi.fn();
  const draw = <Result,>(hook: () => Result) => renderHook(hook, { wrapper: WithStore });
  const { result } = draw(() => useCreditCardSelected(user, onSelected));
  const remove = async (index: number) => {
    result.current.handleOpenCardOptions(user?.getCards()[index] ?? {});
    const { actionSheet } = store.getState().overlay;
    await act(async () => {
      if (actionSheet) actionSheet.delete.onPress();
      await vi.advanceTimersByTimeAsync(100);
    });
  };
  return { ...store, user, draw, result, onSelected, remove };
}

it.each([
  ['another card', [card('a'), card('b', { isDefault: true })], 0, undefined],
  ['the default card', [card('a', { isDefault: true }), card('b', expired), card('c'), card('d')], 0, 'c'],
  [
    'the default card beside expired ones',
    [card('a', { isDefault: true }), card('b', expired)],
    0,
    undefined,
  ],
  ['the only card', [card('a', { isDefault: true })], 0, undefined],
])('deleting %s chooses the next default card', async (_, cards, index, next) => {
  const { requests, remove } = start(cards);
  await remove(index);
  expect(requests[0]).toBe('DELETE pat/cards/a');
  expect(requests.filter((request) => request.includes('default-cards'))).toEqual(
    next ? [`UPDATE pat/default-cards/${next}`] : [],
  );
});

it.each(['added last', 'chosen'])('offers no payment a deleted card that was %s', async (way) => {
  const cards = [card('a', { isDefault: true }), card('b')];
  const saved = { userPatientInformation: { userPatientStripe: { cards: cards.slice(0, 1) } } };
  const { dispatch, draw, remove } = start(cards, () => saved);
  const { result } = draw(() => useCardChoice());
  act(() => {
    if (way === 'chosen') result.current.pick(cards[1]!);
    else dispatch(patActions.paymentsSetupIntentsActions.setItems(cards.slice(1)));
  });
  expect(result.current.card?.id).toBe('b');
  await remove(1);
  expect(result.current.card?.id).toBe('a');
});

it('brings the list back and says so when a deletion fails', async () => {
  const { result, getState, remove, requests } = start([card('a', { isDefault: true }), card('b')], () => {
    throw refusal(409);
  });
  await remove(0);
  expect(result.current.isDeleting).toBe(false);
  expect(getState().overlay.modal).toMatchObject({ mainTxt: expect.stringContaining('suppression') });
  expect(requests[0]).toBe('DELETE pat/cards/a');
});

it('says why another card did not become the default one', async () => {
  const { result, getState, user } = start([card('a', { isDefault: true }), card('b')], (request) => {
    if (request.includes('default-cards')) throw new TypeError('Failed to fetch');
    return account;
  });
  result.current.handleCardDefault(user?.getCards()[1] ?? {});
  await vi.advanceTimersByTimeAsync(100);
  expect(getState().overlay.modal).toMatchObject({
    mainTxt: expect.stringContaining("Vous n'êtes pas connecté"),
  });
});

it('lets nobody pay with an expired card', async () => {
  const { result, getState, onSelected, user, requests } = start([card('a', expired)]);
  const [old = {}] = user?.getCards() ?? [];
  result.current.handleCardSelected(old);
  result.current.handleCardDefault(old);
  await vi.advanceTimersByTimeAsync(100);
  expect(getState().overlay.modal).toMatchObject({ mainTxt: expect.stringContaining('expirée') });
  expect(onSelected).not.toHaveBeenCalled();
  expect(requests).toEqual([]);
});
