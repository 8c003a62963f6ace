import { expect, it, vi } from 'vitest';

const native = vi.hoisted(() => {
  const heard: ((event: object | null) => void)[] = [];
  const listen = (tell: (event: object | null) => void) => void heard.push(tell);
  return { heard, onSessionReconnecting: listen, onSessionError: listen };
});
vi.mock('react-native', () => ({ TurboModuleRegistry: { get: () => native } }));

it("lets the library know whose the phone's empty events are", async () => {
  const { nameEvents } = await import('./namedEvents');
  const told: object[] = [];
  // As the library listens: it reads the event's session without a look whether there is any event.
  const listen = (event: { sessionId?: string } | null) => event!.sessionId === 'call' && told.push(event!);
  native.onSessionReconnecting(listen);
  native.onSessionError(listen);
  nameEvents('call');
  for (const event of [null, { code: '1022' }]) for (const tell of native.heard) tell(event);
  expect(told).toHaveLength(4);
});
