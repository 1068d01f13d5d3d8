/**
 * The plugin lengthens its list `importForwarding` with each file. Jest looks for what it has compiled by
 * all options that it can see, and would compile everything anew.
 */
const hideList = (options) =>
  Object.defineProperty(options, 'importForwarding', { writable: true });

module.exports = (api) => {
  const isWeb = api.caller((caller) => caller?.platform === 'web');
  return {
    presets: [['babel-preset-expo', { reanimated: false, worklets: false }]],
    plugins: [
      // Jest runs everything as CommonJS, which has no import().
      ...(api.env('test') ? ['@babel/plugin-transform-dynamic-import'] : []),
      // Browsers run animations on the one thread and need no copies of their code as text.
      ['react-native-worklets/plugin', hideList({ omitNativeOnlyData: isWeb })],
    ],
  };
};
