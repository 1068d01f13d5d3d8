import 'tsx/cjs'; // lets this file load TypeScript of the app

import type { ExpoConfig } from 'expo/config';

import { withoutDeviceTransfer } from './scripts/withoutDeviceTransfer';
import { APP_ENV_CONFIGS, normalizeAppEnv } from './src/core/appEnvironments';
import { APP_SCHEME } from './src/platform/appScheme';

/** Web links to these hosts open the installed app. */
const linkHosts: string[] = (process.env.EXPO_PUBLIC_LINK_HOSTS ?? '').split(',').filter(Boolean);

/** Google sign-in returns to the app through this scheme. A build without one offers no Google sign-in. */
const iosUrlScheme = process.env.EXPO_PUBLIC_GOOGLE_URL_SCHEME;

const { android, ios } = APP_ENV_CONFIGS[normalizeAppEnv(process.env.EXPO_PUBLIC_APP_ENV)];

const config: ExpoConfig = {
  name: android.appName,
  slug: 'broker-app',
  scheme: APP_SCHEME,
  version: android.version,
  orientation: 'default',
  userInterfaceStyle: 'automatic',
  icon: './src/assets/images/icon.png',
  platforms: ['android', 'ios', 'web'],
  android: {
    package: android.applicationId,
    versionCode: android.versionCode,
    // A copy of the app's data would carry one member's settings and install id to another phone.
    allowBackup: false,
    // Expo's template asks to draw over other apps, for the error screens of development.
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
    intentFilters: linkHosts.length
      ? [
          {
            action: 'VIEW',
            autoVerify: true,
            category: ['BROWSABLE', 'DEFAULT'],
            data: linkHosts.map((host) => ({ scheme: 'https', host })),
          },
        ]
      : [],
    adaptiveIcon: {
      foregroundImage: './src/assets/images/adaptive-icon.png',
      backgroundColor: '#FFFFFF',
    },
  },
  ios: {
    bundleIdentifier: ios.bundleIdentifier,
    buildNumber: ios.buildNumber,
    // Passkeys belong to a host as links do.
    associatedDomains: linkHosts.flatMap((host) => [`applinks:${host}`, `webcredentials:${host}`]),
    supportsTablet: true,
  },
  web: { bundler: 'metro', output: 'single', favicon: './src/assets/images/favicon.png' },
  plugins: [
    'expo-asset',
    'expo-audio',
    'expo-image-picker',
    'expo-localization',
    // Its backup rules would clash with those of the attribution SDK; nothing is backed up anyway.
    ['expo-secure-store', { configureAndroidBackup: false }],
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
    ['expo-video', { supportsPictureInPicture: true }],
    'react-native-appsflyer',
    ...(iosUrlScheme
      ? [['@react-native-google-signin/google-signin', { iosUrlScheme }] as [string, object]]
      : []),
  ],
  experiments: { reactCompiler: true },
};

export default withoutDeviceTransfer(config);
