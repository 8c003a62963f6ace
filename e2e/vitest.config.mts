import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';

const path = (relative: string) => fileURLToPath(new URL(relative, import.meta.url));

/** Journeys through the exported web app, in a real browser, against the local platform. */
export default defineConfig({
  root: path('..'),
  resolve: { alias: [{ find: /^@core\//, replacement: path('../core/') }] },
  test: {
    include: ['e2e/**/*.e2e.ts'],
    testTimeout: 90_000,
    hookTimeout: 60_000,
    expect: { poll: { timeout: 30_000 } },
    // Each browser keeps about two processors busy.
    maxWorkers: '50%',
  },
});
