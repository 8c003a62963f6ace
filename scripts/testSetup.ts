import { cleanup } from '@testing-library/react';
import { afterEach, vi } from 'vitest';

// What jsdom lacks and the animation and navigation libraries ask for.
window.matchMedia ??= (query) =>
  ({
    matches: false,
    media: query,
    addEventListener() {},
    removeEventListener() {},
  }) as unknown as MediaQueryList;
window.ResizeObserver ??= class {
  observe() {}
  unobserve() {}
  disconnect() {}
};

// The font library would look for its fonts for seconds, also after a test's page has gone.
vi.mock('fontfaceobserver', () => ({
  default: class {
    load = () => Promise.resolve();
  },
}));

afterEach(cleanup);
