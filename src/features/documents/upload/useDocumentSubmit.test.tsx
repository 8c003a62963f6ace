/*
 * Drives the submit hook against a test store, with the upload and the closing of the screen
 * replaced by mocks, and checks what remains afterwards: the list of documents, the dialog, the
 * toast and the state of the button. Each test calls `start`, which fills the store before the
 * hook renders, then submits once or twice. A second submit with the same form is how a patient's
 * retry is played, so the number of calls to `upload` tells whether a file went out twice.
 */
import { act, renderHook } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { setCurrentUser } from '@/models/session';
import { account, refusal, startStore } from '@/testing/testStore';
import type { DocumentUploadParams } from '@/navigation/routeParams';
import { upload } from '@/platform/upload';
import { ReduxStore } from '@/services/handles';
import { patActions } from '@/store/resourceActions';
import { useDocumentSubmit } from './useDocumentSubmit';

/**
 * `vi.mock` calls are moved above the imports, and `vi.hoisted` moves this spy up with them so
 * that the factory below can refer to it. Every render gets the same spy, which lets a test count
 * closings over two submits.
 */
const close = vi.hoisted(() => vi.fn());
vi.mock('../useCloseScreen', () => ({ useCloseScreen: () => close }));
vi.mock('@/platform/upload', () => ({ upload: vi.fn() }));

/**
 * The size equals the limit: 20,000,000 is not greater than `LARGEST_FILE`, so these values pass
 * the check.
 */
const values = {
  file: { uri: 'blob:1', name: 'Ordonnance.pdf', size: 20_000_000 },
  type: { key: 'PRESCRIPTION' },
  profile: { id: '1' },
};
/**
 * Shares category and profile with `values`. Tests spread it and change one field to make a
 * document that should or should not be taken for the one sent.
 */
const sent = { id: 'new', category: 'PRESCRIPTION', profileId: '1', creationDate: new Date().toISOString() };
/**
 * The body is text, as `upload` hands it over, so the code under test has to parse it.
 */
const taken = { status: 200, body: JSON.stringify(sent) };

beforeEach(() => {
  vi.clearAllMocks();
  // Clearing forgets calls but leaves implementations, so without this reset the answer set by one
  // test would serve the next.
  vi.mocked(upload).mockReset();
});

/**
 * The account and the old document must be in the store before the hook renders and submits, since
 * sender and token are read from there. `answer` stands for the platform's reply to requests other
 * than the mocked upload.
 */
function start(params: DocumentUploadParams, answer?: Parameters<typeof startStore>[0]) {
  const store = startStore(answer);
  setCurrentUser(account);
  store.dispatch(patActions.documentsActions.setItems([{ ...sent, id: 'old' }]));
  const { result } = renderHook(() => useDocumentSubmit(params, undefined));
  return {
    ...store,
    result,
    // Waits inside `act` until the whole submit has settled, so that assertions see the final
    // state. The merge is shallow: a changed `file` replaces the whole file.
    submit: (changed = {}) =>
      act(async () => void (await result.current.handleSubmit({ ...values, ...changed }))),
    ids: () => store.getState().documents.items.map(({ id }) => id),
    dialog: () => (store.getState().overlay.modal || {}).mainTxt,
  };
}
/**
 * With this context `uploadPlace` returns an empty place, so the document goes to the patient's
 * own ones.
 */
const own = { context: 'create_doc' };

it.each([
  ['created, not taken', { status: 201, body: taken.body }, /^Une erreur s'est produite lors de l'envoi/],
  ["a network's sign-in page", { status: 200, body: '<html>' }, /^Une erreur s'est produite lors de l'envoi/],
  ['a refused type', { status: 415, body: '{"code":"FILE_TYPE_NOT_ALLOWED"}' }, /n'est pas accepté/],
])('keeps the form and its button ready after an answer that is no success: %s', async (_, answer, text) => {
  const { submit, ids, dialog, result } = start(own);
  vi.mocked(upload).mockImplementation(async (_request, onProgress) => {
    onProgress?.(50);
    return answer;
  });
  await submit();
  expect(dialog()).toMatch(text);
  expect(ids()).toEqual(['old']);
  expect(close).not.toHaveBeenCalled();
  // The reported 50 shows as 60, as ceil(51 / 10) * 10 = 60, and a failure leaves that number
  // standing while the button is freed.
  expect(result.current).toMatchObject({ loadingUpload: 60, isUploading: false });
});

it('sends a document once whose answer was lost', async () => {
  // This list is what the second submit looks through: it holds the new document, so the file
  // counts as arrived although the first upload was rejected.
  const { submit, ids } = start(own, () => ({ items: [sent, { ...sent, id: 'old' }] }));
  vi.mocked(upload).mockRejectedValueOnce(new Error('No answer'));
  await submit();
  expect(close).not.toHaveBeenCalled();
  await submit();
  expect(upload).toHaveBeenCalledOnce();
  expect(close).toHaveBeenCalledOnce();
  expect(ids()).toEqual(['new', 'old']);
});

it.each([
  ['an older one', { creationDate: '2020-01-01T10:00:00.000Z' }],
  ['another file', { name: 'Radio.pdf' }],
])('sends it again when the platform has only %s', async (_, difference) => {
  const { submit } = start(own, () => ({ items: [{ ...sent, id: 'unlisted', ...difference }] }));
  vi.mocked(upload).mockRejectedValueOnce(new Error('No answer')).mockResolvedValueOnce(taken);
  await submit();
  await submit();
  expect(upload).toHaveBeenCalledTimes(2);
});

it('calls a prescription shared once the pharmacy has it, without a second upload', async () => {
  const shares: unknown[] = [];
  const { submit, ids, getState } = start(
    { context: 'share_prescription', centersTree: [{ id: 'pharmacy' }] },
    (_, { payload }) => {
      // Each share is recorded before the first is refused, so `shares[1]` is the body of the
      // retry.
      shares.push(payload?.data);
      if (shares.length === 1) throw refusal(500);
      return { documentId: 'new' };
    },
  );
  vi.mocked(upload).mockResolvedValue(taken);
  await submit();
  expect(close).not.toHaveBeenCalled();
  await submit();
  expect(upload).toHaveBeenCalledOnce();
  expect(close).toHaveBeenCalledOnce();
  expect(shares[1]).toMatchObject({
    documentId: 'new',
    destinationPractitioners: [{ centerId: 'pharmacy' }],
  });
  expect(ids()).toContain('new');
  const told = { message: 'Document partagé avec succès' };
  await vi.waitFor(() => expect(getState().overlay.toast).toMatchObject(told));
});

it('sends a document to the call that started while the form was filled in', async () => {
  const videoSession = { id: 's', appointmentId: 'a', videoSessionStatus: 'WAITING' };
  const { submit, dispatch } = start({ context: 'tlc', videoSession });
  // The hook keeps the parameters with WAITING, which alone would lead to `appointments/a/`. Only
  // the store knows of the start.
  dispatch(patActions.videoSessionsActions.setItem({ ...videoSession, videoSessionStatus: 'STARTED' }));
  vi.mocked(upload).mockResolvedValue(taken);
  await submit();
  expect(vi.mocked(upload).mock.lastCall?.[0].url).toMatch(/video-sessions\/s\/documents$/);
});

it('refuses a file above the limit before it is sent', async () => {
  const { submit, dialog } = start(own);
  await submit({ file: { ...values.file, size: 20_000_001 } });
  // The `s` flag lets the pattern run across a line break in the dialog.
  expect(dialog()).toMatch(/20Mo.*44/s);
  expect(upload).not.toHaveBeenCalled();
});

it('gives a late answer to nobody but the patient who sent the document', async () => {
  const { submit, ids } = start(own);
  vi.mocked(upload).mockImplementation(async () => {
    // The account changes while the upload is under way, after the sender has been noted and
    // before the answer is handed on.
    setCurrentUser({ ...account, id: 'other' });
    return taken;
  });
  await submit();
  expect(ReduxStore.current?.getState().overlay.toast).toBe(false);
  expect(ids()).not.toContain('new');
});
