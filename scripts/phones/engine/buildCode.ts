import { spawnSync } from 'node:child_process';
import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { buildSync } from 'esbuild';

import { readSettings } from './readSettings';
import { createStackReader } from './readStack';

const HERE = 'scripts/phones/engine';

/** What the engine runs: the phone's own side first, then the app. */
export interface Code {
  /** The phone's system, `android` or `ios`. */
  os: string;
  native: string;
  app: string;
  /** Says where in the project an error comes from. */
  readStack: (error: string) => string;
}

function buildNative(): string {
  const { outputFiles } = buildSync({
    entryPoints: [`${HERE}/native/index.ts`],
    bundle: true,
    write: false,
    target: 'es2022',
    define: { VIEW_SETTINGS: JSON.stringify(readSettings()) },
  });
  return outputFiles[0]!.text;
}

/** Not minified, so that errors name the functions that they come from. */
const EXPORT = 'expo export -p android -p ios --no-minify --no-bytecode --source-maps --output-dir';

const ENVIRONMENT = {
  CI: '1',
  EXPO_OVERRIDE_METRO_CONFIG: `${HERE}/metro.config.js`,
  EXPO_PUBLIC_APP_ENV: 'test',
  EXPO_PUBLIC_API_TEST: 'https://api.broker.example',
  EXPO_PUBLIC_WITHOUT_ATTRIBUTION: 'true',
};

function buildApps(): Omit<Code, 'native'>[] {
  const folder = mkdtempSync(join(tmpdir(), 'phone-engine-'));
  try {
    const { status, stdout, stderr } = spawnSync('npx', [...EXPORT.split(' '), folder], {
      env: { ...process.env, ...ENVIRONMENT },
      encoding: 'utf8',
    });
    if (status !== 0) throw new Error(`The app cannot be built:\n${stdout}${stderr}`);
    const systems = join(folder, '_expo/static/js');
    return readdirSync(systems).map((os) => {
      const scripts = join(systems, os);
      const [script, map] = readdirSync(scripts)
        .sort()
        .map((name) => readFileSync(join(scripts, name), 'utf8'));
      return { os, app: `${script}\n//# sourceURL=app`, readStack: createStackReader(map!) };
    });
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }
}

/** For each phone. */
export function buildCode(): Code[] {
  const native = buildNative();
  return buildApps().map((app) => ({ native, ...app }));
}
