import { mergeConfig } from 'vitest/config';
import base from '../../vitest.config.mts';

const { test: _, ...shared } = base as { test?: unknown };

/** The measurements load the app's own modules, so they run where the tests can. */
export default mergeConfig(shared, {
  test: {
    include: ['scripts/bench/*.bench.ts'],
    testTimeout: 600_000,
    // As a patient's phone runs them: the store's library, our floor, checks every state otherwise.
    env: { NODE_ENV: 'production' },
    server: { deps: { inline: [/react-native/, /expo/, /@gorhom/, /@react-navigation/] } },
  },
});
