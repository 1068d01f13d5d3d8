import { mkdirSync, readdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { runKotlin } from '../kotlin.mjs';

import { SURROUNDINGS } from './surroundings.mjs';

/** Opens the app's activity in each way that Android does, and looks which link it names then. */
export function openLinks(sources, folder) {
  const java = join(sources, 'java');
  const activity = readdirSync(java, { recursive: true }).find((path) => /MainActivity/.test(path));
  const activityClass = activity.replace('.kt', '').replaceAll('/', '.');
  const appPackage = activityClass.replace('.MainActivity', '');

  const surroundings = join(folder, 'surroundings');
  mkdirSync(surroundings);
  const build = 'object BuildConfig { const val IS_NEW_ARCHITECTURE_ENABLED = true }';
  for (const [name, source] of Object.entries({ ...SURROUNDINGS, [appPackage]: build })) {
    writeFileSync(join(surroundings, `${name}.kt`), `package ${name}\n${source}\n`);
  }

  const holds = runKotlin(folder, {
    sources: [surroundings, join(java, activity), join(import.meta.dirname, 'Links.kt')],
    main: 'LinksKt',
    args: [activityClass],
  });
  if (!holds) throw new Error('Links that open the app on Android are lost, or come back');
}
