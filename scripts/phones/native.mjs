/** Writes the native projects for both phones outside the work tree, and tries what Android's holds. */
import { execFileSync } from 'node:child_process';
import { cpSync, mkdtempSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

import { openLinks } from './links/openLinks.mjs';
import { joinManifests } from './manifest/joinManifests.mjs';
import { breakConnections } from './network/breakConnections.mjs';
import { run } from './tools.mjs';

const LEFT_OUT = new Set(['node_modules', '.git', 'dist', 'android', 'ios', 'test-results']);

const folder = mkdtempSync(join(tmpdir(), 'phones-'));
try {
  const project = join(folder, 'project');
  cpSync('.', project, { recursive: true, filter: (path) => !LEFT_OUT.has(path) });
  symlinkSync(resolve('node_modules'), join(project, 'node_modules'));
  execFileSync('npx', ['expo', 'prebuild', '--no-install'], {
    cwd: project,
    stdio: 'inherit',
    env: { ...process.env, CI: '1', NODE_ENV: 'production' },
  });

  const sources = join(project, 'android/app/src/main');
  run("Android's manifests", () => joinManifests(sources, join(folder, 'manifest')));
  run("Android's HTTP client", () => breakConnections(sources, folder));
  run("Android's links", () => openLinks(sources, folder));
} finally {
  rmSync(folder, { recursive: true, force: true });
}
