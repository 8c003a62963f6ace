import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { AnyRecord } from '@core/types';
import { refusal, startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { navigation } from '@/navigation/navigation';
import { Empty, stackOf, TestNavigation } from '@/testing/testScreens';
import { NavigationRef } from '@/services/handles';
import { patActions } from '@/store/resourceActions';
import { SessionFollower } from './SessionFollower';
import { Teleconsultation } from './Teleconsultation';

const { appointmentsActions, videoSessionsActions } = patActions;

// Its endless animation has no frames here.
vi.mock('@/components/atoms/ProgressRing', () => ({ ProgressRing: () => null }));

const Screens = stackOf({ tlc_find: Empty, tlc_tunnel: Empty, tlc_start: Teleconsultation });

/** The session as the platform has it. */
let record: AnyRecord;
let server: ReturnType<typeof startStore>;
let isBroken = false;
/** The platform does what it is asked for, and its answer is lost. */
let isUnheard = false;

beforeEach(() => {
  vi.useFakeTimers();
  isBroken = false;
  isUnheard = false;
  server = startStore((request, { payload }) => {
    if (isBroken && request.startsWith('UPDATE')) throw refusal(500);
    if (request.startsWith('UPDATE'))
      Object.assign(record, { videoSessionStatus: payload?.data.videoSessionStatus });
    if (isUnheard && request.startsWith('UPDATE')) throw new Error('Failed to fetch');
    return request.includes('video-sessions') ? { ...record } : { items: [], total: 0 };
  });
});
afterEach(() => void vi.useRealTimers());

const wait = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000));

function find(fields: AnyRecord) {
  record = { id: 's', creationDate: new Date().toISOString(), practitionerId: 'p', centerId: 'c', ...fields };
  server.dispatch(videoSessionsActions.setItem({ ...record }));
  render(
    <WithStore>
      <TestNavigation screens={Screens} />
      <SessionFollower />
    </WithStore>,
  );
}

function follow(fields: AnyRecord) {
  find(fields);
  act(() => navigation.navigate('tlc_tunnel'));
  act(() => navigation.navigate('tlc_start'));
}

const status = () => server.getState().videoSessions.item?.getStatus();

it('reminds the practitioner and has the patient phoned once, until somebody answers', async () => {
  const pings = () => server.actions.filter(({ payload }) => payload?.body?.action === 'ping').length;
  const calls = () => server.requests.filter((request) => request.includes('nexmo')).length;
  follow({ type: 'TELECONSULTATION', videoSessionStatus: 'PENDING' });
  await wait(4);
  expect([pings(), calls()]).toEqual([0, 0]);
  await wait(57);
  expect([pings(), calls()]).toEqual([12, 1]);

  // Nobody tells the app: it finds out.
  record.videoSessionStatus = 'WAITING';
  await wait(16);
  screen.getByText('vous a mis en attente !');
  const sent = pings();
  await wait(60);
  expect([pings(), calls()]).toEqual([sent, 1]);
});

it.each([
  ['gives up on a practitioner who has not answered', 'PENDING', 'PATIENT_EXPIRED'],
  ['keeps the answer that came while the phone slept', 'WAITING', 'WAITING'],
])('%s after five minutes', async (_case, videoSessionStatus, end) => {
  const creationDate = new Date(Date.now() - 360_000).toISOString();
  follow({ type: 'DIRECT_TELECONSULTATION', videoSessionStatus: 'PENDING', creationDate });
  record.videoSessionStatus = videoSessionStatus;
  await wait(2);
  expect([status(), record.videoSessionStatus]).toEqual([end, end]);
});

it('offers another try when the platform does not take the end of the wait', async () => {
  const creationDate = new Date(Date.now() - 360_000).toISOString();
  isBroken = true;
  follow({ type: 'DIRECT_TELECONSULTATION', videoSessionStatus: 'PENDING', creationDate });
  await wait(5);
  expect(server.requests.filter((request) => request.startsWith('UPDATE'))).toHaveLength(1);
  isBroken = false;
  fireEvent.click(screen.getByRole('button', { name: 'Choisir un autre praticien ?' }));
  await wait(1);
  expect([status(), record.videoSessionStatus]).toEqual(['PATIENT_EXPIRED', 'PATIENT_EXPIRED']);
});

it('leaves a call as it ended when the patient confirms an older wish to hang up', async () => {
  follow({ videoSessionStatus: 'PENDING', documents: [] });
  fireEvent.click(screen.getByRole('button', { name: 'Raccrocher' }));
  record.videoSessionStatus = 'FINISHED';
  await wait(16);
  act(() => (server.getState().overlay.modal as AnyRecord).onPress());
  await wait(1);
  expect(record.videoSessionStatus).toBe('FINISHED');
});

it('finds out that a session is left though the answer is lost, and no longer asks to hang up again', async () => {
  const dialog = () => server.getState().overlay.modal as AnyRecord;
  follow({ videoSessionStatus: 'PENDING' });
  fireEvent.click(screen.getByRole('button', { name: 'Raccrocher' }));
  isUnheard = true;
  act(() => dialog().onPress());
  await wait(1);
  screen.getByText('Vous avez annulé votre téléconsultation');
  expect(dialog()).toBe(false);
});

it('asks who has not come back into the session before the call shows anybody, and tells its end', async () => {
  const dialog = () => (server.getState().overlay.modal as AnyRecord).mainTxt;
  find({ videoSessionStatus: 'PENDING' });
  record.videoSessionStatus = 'STARTED';
  await wait(16);
  expect(dialog()).toContain('est toujours en cours, souhaitez-vous la reprendre ?');
  expect(navigation.getRouteName()).toBe('tlc_find');
  record.videoSessionStatus = 'REFUSED';
  await wait(16);
  expect(dialog()).toBe("Ce praticien n'est pas en mesure de vous répondre.");
  expect(server.getState().videoSessions.item?.id).toBeUndefined();
});

it.each([
  ['stays while the session is on', 'WAITING', 'tlc_start'],
  ['goes back past the used checklist', 'FINISHED', 'tlc_find'],
])('%s', (_case, videoSessionStatus, place) => {
  follow({ videoSessionStatus, documents: [] });
  act(() => NavigationRef.current?.goBack());
  expect(navigation.getRouteName()).toBe(place);
});

it('tells the price of this teleconsultation alone, also when it has no appointment', async () => {
  const paymentInformation = { payStatus: 'PAYED', paymentAmount: 70 };
  server.dispatch(appointmentsActions.setItem({ id: 'other', paymentInformation }));
  follow({ videoSessionStatus: 'FINISHED', documents: [] });
  await wait(1);
  screen.getByText('Aucun document partagé pendant votre téléconsultation');
  screen.getByText(/^Votre praticien ne vous a pas encore facturé/);
  expect(server.getState().stats.tlcCount).toBe(1);
});
