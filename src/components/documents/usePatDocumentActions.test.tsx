/*
 * Runs the document actions against a test store whose server answers are set by each test. The
 * cases follow a deletion from the menu through the confirmation to the answer, a reload that is
 * overtaken by a change, and a share. They compare what is left in the store's list with what was
 * requested, so the order of request, local change and answer matters in each of them.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import type { ReactElement } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import type { AnyRecord } from '@core/types';
import { CardHcd } from '@/models/CardHcd';
import { refusal, startStore } from '@/testing/testStore';
import { navigation } from '@/navigation/navigation';
import { patActions } from '@/store/resourceActions';
import type { RootSheetEntry } from '@/store/slices/overlay';
import type { DocumentMenuBottomSheetProps } from './DocumentMenuBottomSheet';
import { shareWith, toggle } from './sharing';
import { usePatDocumentActions } from './usePatDocumentActions';

const { documentsActions } = patActions;
const records = [
  { id: 'a', type: 'application/pdf' },
  { id: 'b', type: 'text/plain' },
];

/**
 * Looked up at the time of a request, so a test can set it after the store has started.
 */
let answer: (request: string) => unknown;
let server: ReturnType<typeof startStore>;
beforeEach(() => {
  // Undoes the spy on `navigation.pop`, which would otherwise last into the next test.
  vi.restoreAllMocks();
  server = startStore((request) => answer(request));
  server.dispatch(documentsActions.setItems(records));
});

const documents = () => server.getState().documents.items;
const ids = () => documents().map(({ id }) => id);
const dialog = () => server.getState().overlay.modal as AnyRecord;
const useActions = () => renderHook(usePatDocumentActions).result;

it.each([
  ['a refusal keeps it, and says so', 403, ['a', 'b'], "Ce document n'a pas pu être supprimé."],
  ['an earlier try that did it counts', 404, ['b'], undefined],
])('deletes from the viewer: %s', async (_case, status, left, text) => {
  answer = () => {
    throw refusal(status, 'NO');
  };
  const close = vi.spyOn(navigation, 'pop').mockReturnValue();
  useActions().current[2](documents()[0]!, undefined, true);
  const { content } = server.getState().overlay.bottomSheetV2 as RootSheetEntry;
  (content as ReactElement<DocumentMenuBottomSheetProps>).props.onPressDelete();
  // Choosing deletion in the menu only opens the dialog; the request waits for its `onPress`.
  expect(server.requests).toEqual([]);
  dialog().onPress();
  expect(close).toHaveBeenCalledOnce();
  await waitFor(() => expect([ids(), dialog().mainTxt]).toEqual([left, text]));
});

it('takes no answer that is older than what the list shows', async () => {
  let reads = 0;
  answer = async () => {
    reads += 1;
    const items = reads === 1 ? records : records.slice(1);
    // The list changes while the first read is running. `readDocuments` then finds another `items`
    // array, drops that answer with both records, and reads again: two reads, and `a` doesn't come
    // back.
    if (reads === 1) server.dispatch(documentsActions.removeItem('a'));
    return { items, total: items.length };
  };
  const actions = useActions();
  act(() => actions.current[1]());
  expect(actions.current[0]).toBe(true);
  await waitFor(() => expect(actions.current[0]).toBe(false));
  expect([reads, ids()]).toEqual([2, ['b']]);
});

it('shares with a practitioner once, at the place that was pressed, and keeps what changed meanwhile', async () => {
  const at = (center: string, practitionerId = 'anne') =>
    new CardHcd({ id: center, center: { id: center }, professional: { practitionerId } });
  const chosen = toggle(toggle([], at('c1')), at('c2', 'paul'));
  // The cards at c1 and c3 belong to the same practitioner, so pressing c3 takes the chosen c1 out
  // instead of adding a second entry. Only c2, of the other practitioner, is left.
  expect(toggle(chosen, at('c3')).map(({ id }) => id)).toEqual(['c2']);

  const sharedInformation = { practitionerDestinationSet: [{ practitionerId: 'anne' }] };
  answer = () => {
    // Document `b` goes while the share is being answered. The answer may change `a` alone and
    // must not bring back an older list.
    server.dispatch(documentsActions.removeItem('b'));
    return { documentId: 'a', sharedInformation };
  };
  shareWith(documents()[0]!, chosen);
  await waitFor(() => expect(documents()[0]?.sharedInformation).toEqual(sharedInformation));
  expect(ids()).toEqual(['a']);
  const { payload } = server.actions.find(({ resource }) => resource === 'shareDocument')!;
  expect(payload.data).toEqual({
    documentId: 'a',
    destinationPractitioners: [
      { centerId: 'c1', practitionerId: 'anne' },
      { centerId: 'c2', practitionerId: 'paul' },
    ],
  });
});
