const { getDefaultConfig } = require('expo/metro-config');
const { withUniwindConfig } = require('uniwind/metro');

const config = getDefaultConfig(__dirname);

// Pages that web views load are shipped as files, not bundled as code.
config.resolver.assetExts.push('html');

// The settings of a build are written into its code, so code made with others must not be reused.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify(settings.sort());

const REPLACED = {
  // Metro would otherwise pick a build of tslib that ECharts cannot use.
  tslib: require.resolve('tslib').replace(/js$/, 'es6.js'),
  // In development the files of settings would win over what `npm start` sets.
  'expo/virtual/env': require.resolve('./scripts/metro/environment'),
};
const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (context, name, platform) =>
  REPLACED[name]
    ? { type: 'sourceFile', filePath: REPLACED[name] }
    : (resolveRequest ?? context.resolveRequest)(context, name, platform);

const styled = withUniwindConfig(config, {
  cssEntryFile: './src/global.css',
  dtsFile: './src/uniwind.d.ts',
});

module.exports = {
  ...styled,
  transformerPath: require.resolve('./scripts/metro/transformer'),
  transformer: { ...styled.transformer, nextTransformerPath: styled.transformerPath },
};
