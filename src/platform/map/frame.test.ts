/*
 * Checks the frame computed from points and the view used when none is placed.
 */
import { expect, it } from 'vitest';
import { frameOf, startFrame } from './frame';

const paris = { latitude: 48.85, longitude: 2.35 };
const lyon = { latitude: 45.75, longitude: 4.85 };
const unplaced = [
  { latitude: 0, longitude: 0 },
  { latitude: Number.NaN, longitude: 2 },
];

it('frames the places that are known, with some streets around a lone one', () => {
  // Unplaced points would pull the frame towards 0. Without them the middle is (45.75 + 48.85) / 2
  // = 47.3.
  const frame = frameOf([paris, ...unplaced, lyon]);
  expect(frame?.latitude).toBeCloseTo(47.3);
  expect(frame?.latitudeDelta).toBeCloseTo(3.1);
  expect(frame?.longitudeDelta).toBeCloseTo(2.5);

  expect(frameOf([paris, ...unplaced])).toEqual({ ...paris, latitudeDelta: 0.01, longitudeDelta: 0.01 });
  expect(frameOf(unplaced)).toBeUndefined();
});

it('starts over France when no place is known', () => {
  const { latitude, latitudeDelta } = startFrame({ start: unplaced[0], markers: [] });
  // The fallback reaches from 46.6 − 5 = 41.6 to 51.6 degrees, beyond both bounds.
  expect([latitude - latitudeDelta / 2 < 42.4, latitude + latitudeDelta / 2 > 51]).toEqual([true, true]);
});
