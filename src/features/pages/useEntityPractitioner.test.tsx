/*
 * Runs `useEntityPractitioner` against a store whose requests are answered from a small in-memory
 * directory. Each page is opened under a name, and the mocked focus hook runs its effects only
 * while that name equals `front.current`. A test therefore moves a page to the front by setting
 * `front.current` and rendering again. What is checked is the hook's result, the requests that the
 * server recorded and the state of the shared store. The store is new for each test, while the
 * directory stays the same object throughout.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { useEffect, type EffectCallback } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import type { AnyRecord, CrudAction } from '@core/types';
import { refusal, startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { User } from '@/models/User';
import { navigation } from '@/navigation/navigation';
import { useEntityPractitioner } from './useEntityPractitioner';

/**
 * An object made by `vi.hoisted`, because the mock below is lifted above the imports and must
 * share one changeable value with the tests.
 */
const front = vi.hoisted(() => ({ current: '' }));
vi.mock('@react-navigation/native', async (importOriginal) => ({
  ...(await importOriginal<object>()),
  useNavigation: () => ({}),
  useRoute: () => ({ key: 'page' }),
  useFocusEffect: (effect: EffectCallback) => {
    // Read while rendering, when `pageInHand` still names the page whose hook runs. By the time
    // effects run, another page may have set it.
    const isInFront = front.current === pageInHand;
    // Depends on `isInFront`, so the effect runs again when a page comes back to the front, but
    // not when a page that stayed there is merely drawn again.
    useEffect(() => (isInFront ? effect() : undefined), [effect, isInFront]);
  },
}));
/** Whose hooks run: each page is asked whether it is the one in front. */
let pageInHand = '';

/**
 * The id joins both names, so `anne-c2` tells at once which practitioner and which centre were
 * chosen.
 */
const cardAt = (practitioner: string, center: string, isDefault = false) => ({
  id: `${practitioner}-${center}`,
  type: 'PRACTITIONER',
  center: { id: center, isDefault },
});
/**
 * A key stands for whatever a request asks by: the address of a practitioner's page or the id of a
 * centre.
 */
const directory: Record<string, AnyRecord[]> = {
  anne: [cardAt('anne', 'c1'), cardAt('anne', 'c2', true), cardAt('anne', 'c3')],
  paul: [cardAt('paul', 'c1')],
  pharmacy: [{ id: 'pharmacy', type: 'CENTER' }],
};

let isBroken = false;
const answer = (_request: string, { payload }: CrudAction) => {
  if (isBroken) throw refusal(500);
  // Cards are asked for by `url`, a centre by `centerId`, and a favourite's address by
  // `rootCenterId`. An unknown key gives an empty list, which is a successful answer and no
  // refusal.
  const items = directory[payload?.url ?? payload?.centerId ?? payload?.rootCenterId] ?? [];
  return { items, total: items.length };
};

let server: ReturnType<typeof startStore>;
beforeEach(() => {
  isBroken = false;
  server = startStore(answer);
  vi.restoreAllMocks();
});

function open(name: string, item: AnyRecord) {
  const use = () => {
    // Set on every render and not once, as two pages can be mounted and take turns.
    pageInHand = name;
    return useEntityPractitioner(item);
  };
  return renderHook(use, { wrapper: WithStore });
}

const practitioner = (url: string, centerId?: string) => ({
  url,
  objectType: 'practitioner',
  center: centerId && { id: centerId },
});

it.each([
  ['the wanted centre', practitioner('anne', 'c3'), 'anne-c3'],
  ['the usual centre, without a wish', practitioner('anne'), 'anne-c2'],
  ['the usual centre, when the wanted one is not among them', practitioner('anne', 'c9'), 'anne-c2'],
  ['the only centre', practitioner('paul'), 'paul-c1'],
  ['a centre, for a record that does not say what it is', { id: 'pharmacy' }, 'pharmacy'],
])('shows the card of %s', async (_case, item, cardId) => {
  // Must come before `open`: the first render already decides whether the page loads.
  front.current = 'page';
  const { result } = open('page', item);
  await waitFor(() => expect(result.current.cardHcd?.id).toBe(cardId));
  // The address or the centre's id is known here, so no lookup precedes the request for the cards.
  expect(server.requests).toHaveLength(1);
});

it("finds a favourite, who is known without the page's address", async () => {
  // The lookup sends `rootCenterId` c3 and finds this record. Its `url` anne then leads to three
  // cards, of which the one at c3 is shown.
  directory.c3 = [{ url: 'anne' }];
  front.current = 'page';
  const { result } = open('page', { type: 'PRACTITIONER', practitionerId: 'p1', center: { id: 'c3' } });
  await waitFor(() => expect(result.current.cardHcd?.id).toBe('anne-c3'));
  expect(result.current.cardHcds).toHaveLength(3);
});

it('asks for nothing when the record names nobody, as the answer would be everybody', async () => {
  front.current = 'page';
  const { result } = open('page', { type: 'PRACTITIONER' });
  await waitFor(() => expect(result.current.failure).toBeDefined());
  // The 404 is thrown before anything is dispatched.
  expect(server.requests).toEqual([]);
});

it('says that there is nothing about a practitioner who has left', async () => {
  front.current = 'page';
  const { result } = open('page', practitioner('gone'));
  await waitFor(() => expect(result.current.failure?.status).toBe(404));
  expect(result.current.cardHcd).toBeUndefined();
});

it('shows and books its own practitioner after another page lay above it', async () => {
  const shown = () => server.getState().hcd.item?.id;
  front.current = 'lower';
  const lower = open('lower', practitioner('anne'));
  await waitFor(() => expect(shown()).toBe('anne-c2'));
  front.current = 'upper';
  // Without this render the lower page would still count as being in front.
  lower.rerender();
  const upper = open('upper', practitioner('paul'));
  await waitFor(() => expect(shown()).toBe('paul-c1'));
  // The store now holds paul, while the lower page still shows the card from its own state.
  expect(lower.result.current.cardHcd?.id).toBe('anne-c2');

  upper.unmount();
  front.current = 'lower';
  // Coming to the front again makes the lower page put its cards back into the store, which the
  // next line can check without waiting.
  lower.rerender();
  expect(shown()).toBe('anne-c2');
  expect(server.getState().cards.items).toHaveLength(3);

  const navigate = vi.spyOn(navigation, 'navigate').mockImplementation(() => {});
  act(() => lower.result.current.onAppointmentPress());
  await waitFor(() => expect(navigate).toHaveBeenCalledWith('appointment_tunnel'));
  expect(server.getState().tunnel.item.id).toBe('anne-c2');
  // One request for each page: coming back and booking needed no further one.
  expect(server.requests).toHaveLength(2);
});

it('loads a failed page again when the patient asks, and when he or she comes back', async () => {
  isBroken = true;
  front.current = 'page';
  const { result, rerender } = open('page', practitioner('paul'));
  await waitFor(() => expect(result.current.failure).toBeDefined());

  act(() => result.current.onRetryPress());
  // The old failure goes away at once, before the new answer is there.
  expect(result.current.failure).toBeUndefined();
  await waitFor(() => expect(result.current.failure).toBeDefined());

  isBroken = false;
  // The page has to be drawn once behind another and once in front, as only the change sets off
  // its focus effect.
  front.current = 'another';
  rerender();
  front.current = 'page';
  rerender();
  await waitFor(() => expect(result.current.cardHcd?.id).toBe('paul-c1'));
  // The first load, the retry and the return.
  expect(server.requests).toHaveLength(3);
});

it('sends a prescription to the pharmacy of the page, after a login', async () => {
  const navigate = vi.spyOn(navigation, 'navigate').mockImplementation(() => {});
  front.current = 'page';
  const { result } = open('page', { id: 'pharmacy' });
  await waitFor(() => expect(result.current.cardHcd).toBeDefined());
  result.current.onPrescriptionPress();
  expect(navigate).toHaveBeenLastCalledWith('login');

  const user = new User({
    token: 't',
    isConfirmed: true,
    userPatientInformation: { userPatientProfiles: [{}] },
  });
  // `act` lets the hook render with the new user. The handler is then read anew from
  // `result.current`, since the earlier one still knows nobody as logged in.
  act(() => void server.dispatch({ type: 'SET_ITEM', resource: 'users', payload: { item: user } }));
  result.current.onPrescriptionPress();
  expect(navigate).toHaveBeenLastCalledWith('documents_upload_modal', {
    context: 'share_prescription',
    centersTree: [{ id: 'pharmacy' }],
  });
});
