/**
 * Opens the microphone and tells its level four times a second, in decibels: 0 is the loudest sound that it can tell, a
 * quiet room is at about -60, no sound at all is -Infinity. Nothing of what it hears is kept. It gives what closes the
 * microphone again.
 */
export type MeasureSoundLevel = (
  tell: (decibels: number) => void,
  /** The microphone doesn't open. */
  fail: () => void,
) => () => void;
