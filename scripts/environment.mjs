import { execFileSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

export function stopWith(sentence) {
  console.error(`\n${sentence}\n`);
  process.exit(1);
}

export function requireNode() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19)) {
    stopWith(`This needs Node 20.19 or newer; here is ${process.versions.node}.`);
  }
}

/** Installs Debian's packages where that may be done. Whoever needs them looks whether they came. */
export function installPackages(...names) {
  if (process.getuid?.() !== 0 || !existsSync('/usr/bin/apt-get')) return;
  console.log(`Installing ${names.join(' and ')} …`);
  try {
    execFileSync('apt-get', ['update', '-qq'], { stdio: 'ignore' });
    execFileSync('apt-get', ['install', '-y', '-qq', ...names], { stdio: 'ignore' });
  } catch {
    // There may be a way without them.
  }
}

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

const onPath = () =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((folder) => NAMES.map((name) => join(folder, name)))
    .find((file) => existsSync(file));

/** Chromium from the setting CHROMIUM_PATH, from PATH, or from Debian's packages where they may be installed. */
export function findChromium() {
  const named = process.env.CHROMIUM_PATH;
  if (named) return existsSync(named) ? named : stopWith(`CHROMIUM_PATH names no file: ${named}`);
  const found = onPath();
  if (found) return found;
  installPackages('chromium');
  return (
    onPath() ??
    stopWith('The browser journeys need Chromium: install it, or name it in CHROMIUM_PATH.')
  );
}
