import 'tsx/cjs'; // lets this file load TypeScript of the app

import type { ExpoConfig } from 'expo/config';

import { PERMISSION_TEXTS } from './scripts/permissionTexts';
import { withAndroidSettings } from './scripts/withAndroidSettings';
import { withExamplesNamed } from './scripts/withExamplesNamed';
import { withoutDeviceTransfer } from './scripts/withoutDeviceTransfer';
import { withSendOnce } from './scripts/withSendOnce';
import { withTappedLinks } from './scripts/withTappedLinks';
import { APP_ENV_CONFIGS, normalizeAppEnv } from './src/core/appEnvironments';
import { LINK_PATHS, OWN_HOSTS, SHORT_LINK_HOST, SITE_HOSTS } from './src/platform/appLinks';
import { APP_SCHEME } from './src/platform/appScheme';

type IntentFilter = NonNullable<NonNullable<ExpoConfig['android']>['intentFilters']>[number];

/** Web links that open the installed app. Android combines all hosts with all paths of a filter. */
const webLinks = (hosts: string[], paths: { pathPrefix?: string; pathPattern?: string }[]) =>
  hosts.length
    ? [
        {
          action: 'VIEW',
          autoVerify: true,
          category: ['BROWSABLE', 'DEFAULT'],
          data: [...hosts.map((host) => ({ scheme: 'https', host })), ...paths],
        } satisfies IntentFilter,
      ]
    : [];

/** Google sign-in returns to the app through this scheme. A build without one offers no Google sign-in. */
const iosUrlScheme = process.env.EXPO_PUBLIC_GOOGLE_URL_SCHEME;

/** Passkeys belong to a host as links do, and servers mostly name the bare one, which has no links. */
const passkeyHosts = [...OWN_HOSTS, process.env.EXPO_PUBLIC_PASSKEY_HOST?.toLowerCase()];

const { android, ios } = APP_ENV_CONFIGS[normalizeAppEnv(process.env.EXPO_PUBLIC_APP_ENV)];

const { en: english, ...translations } = PERMISSION_TEXTS;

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
    intentFilters: [
      ...webLinks(
        SITE_HOSTS,
        // Also behind a first part such as "/en".
        Object.values(LINK_PATHS).flatMap((path) => [
          { pathPrefix: path },
          { pathPattern: `/.*${path}.*` },
        ]),
      ),
      ...webLinks(SHORT_LINK_HOST ? [SHORT_LINK_HOST] : [], []),
    ],
    adaptiveIcon: {
      foregroundImage: './src/assets/images/adaptive-icon.png',
      backgroundColor: '#FFFFFF',
    },
  },
  ios: {
    bundleIdentifier: ios.bundleIdentifier,
    buildNumber: ios.buildNumber,
    version: ios.version,
    associatedDomains: [
      ...OWN_HOSTS.map((host) => `applinks:${host}`),
      ...[...new Set(passkeyHosts)].filter(Boolean).map((host) => `webcredentials:${host}`),
    ],
    supportsTablet: true,
    infoPlist: { ...english },
  },
  locales: Object.fromEntries(
    Object.entries(translations).map(([language, ios]) => [language, { ios }]),
  ),
  web: { bundler: 'metro', output: 'single', favicon: './src/assets/images/favicon.png' },
  plugins: [
    'expo-asset',
    // The app plays short sounds while it is open, and nothing else.
    ['expo-audio', { enableBackgroundPlayback: false }],
    // An app that Xcode 27 has built ends at launch without scenes.
    ['expo-build-properties', { ios: { enableSceneSupport: true } }],
    'expo-image-picker',
    ['expo-localization', { supportedLocales: { ios: Object.keys(PERMISSION_TEXTS) } }],
    [
      'expo-secure-store',
      {
        // Its backup rules would clash with those of the attribution SDK; nothing is backed up anyway.
        configureAndroidBackup: false,
        // Nothing kept there asks for a face.
        faceIDPermission: false,
      },
    ],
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

export default withExamplesNamed(
  withAndroidSettings(withTappedLinks(withSendOnce(withoutDeviceTransfer(config)))),
);
