import { expect, it, vi } from 'vitest';
import { patActions } from '@/store/resourceActions';
import { refusal, startStore } from './testStore';
import { VideoSession, videoSessionsFilterActive } from './VideoSession';

it.each([
  ['WAITING', 'PATIENT_CANCELLED'],
  ['PENDING', 'PATIENT_CANCELLED'],
  ['STARTED', 'PATIENT_FINISHED'],
])('closes a session that is %s as %s, and leaves it', async (videoSessionStatus, closed) => {
  const { dispatch, getState } = startStore((_, { payload }) => JSON.parse(JSON.stringify(payload?.data)));
  dispatch(
    patActions.videoSessionsActions.setItems([{ id: 's', videoSessionStatus, documents: [{ id: 'd' }] }]),
  );
  const session = getState().videoSessions.items[0]!;
  session.subscribeToWebSocket();
  session.closeTlc();
  expect(session.getStatus()).toBe(closed);
  await vi.waitFor(() => expect(getState().websocket.rooms).toEqual([]));

  const [saved] = getState().videoSessions.items;
  expect(saved).not.toBe(session);
  expect(saved?.getStatus()).toBe(closed);
  expect(saved?.getCallKitUUID()).toBe(session.getCallKitUUID());
  expect(saved?.documents?.[0]?.isHosted()).toBe(true);
});

it('stays in a session whose end is refused', async () => {
  const { getState } = startStore(() => {
    throw refusal(500);
  });
  const session = new VideoSession({ id: 's', videoSessionStatus: 'STARTED' });
  session.subscribeToWebSocket();
  session.closeTlc();
  await vi.waitFor(() => expect(getState().overlay.modal).toHaveProperty('mainTxt'));
  expect(getState().websocket.rooms).toMatchObject([{ room: 'videoSession_s' }]);
});

it('takes an expired session for neither running nor over', () => {
  const sessions = ['WAITING', 'PATIENT_EXPIRED', 'EXPIRED'].map(
    (videoSessionStatus) => new VideoSession({ videoSessionStatus }),
  );
  expect(videoSessionsFilterActive(sessions)).toEqual([sessions[0]]);
  expect(sessions.map((session) => session.isVideoSessionOver())).toEqual([false, false, true]);
});
