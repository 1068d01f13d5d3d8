import { withDangerousMod, type ConfigPlugin } from 'expo/config-plugins';

import { normalizeAppEnv } from '../src/core/appEnvironments';

/** Names that nobody can own, telephone numbers kept for films, and an id of zeros. */
const EXAMPLE = /\bexample\b|(157|555) 01|0{9}/;

function warn() {
  if (normalizeAppEnv(process.env.EXPO_PUBLIC_APP_ENV) !== 'prod') return;
  const names = Object.entries(process.env)
    .filter(([name, value]) => name.startsWith('EXPO_PUBLIC_') && EXAMPLE.test(value ?? ''))
    .map(([name]) => name);
  if (names.length) console.warn(`These settings are still examples: ${names.join(', ')}`);
}

/** Says while it writes the native projects which settings of a release are still examples. */
export const withExamplesNamed: ConfigPlugin = (config) => {
  let isDone = false;
  const warnOnce = <Config>(config: Config) => {
    if (!isDone) warn();
    isDone = true;
    return config;
  };
  return withDangerousMod(withDangerousMod(config, ['android', warnOnce]), ['ios', warnOnce]);
};
