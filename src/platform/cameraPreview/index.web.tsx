import { useEffect, useEffectEvent, useRef } from 'react';
import { openStream } from './openStream';
import type { CameraPreviewProps } from './types';

export function CameraPreview({ onFailure }: CameraPreviewProps) {
  const video = useRef<HTMLVideoElement>(null);
  const fail = useEffectEvent(onFailure);
  useEffect(
    () =>
      openStream(
        { video: { facingMode: 'user' } },
        (stream) => {
          if (video.current) video.current.srcObject = stream;
        },
        () => fail(),
      ),
    [],
  );
  return <video ref={video} autoPlay muted playsInline aria-label="Votre caméra" style={mirror} />;
}

const mirror = { width: '100%', height: '100%', objectFit: 'cover', transform: 'scaleX(-1)' } as const;
