/** Builds the Hermes bundles and the native projects for both phones, outside the work tree. */
import { execFileSync } from 'node:child_process';
import { cpSync, mkdtempSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

const folder = mkdtempSync(join(tmpdir(), 'phones-'));
const expo = (cwd, ...args) =>
  execFileSync('npx', ['expo', ...args], {
    cwd,
    stdio: 'inherit',
    env: { ...process.env, CI: '1' },
  });

try {
  expo('.', 'export', '-p', 'android', '-p', 'ios', '--output-dir', join(folder, 'bundles'));

  const project = join(folder, 'project');
  const left = new Set(['node_modules', '.git', 'dist', 'android', 'ios', 'test-results']);
  cpSync('.', project, { recursive: true, filter: (path) => !left.has(path) });
  symlinkSync(resolve('node_modules'), join(project, 'node_modules'));
  expo(project, 'prebuild', '--no-install');
} finally {
  rmSync(folder, { recursive: true, force: true });
}
