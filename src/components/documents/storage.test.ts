import { expect, it } from 'vitest';
import { storageColors, storagePercent } from './storage';

const GIGABYTE = 1e9;

it.each([
  ['a quarter', 0.25e9, GIGABYTE, 25, 'rgb(76, 161, 99)'],
  ['just above the first limit', 0.799000001e9, GIGABYTE, 80, 'rgb(223, 124, 60)'],
  ['just above the second limit', 0.899000001e9, GIGABYTE, 90, 'rgb(225,94,88)'],
  ['more than is allowed', 1.5e9, GIGABYTE, 100, 'rgb(225,94,88)'],
  ['nothing allowed', 1, 0, 100, 'rgb(225,94,88)'],
  ['nothing known', 0, 0, Number.NaN, 'rgb(225,94,88)'],
])('measures the storage: %s', (_, used, allowed, percent, color) => {
  expect(storagePercent(used, allowed)).toBe(percent);
  expect(storageColors(percent)[0]).toBe(color);
});
