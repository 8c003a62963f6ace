import { useMemo, useState, type RefObject } from 'react';
import { AppConstants } from '@/models/constants/appConstants';
import type { VideoCallHandle } from '@/platform/videoCall/types';
import { Signal, type TlcSignal } from './Signal';

const { KELVO_TLC_SIGNALS: presets } = AppConstants;

export type TlcSignals = Record<string, boolean>;

const silent: TlcSignals = { TLC_UPLOADING_DOCUMENT: false, TLC_NO_SOUND: false, TLC_NO_VIDEO: false };

function parse(data?: string): Partial<TlcSignal> {
  try {
    return (JSON.parse(data ?? '') as TlcSignal | null) ?? {};
  } catch {
    return {};
  }
}

/** What the two sides of a call tell each other: a microphone or a camera that is off, a document being looked for. */
export function useSignal(call: RefObject<VideoCallHandle | null>) {
  const [signals, setSignals] = useState(silent);
  const send = useMemo(() => {
    const signalEmit = (preset: TlcSignal) => new Signal(call).emit(preset);
    return {
      signalEmit,
      signalEmitDocumentUpload: (isUploading: boolean) =>
        signalEmit(isUploading ? presets.IS_UPLOADING_DOCUMENT : presets.IS_NOT_UPLOADING_DOCUMENT),
      signalEmitMuteAudio: (isMuted: boolean) =>
        signalEmit(isMuted ? presets.HAS_NO_SOUND : presets.HAS_SOUND),
      signalEmitMuteVideo: (isOff: boolean) => signalEmit(isOff ? presets.HAS_NO_VIDEO : presets.HAS_VIDEO),
      signalReceive: ({ data }: { data?: string }) => {
        const { name, value, pro } = parse(data);
        if (pro === true && name) setSignals((held) => ({ ...held, [name]: Boolean(value) }));
      },
      handleResetSignals: () => setSignals(silent),
    };
  }, [call]);
  return { signals, ...send };
}
