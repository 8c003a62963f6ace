/** Worklets are sent to a phone's second thread as text; a browser has none, and would only load that text. */
const browserWorklets = ['react-native-worklets/plugin', { omitNativeOnlyData: true }];

module.exports = (api) => {
  const isBrowser = api.caller((caller) => caller?.platform === 'web');
  return {
    presets: [
      [
        'babel-preset-expo',
        {
          worklets: !isBrowser,
          reanimated: !isBrowser,
          // The bundler's own way of exporting serves its tree shaking, which we don't use, and loads more slowly.
          web: { disableImportExportTransform: false },
        },
      ],
    ],
    plugins: isBrowser ? [browserWorklets] : [],
  };
};
