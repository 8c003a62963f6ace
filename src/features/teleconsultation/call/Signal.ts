import type { RefObject } from 'react';
import type { VideoCallHandle } from '@/platform/videoCall/types';

/** Told over the call, beside sound and picture. `value` true: somebody looks for a document, or has something off. */
export interface TlcSignal {
  name: string;
  value: boolean;
  /** Whether the practitioner's side sent it. */
  pro: boolean;
}

export class Signal {
  constructor(private readonly call: RefObject<Pick<VideoCallHandle, 'signal'> | null>) {}

  /** What is said while nobody is connected is lost. */
  emit({ name, value }: TlcSignal): void {
    this.call.current?.signal({ data: JSON.stringify({ name, value, pro: false }) });
  }
}
