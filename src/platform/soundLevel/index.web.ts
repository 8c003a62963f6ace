import { openStream } from '../cameraPreview/openStream';
import { decibelsOf, INTERVAL } from './decibels';
import type { MeasureSoundLevel } from './types';

export const measureSoundLevel: MeasureSoundLevel = (tell, fail) => {
  // Browsers let a page listen that was just pressed, so this doesn't wait for the microphone.
  const context = new AudioContext();
  // As many samples as an interval has, or a few more.
  const analyser = new AnalyserNode(context, { fftSize: 16384 });
  const samples = new Float32Array(analyser.fftSize);
  let clock: ReturnType<typeof setInterval>;
  const closeMicrophone = openStream(
    { audio: true },
    (stream) => {
      context.createMediaStreamSource(stream).connect(analyser);
      clock = setInterval(() => {
        analyser.getFloatTimeDomainData(samples);
        tell(decibelsOf(samples));
      }, INTERVAL);
    },
    fail,
  );
  return () => {
    clearInterval(clock);
    closeMicrophone();
    void context.close();
  };
};
