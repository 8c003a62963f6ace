import { beforeEach, expect, it, vi } from 'vitest';

const device = vi.hoisted(() => ({ os: 'ios', density: 3, height: 800 }));
vi.mock('react-native', () => ({
  Dimensions: { get: () => ({ width: 375, height: device.height }) },
  PixelRatio: { get: () => device.density, roundToNearestPixel: (size: number) => size },
  Platform: {
    get OS() {
      return device.os;
    },
  },
  StatusBar: { currentHeight: 24 },
  StyleSheet: { create: (styles: object) => styles },
}));
vi.mock('react-native-safe-area-context', () => ({
  initialWindowMetrics: { insets: { top: 47, bottom: 34 } },
}));

beforeEach(() => vi.resetModules());

it.each([
  { os: 'ios', density: 3, height: 671, size: 17, isSmall: false, statusBar: 47 },
  { os: 'android', density: 3, height: 670, size: 16, isSmall: true, statusBar: 24 },
  { os: 'web', density: 1, height: 900, size: 15, isSmall: false, statusBar: 0 },
])('measures on $os', async ({ size, isSmall, statusBar, ...given }) => {
  Object.assign(device, given);
  const { normalize, isSmallScreen, getStatusBarHeight } = await import('./metrics');
  expect([normalize(14), isSmallScreen(), getStatusBarHeight()]).toEqual([size, isSmall, statusBar]);
});

it('lets the colour table win over a palette role of the same name', async () => {
  const { theme } = await import('./designTokens');
  expect(theme.palette.primary).toBe('#64c9c3');
  expect(theme.palette.text.disabled).toBe('#718096');
});
