import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { AudioStats, VideoStats } from './networkStats';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/** A sample each second, of a stream with as many bits and packets a second. */
async function measure(kind: 'video' | 'audio', bits: number, lost: number) {
  const stats = kind === 'video' ? new VideoStats() : new AudioStats();
  const results: string[] = [];
  for (let second = 0; second < 30; second += 1) {
    const counters = {
      [`${kind}BytesReceived`]: (second * bits) / 8,
      [`${kind}PacketsLost`]: second * lost,
      [`${kind}PacketsReceived`]: second * (100 - lost),
    };
    void stats.init(counters as never).then((verdict) => {
      results.push(`${verdict.result} after ${second} s`);
    });
    await vi.advanceTimersByTimeAsync(1000);
  }
  return results[0];
}

it.each([
  ['video', 20_000, 0, 'AUDIO_VIDEO after 16 s'],
  ['video', 15_000, 3, 'AUDIO_VIDEO after 16 s'],
  ['video', 15_000, 4, 'AUDIO_ONLY after 16 s'],
  ['video', 14_000, 0, 'AUDIO_ONLY after 16 s'],
  ['audio', 25_000, 5, 'AUDIO_ONLY after 21 s'],
  ['audio', 24_000, 0, 'BANDWIDTH_TOO_LOW after 21 s'],
] as const)('judges %s of %i bits a second that loses %i %% as %s', async (kind, bits, lost, verdict) => {
  expect(await measure(kind, bits, lost)).toBe(verdict);
});
