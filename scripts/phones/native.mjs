/** Writes the native projects for both phones outside the work tree, and tries what they hold. */
import { execFileSync } from 'node:child_process';
import { cpSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

import { openLinks } from './links/openLinks.mjs';
import { joinManifests } from './manifest/joinManifests.mjs';
import { breakConnections } from './network/breakConnections.mjs';
import { run } from './tools.mjs';

const LEFT_OUT = new Set(['node_modules', '.git', 'dist', 'android', 'ios', 'test-results']);

/** Where the attribution's plugin finds no place for these calls, it only warns. */
function requireAttribution(ios) {
  const file = readdirSync(ios, { recursive: true }).find((path) =>
    /AppDelegate\.swift/.test(path),
  );
  const delegate = readFileSync(join(ios, file), 'utf8');
  for (const call of ['handleOpen', 'continue']) {
    if (!delegate.includes(`AppsFlyerAttribution.shared().${call}(`)) {
      throw new Error(`iPhones credit no link: AppDelegate.swift lacks the call of "${call}"`);
    }
  }
}

const folder = mkdtempSync(join(tmpdir(), 'phones-'));
try {
  const project = join(folder, 'project');
  cpSync('.', project, { recursive: true, filter: (path) => !LEFT_OUT.has(path) });
  symlinkSync(resolve('node_modules'), join(project, 'node_modules'));
  execFileSync('npx', ['expo', 'prebuild', '--no-install'], {
    cwd: project,
    stdio: 'inherit',
    env: { ...process.env, CI: '1', NODE_ENV: 'production', EXPO_PUBLIC_APP_ENV: 'prod' },
  });

  requireAttribution(join(project, 'ios'));
  const sources = join(project, 'android/app/src/main');
  run("Android's manifests", () => joinManifests(sources, join(folder, 'manifest')));
  run("Android's HTTP client", () => breakConnections(sources, folder));
  run("Android's links", () => openLinks(sources, folder));
} finally {
  rmSync(folder, { recursive: true, force: true });
}
