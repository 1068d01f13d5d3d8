import 'tsx/cjs'; // lets this file load TypeScript of the app

import type { ExpoConfig } from 'expo/config';

import { APP_ENV_CONFIGS, normalizeAppEnv } from './src/core/appEnvironments';

const { android, ios } = APP_ENV_CONFIGS[normalizeAppEnv(process.env.EXPO_PUBLIC_APP_ENV)];

const config: ExpoConfig = {
  name: android.appName,
  slug: 'broker-app',
  scheme: 'zozuzazazo',
  version: android.version,
  orientation: 'default',
  userInterfaceStyle: 'automatic',
  icon: './src/assets/images/icon.png',
  platforms: ['android', 'ios', 'web'],
  android: {
    package: android.applicationId,
    versionCode: android.versionCode,
    adaptiveIcon: {
      foregroundImage: './src/assets/images/adaptive-icon.png',
      backgroundColor: '#FFFFFF',
    },
  },
  ios: {
    bundleIdentifier: ios.bundleIdentifier,
    buildNumber: ios.buildNumber,
    supportsTablet: true,
  },
  web: { bundler: 'metro', output: 'single', favicon: './src/assets/images/favicon.png' },
  plugins: [
    'expo-asset',
    'expo-audio',
    'expo-localization',
    'expo-secure-store',
    [
      'expo-splash-screen',
      {
        image: './src/assets/images/splash-icon.png',
        imageWidth: 160,
        backgroundColor: '#FFFFFF',
        dark: { backgroundColor: '#18191D' },
      },
    ],
    'expo-tracking-transparency',
  ],
  experiments: { reactCompiler: true },
};

export default config;
