import { expect, it, vi } from 'vitest';
import { patActions } from '@/store/resourceActions';
import { setTlcCameraSetting } from '@/store/slices/globalActions';
import { refusal, startStore } from '@/testing/testStore';
import { VideoSession, videoSessionsFilterActive } from './VideoSession';

it.each([
  ['WAITING', 'PATIENT_CANCELLED'],
  ['PENDING', 'PATIENT_CANCELLED'],
  ['STARTED', 'PATIENT_FINISHED'],
])('closes a session that is %s as %s, and hears of its documents', async (videoSessionStatus, closed) => {
  const { dispatch, getState } = startStore((_, { payload }) => JSON.parse(JSON.stringify(payload?.data)));
  dispatch(
    patActions.videoSessionsActions.setItems([{ id: 's', videoSessionStatus, documents: [{ id: 'd' }] }]),
  );
  const session = getState().videoSessions.items[0]!;
  session.subscribeToWebSocket();
  session.closeTlc();
  expect(session.getStatus()).toBe(closed);
  await vi.waitFor(() => expect(getState().videoSessions.items[0]).not.toBe(session));
  expect(getState().websocket.rooms).toMatchObject([{ room: 'videoSession_s' }]);

  const [saved] = getState().videoSessions.items;
  expect(saved?.getStatus()).toBe(closed);
  expect(saved?.getCallKitUUID()).toBe(session.getCallKitUUID());
  expect(saved?.documents?.[0]?.isHosted()).toBe(true);
});

it('stays in a session whose end is refused, and shows that it goes on', async () => {
  const { dispatch, getState } = startStore(() => {
    throw refusal(500);
  });
  dispatch(patActions.videoSessionsActions.setItems([{ id: 's', videoSessionStatus: 'STARTED' }]));
  const session = getState().videoSessions.items[0]!;
  session.subscribeToWebSocket();
  session.closeTlc();
  const text = expect.stringMatching(/^Nous n'avons pas encore pu mettre fin à votre téléconsultation, mais/);
  await vi.waitFor(() => expect(getState().overlay.modal).toHaveProperty('mainTxt', text));
  expect(getState().websocket.rooms).toMatchObject([{ room: 'videoSession_s' }]);
  expect(session.getStatus()).toBe('STARTED');
  expect(getState().videoSessions.items[0]?.isVideoSessionStarted()).toBe(true);
});

it('keeps what has come since, when its end is refused', async () => {
  const { setItem } = patActions.videoSessionsActions;
  const { dispatch, getState } = startStore(async () => {
    dispatch(setItem({ id: 's', videoSessionStatus: 'FINISHED' }));
    throw refusal(500);
  });
  dispatch(setItem({ id: 's', videoSessionStatus: 'STARTED' }));
  getState().videoSessions.item?.closeTlc();
  await vi.waitFor(() => expect(getState().overlay.modal).toHaveProperty('mainTxt'));
  expect(getState().videoSessions.item?.getStatus()).toBe('FINISHED');
});

it('stays a call that never began when it is closed twice, and keeps its card', async () => {
  const { dispatch, getState } = startStore((_, { payload }) => ({ id: 's', ...statusOf(payload?.data) }));
  const cardHcd = { id: 'card' };
  const statusOf = ({ videoSessionStatus }: VideoSession) => ({ videoSessionStatus });
  dispatch(patActions.videoSessionsActions.setItems([{ id: 's', videoSessionStatus: 'PENDING', cardHcd }]));
  const session = getState().videoSessions.items[0]!;
  session.closeTlc();
  session.closeTlc();
  await vi.waitFor(() => expect(getState().videoSessions.items[0]).not.toBe(session));
  expect(getState().videoSessions.items[0]).toMatchObject({
    videoSessionStatus: 'PATIENT_CANCELLED',
    cardHcd,
  });
});

it('leaves the camera off when the platform lets the call go on all the same', async () => {
  const { dispatch, getState, types } = startStore(() => ({ id: 's', videoSessionStatus: 'STARTED' }));
  dispatch(patActions.videoSessionsActions.setItem({ id: 's', videoSessionStatus: 'STARTED' }));
  dispatch(setTlcCameraSetting('publishVideo', false));
  getState().videoSessions.item?.closeTlc();
  await vi.waitFor(() => expect(types()).toContain('UPDATE_SUCCESS'));
  expect(getState().global.findImmediateTlc.camera.publishVideo).toBe(false);
});

it('takes an expired session for neither running nor over', () => {
  const sessions = ['WAITING', 'PATIENT_EXPIRED', 'EXPIRED'].map(
    (videoSessionStatus) => new VideoSession({ videoSessionStatus }),
  );
  expect(videoSessionsFilterActive(sessions)).toEqual([sessions[0]]);
  expect(sessions.map((session) => session.isVideoSessionOver())).toEqual([false, false, true]);
});
