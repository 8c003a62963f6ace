// Only the gallery uses this file.
import type { VideoCallAudioStats, VideoCallVideoStats } from '@/platform/videoCall/types';

export const CHECK_VIDEO_QUALITY_AUDIO_VIDEO = 'AUDIO_VIDEO';
export const CHECK_VIDEO_QUALITY_AUDIO_ONLY = 'AUDIO_ONLY';
export const CHECK_AUDIO_QUALITY_BANDWIDTH_TOO_LOW = 'BANDWIDTH_TOO_LOW';
export const CHECK_AUDIO_VIDEO_FAIL = 'CHECK_AUDIO_VIDEO_FAIL';

/** In seconds: shorter windows say little. */
const WINDOW = 3;

interface Sample {
  bytes: number;
  lost: number;
  received: number;
}

interface Limits {
  /** How long to measure, in seconds. */
  duration: number;
  /** In bits per second. */
  bandwidth: number;
  /** The share of packets. */
  loss: number;
}

interface Verdict {
  result: string;
  message: string;
  audioOnly?: boolean;
}

/** Judges a stream by its last whole window, once it has come in for long enough. */
abstract class StreamStats<Counters> {
  private start = 0;
  private windowStart = 0;
  private bytes = 0;
  private last: Omit<Sample, 'bytes'> = { lost: 0, received: 0 };
  private bandwidth = 0;
  private loss = 0;
  private verdict?: Verdict;

  protected abstract readonly limits: Limits;
  protected abstract read(counters: Counters): Sample;
  protected abstract judge(isGood: boolean): Verdict;

  /** Settles once there is a verdict, and for each later sample at once. */
  init(counters: Counters): Promise<Verdict> {
    return new Promise((resolve) => {
      const now = Date.now() / 1000;
      if (!this.verdict) {
        this.start ||= now;
        this.fold(this.read(counters), now);
        const { duration, bandwidth, loss } = this.limits;
        if (now - this.start > duration)
          this.verdict = this.judge(this.bandwidth >= bandwidth && this.loss <= loss);
      }
      if (this.verdict) resolve(this.verdict);
    });
  }

  private fold({ bytes, lost, received }: Sample, now: number): void {
    if (!this.windowStart) {
      this.windowStart = now;
      this.bytes = bytes;
    }
    const length = now - this.windowStart;
    if (length < WINDOW) return;
    if (this.last.received) {
      const missing = lost - this.last.lost;
      const total = missing + received - this.last.received;
      if (total > 0) this.loss = missing / total;
    }
    this.last = { lost, received };
    this.bandwidth = (8 * (bytes - this.bytes)) / length;
    this.windowStart = now;
    this.bytes = bytes;
  }
}

export class VideoStats extends StreamStats<VideoCallVideoStats> {
  protected readonly limits = { duration: 15, bandwidth: 15_000, loss: 0.03 };

  protected read(counters: VideoCallVideoStats): Sample {
    const { videoBytesReceived, videoPacketsLost, videoPacketsReceived } = counters;
    return { bytes: videoBytesReceived, lost: videoPacketsLost, received: videoPacketsReceived };
  }

  protected judge(isGood: boolean): Verdict {
    return isGood
      ? { result: CHECK_VIDEO_QUALITY_AUDIO_VIDEO, message: 'All good, you are all set', audioOnly: false }
      : {
          result: CHECK_VIDEO_QUALITY_AUDIO_ONLY,
          message: 'Your bandwidth is too low for video',
          audioOnly: true,
        };
  }
}

export class AudioStats extends StreamStats<VideoCallAudioStats> {
  protected readonly limits = { duration: 20, bandwidth: 25_000, loss: 0.05 };

  protected read(counters: VideoCallAudioStats): Sample {
    const { audioBytesReceived, audioPacketsLost, audioPacketsReceived } = counters;
    return { bytes: audioBytesReceived, lost: audioPacketsLost, received: audioPacketsReceived };
  }

  protected judge(isGood: boolean): Verdict {
    return isGood
      ? {
          result: CHECK_VIDEO_QUALITY_AUDIO_ONLY,
          message: 'Voice only, Your bandwidth is too low for video',
        }
      : {
          result: CHECK_AUDIO_QUALITY_BANDWIDTH_TOO_LOW,
          message: "Not good, you can't connect successfully",
        };
  }
}
