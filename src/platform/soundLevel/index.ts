import { AudioModule } from 'expo-audio';
import { decibelsOf, INTERVAL } from './decibels';
import type { MeasureSoundLevel } from './types';

const format = { sampleRate: 22050, channels: 1, encoding: 'float32' };

export const measureSoundLevel: MeasureSoundLevel = (tell, fail) => {
  let isWanted = true;
  let loudest = -Infinity;
  // A recorder tells its level too, but writes what it hears into a file.
  const microphone = new AudioModule.AudioStream(format);
  microphone.addListener('audioStreamBuffer', ({ data }) => {
    loudest = Math.max(loudest, decibelsOf(new Float32Array(data)));
  });
  const clock = setInterval(() => {
    tell(loudest);
    loudest = -Infinity;
  }, INTERVAL);

  const opened = microphone.start().catch(() => {
    if (isWanted) fail();
  });
  return () => {
    isWanted = false;
    clearInterval(clock);
    // A microphone that is still opening would stay open.
    void opened.then(() => {
      microphone.stop();
      microphone.release();
    });
  };
};
