import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { Server } from 'socket.io';
import { afterEach, expect, it, vi } from 'vitest';
import { socketConnection } from './socketPort';

afterEach(() => {
  vi.useRealTimers();
});

it('comes back to a server that refuses it at first', async () => {
  const http = createServer();
  const server = new Server(http);
  const admit = vi.fn((_socket, next: (refusal?: Error) => void) => next());
  admit.mockImplementationOnce((_socket, next) => next(new Error('Too busy')));
  server.use(admit);
  await new Promise<void>((resolve) => http.listen(0, '127.0.0.1', resolve));

  vi.useFakeTimers({ toFake: ['setTimeout'], shouldAdvanceTime: true });
  const { port } = http.address() as AddressInfo;
  const opened = socketConnection('PATIENT', `http://127.0.0.1:${port}`);
  await vi.waitFor(
    () => {
      vi.advanceTimersByTime(1000);
      expect(admit).toHaveBeenCalledTimes(2);
    },
    { timeout: 20_000 },
  );
  await expect(opened).resolves.toBeDefined();
  await server.close();
});
