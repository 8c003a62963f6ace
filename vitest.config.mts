import { fileURLToPath } from 'node:url';
import { transformAsync } from '@babel/core';
import { transformWithOxc, type Plugin } from 'vite';
import { defineConfig } from 'vitest/config';

const path = (relative: string) => fileURLToPath(new URL(relative, import.meta.url));

/** The browser's files stand in for the phones' ones, as Metro chooses them for the web build. */
const resolve = {
  mainFields: ['browser', 'module', 'main'],
  extensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.jsx', '.js', '.mjs', '.json'],
  alias: [
    { find: /^@\//, replacement: path('./src/') },
    { find: /^@core\//, replacement: path('./core/') },
    { find: /^react-native$/, replacement: 'react-native-web' },
  ],
};

/** Expo's packages ship JSX in plain .js files, which Metro takes and this runner's parser does not. */
const jsxInPackages: Plugin = {
  name: 'jsx-in-packages',
  enforce: 'pre',
  async transform(code, id) {
    if (!/node_modules\/(@expo|expo-|@react-native)[^?]*\.js$/.test(id) || !/<[A-Z/>]/.test(code))
      return null;
    return transformWithOxc(code, id, { lang: 'jsx', jsx: { runtime: 'automatic' } });
  },
};

/** Animations ask for the worklets plugin, which exists for Babel only. */
const worklets: Plugin = {
  name: 'worklets',
  enforce: 'pre',
  async transform(code, id) {
    const [file = ''] = id.split('?');
    const wanted =
      /\/(src|@gorhom\/bottom-sheet)\/.*\.[jt]sx?$/.test(file) && /reanimated|worklet/.test(code);
    if (!wanted) return null;
    const result = await transformAsync(code, {
      filename: file,
      babelrc: false,
      configFile: false,
      sourceMaps: true,
      plugins: ['react-native-worklets/plugin'],
      parserOpts: { plugins: file.endsWith('.ts') ? ['typescript'] : ['typescript', 'jsx'] },
    });
    return result?.code ? { code: result.code, map: result.map } : null;
  },
};

const server = { deps: { inline: [/react-native/, /expo/, /@gorhom/, /@react-navigation/] } };

export default defineConfig({
  plugins: [jsxInPackages, worklets],
  resolve,
  // The tests in Node load the same module builds as those in jsdom.
  environments: { ssr: { resolve: { mainFields: resolve.mainFields } } },
  define: { __DEV__: 'true', 'process.env.EXPO_OS': '"web"' },
  test: {
    // A busy machine is no fault of the code.
    testTimeout: 60_000,
    hookTimeout: 60_000,
    projects: [
      {
        extends: true,
        test: {
          name: 'logic',
          environment: 'node',
          include: ['{core,src,sandbox,scripts}/**/*.test.ts'],
          server,
        },
      },
      {
        extends: true,
        test: {
          name: 'components',
          environment: 'jsdom',
          include: ['src/**/*.test.tsx'],
          setupFiles: ['./scripts/testSetup.ts'],
          server,
        },
      },
    ],
  },
});
