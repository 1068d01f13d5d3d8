require('@expo/env').loadProjectEnv(__dirname, { silent: true });

/** Packages that ship untranspiled code. */
const TRANSPILED = [
  '(jest-)?react-native(-.*)?',
  '@react-native(-community)?',
  '@react-native/.*',
  'expo(-.*)?',
  '@expo(nent)?/.*',
  '@react-navigation/.*',
  '@gorhom/.*',
  '@sentry/react-native',
  'echarts',
  'qr',
  'zrender',
  'uniwind',
  'standard-navigation',
  'immer',
  'react-redux',
  '@reduxjs/toolkit',
  'uuid',
];

module.exports = {
  preset: 'jest-expo/android',
  // A busy machine is no failure.
  testTimeout: 30_000,
  // The store keeps a timer for the quotes that it writes to the phone; nothing waits for it.
  forceExit: true,
  resolver: 'react-native-worklets/jest/resolver.js',
  setupFiles: ['react-native-gesture-handler/jestSetup', './scripts/jest/setup.js'],
  setupFilesAfterEnv: ['./scripts/jest/afterEnv.js'],
  testMatch: ['<rootDir>/{src,sandbox,scripts}/**/*.test.{ts,tsx}'],
  transformIgnorePatterns: [`/node_modules/(?!(${TRANSPILED.join('|')})/)`],
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    // Requests really go out, to the sandbox.
    '^axios$': require.resolve('axios/dist/node/axios.cjs'),
    '\\.css$': '<rootDir>/scripts/jest/empty.js',
  },
};
