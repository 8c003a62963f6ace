/** Worklets are sent to a phone's second thread as text; a browser has none, and would only load that text. */
const browserWorklets = ['react-native-worklets/plugin', { omitNativeOnlyData: true }];

/**
 * In a browser, what these import runs at its first use: they name much that the first screen does without.
 * The features' imports run at once, before a patient gets there; of theirs only what these names hold can wait.
 */
const ground = [
  'core',
  ...'config hooks models platform root services store'.split(' ').map((name) => `src/${name}`),
].map((folder) => `${__dirname}/${folder}`);
const neededLater = /\/(Icon|styles|translation)$/;

const forBrowsers = (lazyImports) => ({
  presets: [
    [
      'babel-preset-expo',
      {
        worklets: false,
        reanimated: false,
        // The bundler's own way of exporting serves its tree shaking, which we don't use, and loads more slowly.
        web: { disableImportExportTransform: false, lazyImports },
      },
    ],
  ],
  plugins: [browserWorklets],
});

module.exports = (api) => {
  const isBrowser = api.caller((caller) => caller?.platform === 'web');
  if (!isBrowser) return { presets: ['babel-preset-expo'] };
  return {
    overrides: [
      { test: ground, ...forBrowsers(() => true) },
      { exclude: ground, ...forBrowsers((name) => neededLater.test(name)) },
    ],
  };
};
