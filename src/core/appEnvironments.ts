/** What differs between the four server environments. The build configuration reads this table too. */

export type AppEnv = 'prod' | 'uat' | 'stag' | 'test';

export interface AppEnvConfig {
  appEnv: AppEnv;
  displayName: string;
  apiDomain: string;
  android: { appName: string; applicationId: string; version: string; versionCode: number };
  ios: { appName: string; bundleIdentifier: string; version: string; buildNumber: string };
}

const appId = process.env.EXPO_PUBLIC_APP_ID ?? '';

type Release = [displayName: string, appName: string, apiDomain: string | undefined];
type Version = [android: string, versionCode: number, ios: string, buildNumber: string];

function environment(
  appEnv: AppEnv,
  [displayName, appName, apiDomain]: Release,
  [android, versionCode, ios, buildNumber]: Version,
): AppEnvConfig {
  const identifier = appEnv === 'prod' ? appId : `${appId}.${appEnv}`;
  return {
    appEnv,
    displayName,
    // A page without a setting asks the server that it came from.
    apiDomain: apiDomain || (globalThis.location?.origin ?? ''),
    android: { appName, applicationId: identifier, version: android, versionCode },
    ios: { appName, bundleIdentifier: identifier, version: ios, buildNumber },
  };
}

export const APP_ENV_CONFIGS: Record<AppEnv, AppEnvConfig> = {
  prod: environment(
    'prod',
    ['Production', 'QEL Go', process.env.EXPO_PUBLIC_API_PROD],
    ['2.15.1', 215100, '2.15.1', '91'],
  ),
  uat: environment(
    'uat',
    ['UAT', 'QEL Uat', process.env.EXPO_PUBLIC_API_UAT],
    ['2.15.0', 215000, '2.15.0', '82'],
  ),
  stag: environment(
    'stag',
    ['Stag', 'QEL Stag', process.env.EXPO_PUBLIC_API_STAG],
    ['1.1.13', 11130, '2.14.1', '82'],
  ),
  test: environment(
    'test',
    ['Test', 'QEL Test', process.env.EXPO_PUBLIC_API_TEST],
    ['1.1.13', 11130, '2.14.1', '82'],
  ),
};

const ENV_NAMES: Record<string, AppEnv> = {
  prod: 'prod',
  production: 'prod',
  uat: 'uat',
  stag: 'stag',
  stage: 'stag',
  staging: 'stag',
  test: 'test',
  testing: 'test',
};

export function normalizeAppEnv(text: string | undefined): AppEnv {
  return ENV_NAMES[(text ?? '').trim().toLowerCase()] ?? 'prod';
}
