import { afterEach, expect, it, vi } from 'vitest';
import { withDeadline } from './deadline';

afterEach(() => vi.useRealTimers());

it('ends the wait for a request that ignores its signal', async () => {
  vi.useFakeTimers();
  const deaf = () => new Promise<never>(() => {});
  const caller = new AbortController();

  const late = expect(withDeadline(undefined, deaf, 1000)).rejects.toThrow('did not answer in time');
  const givenUp = expect(withDeadline(caller.signal, deaf, 1000)).rejects.toMatchObject({
    name: 'AbortError',
  });
  caller.abort();
  await givenUp;
  await vi.advanceTimersByTimeAsync(1000);
  await late;
});
