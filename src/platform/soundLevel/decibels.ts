/** How often the microphone's level is told, in milliseconds. */
export const INTERVAL = 250;

/** The level of a piece of sound, whose samples lie between -1 and 1. */
export const decibelsOf = (samples: Float32Array): number =>
  10 * Math.log10(samples.reduce((sum, sample) => sum + sample * sample, 0) / samples.length);
