import 'tsx/cjs'; // lets this file load TypeScript of the app

import type { ExpoConfig } from 'expo/config';

import { withAndroidSettings } from './scripts/withAndroidSettings';
import { withoutDeviceTransfer } from './scripts/withoutDeviceTransfer';
import { withSendOnce } from './scripts/withSendOnce';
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
    // Passkeys belong to a host as links do.
    associatedDomains: OWN_HOSTS.flatMap((host) => [`applinks:${host}`, `webcredentials:${host}`]),
    supportsTablet: true,
    // "Save Image" in the share sheet ends an app that does not say why.
    infoPlist: {
      NSPhotoLibraryAddUsageDescription:
        'Saves your invitation codes and the posters of signals among your photos.',
    },
  },
  web: { bundler: 'metro', output: 'single', favicon: './src/assets/images/favicon.png' },
  plugins: [
    'expo-asset',
    // The app plays short sounds while it is open, and nothing else.
    ['expo-audio', { enableBackgroundPlayback: false }],
    // An app that Xcode 27 has built ends at launch without scenes.
    ['expo-build-properties', { ios: { enableSceneSupport: true } }],
    [
      'expo-image-picker',
      {
        photosPermission: 'Lets you send a picture, such as a proof of payment or of who you are.',
        cameraPermission: 'Takes the pictures of you and your documents that verify your identity.',
        microphonePermission: 'Records what you say when your identity is verified by video.',
      },
    ],
    [
      'expo-localization',
      {
        supportedLocales: {
          // An iPhone shows its pickers and menus in these. Arabic, Persian and Uighur are left out:
          // it would mirror the layout for them, and they change the texts alone.
          // prettier-ignore
          ios: ['en', 'zh-Hans', 'zh-Hant', 'vi', 'fil', 'fr', 'hi', 'ja', 'th', 'id', 'es', 'ru', 'pt'],
        },
      },
    ],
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
    [
      'expo-tracking-transparency',
      {
        userTrackingPermission:
          'Tells us which invitation or advertisement brought you, so that whoever invited you is credited.',
      },
    ],
    ['expo-video', { supportsPictureInPicture: true }],
    'react-native-appsflyer',
    ...(iosUrlScheme
      ? [['@react-native-google-signin/google-signin', { iosUrlScheme }] as [string, object]]
      : []),
  ],
  experiments: { reactCompiler: true },
};

export default withAndroidSettings(withSendOnce(withoutDeviceTransfer(config)));
