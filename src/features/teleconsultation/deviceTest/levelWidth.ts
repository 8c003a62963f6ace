import { screenWidth } from '@/theme/metrics';

/** The screen in a browser's window can be much wider than its cards. */
const widest = Math.min(screenWidth, 600);

/** How much of the level's bars, in points, a sound fills. */
export const levelWidth = (decibels: number): number => Math.max(0, (widest * (decibels + 120)) / 200);
