import { Platform } from 'react-native';

import {
  APP_ENV_CONFIGS,
  normalizeAppEnv,
  type AppEnv,
  type AppEnvConfig,
} from './appEnvironments';

export { APP_ENV_CONFIGS, normalizeAppEnv, type AppEnv, type AppEnvConfig };

export type BuildTarget = 'ios' | 'android-apk' | 'android-aab' | 'web' | 'app';

const BUILD_TARGETS: Record<string, BuildTarget> = {
  ios: 'ios',
  apk: 'android-apk',
  'android-apk': 'android-apk',
  aab: 'android-aab',
  'android-aab': 'android-aab',
  google: 'android-aab',
  web: 'web',
};

export function normalizeBuildTarget(text: string | undefined): BuildTarget {
  return BUILD_TARGETS[(text ?? '').trim().toLowerCase()] ?? 'app';
}

export const APP_ENV = normalizeAppEnv(process.env.EXPO_PUBLIC_APP_ENV);
export const BUILD_TARGET = normalizeBuildTarget(
  process.env.EXPO_PUBLIC_BUILD_TARGET || 'android-apk',
);
export const UPDATE_CHANNEL = `${APP_ENV}-${BUILD_TARGET}`;

/** True leaves the install-attribution service out of the build. */
export const env = process.env.EXPO_PUBLIC_WITHOUT_ATTRIBUTION === 'true';

/** Reads a channel such as "uat-android-apk"; null for anything else. */
export function parseChannel(text: string): { appEnv: AppEnv; buildTarget: BuildTarget } | null {
  const match = /^(prod|uat|stag|test)-(ios|android-apk|android-aab)$/.exec(text);
  return match && { appEnv: match[1] as AppEnv, buildTarget: match[2] as BuildTarget };
}

export const getAppEnvConfig = (key: AppEnv = APP_ENV): AppEnvConfig => APP_ENV_CONFIGS[key];

export const isProdAppEnv = (key: AppEnv = APP_ENV): boolean => key === 'prod';

export const isGoogleDistribution = (): boolean =>
  process.env.EXPO_PUBLIC_DISTRIBUTION === 'google' || process.env.EXPO_PUBLIC_IS_GOOGLE === 'true';

export const isGoogle = isGoogleDistribution();

export const getVersion = (): string => getAppEnvConfig().android.version;
export const getVersionCode = (): number => getAppEnvConfig().android.versionCode;
export const getAppName = (): string => getAppEnvConfig().android.appName;
export const getApplicationId = (): string => getAppEnvConfig().android.applicationId;

/** "2.15.1" gives 3501: not the build's version code, but what older servers compare. */
export function versionToCode(version: string): number {
  const [major = 0, minor = 0, patch = 0] = version.split('.').map(Number);
  return major * 1000 + minor * 100 + patch;
}

export const ENV_CONFIG = {
  APP_ENV,
  CURRENT_ENV: APP_ENV,
  BUILD_TARGET,
  API_DOMAIN: getAppEnvConfig().apiDomain,
  DEVELOPMENT_DOMAIN: getAppEnvConfig().apiDomain,
  FALLBACK_DOMAIN: APP_ENV_CONFIGS.prod.apiDomain,
  PRODUCTION_DOMAIN_SOURCES: (process.env.EXPO_PUBLIC_HOST_LISTS ?? '').split(',').filter(Boolean),
};

export const APPSFLYER_CONFIG = {
  devKey: process.env.EXPO_PUBLIC_ATTRIBUTION_KEY ?? '',
  androidAppId: getApplicationId(),
  iosAppId: process.env.EXPO_PUBLIC_APP_STORE_ID ?? '',
  timeToWaitForATTUserAuthorization: 10,
};

/** Paths whose calls go to the credential domain of the remote configuration. */
export const CREDENTIAL_DOMAIN_APIS: readonly string[] = [];

type Phone = 'android' | 'ios';

/** Browsers show what Android phones do. */
const thisPhone = (): Phone => (Platform.OS === 'ios' ? 'ios' : 'android');

export function getRequestAppType(platform: Phone): 'ios' | 'googleplay' | 'apk' | undefined {
  if (platform === 'ios' || BUILD_TARGET === 'ios') return 'ios';
  if (isGoogleDistribution() || BUILD_TARGET === 'android-aab') return 'googleplay';
  if (platform === 'android' || BUILD_TARGET === 'android-apk') return 'apk';
  return undefined;
}

export function getRequestAppVersion(platform: Phone): string | undefined {
  const type = getRequestAppType(platform);
  if (!type) return undefined;
  return type === 'ios' ? getAppEnvConfig().ios.version : getVersion();
}

export function getAppRequestHeaders(platform = thisPhone()): Record<string, string> {
  const type = getRequestAppType(platform);
  const version = getRequestAppVersion(platform);
  return type && version ? { 'app-type': type, 'app-version': version } : {};
}

export function withHttpsProtocol(text?: string | null): string {
  if (!text) return '';
  return /https?:\/\//.test(text) ? text : `https://${text}`;
}

/** In production the chosen host, or the fixed one; elsewhere always the environment's own. */
export function getBaseURL(domain?: string | null): string {
  if (!isProdAppEnv()) return ENV_CONFIG.API_DOMAIN;
  return domain ? withHttpsProtocol(domain) : ENV_CONFIG.FALLBACK_DOMAIN;
}
