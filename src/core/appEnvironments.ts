/** What differs between the four server environments. The build configuration reads this table too. */

export const APP_ENV_KEYS = ['prod', 'uat', 'stag', 'test'] as const;
export type AppEnv = (typeof APP_ENV_KEYS)[number];

export interface AppEnvConfig {
  appEnv: AppEnv;
  displayName: string;
  apiDomain: string;
  android: { appName: string; applicationId: string; version: string; versionCode: number };
  ios: { appName: string; bundleIdentifier: string; version: string; buildNumber: string };
}

const appId = process.env.EXPO_PUBLIC_APP_ID ?? '';

const environment = (
  appEnv: AppEnv,
  displayName: string,
  appName: string,
  apiDomain: string | undefined,
  android: { version: string; versionCode: number },
  ios: { version: string; buildNumber: string },
): AppEnvConfig => {
  const identifier = appEnv === 'prod' ? appId : `${appId}.${appEnv}`;
  return {
    appEnv,
    displayName,
    apiDomain: apiDomain || (globalThis.location?.origin ?? ''),
    android: { appName, applicationId: identifier, ...android },
    ios: { appName, bundleIdentifier: identifier, ...ios },
  };
};

export const APP_ENV_CONFIGS: Record<AppEnv, AppEnvConfig> = {
  prod: environment(
    'prod',
    'Production',
    'QEL Go',
    process.env.EXPO_PUBLIC_API_PROD,
    { version: '2.15.1', versionCode: 215100 },
    { version: '2.15.1', buildNumber: '91' },
  ),
  uat: environment(
    'uat',
    'UAT',
    'QEL Uat',
    process.env.EXPO_PUBLIC_API_UAT,
    { version: '2.15.0', versionCode: 215000 },
    { version: '2.15.0', buildNumber: '82' },
  ),
  stag: environment(
    'stag',
    'Stag',
    'QEL Stag',
    process.env.EXPO_PUBLIC_API_STAG,
    { version: '1.1.13', versionCode: 11130 },
    { version: '2.14.1', buildNumber: '82' },
  ),
  test: environment(
    'test',
    'Test',
    'QEL Test',
    process.env.EXPO_PUBLIC_API_TEST,
    { version: '1.1.13', versionCode: 11130 },
    { version: '2.14.1', buildNumber: '82' },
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
