import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';

import { MissingTool, requireJava, runJava } from '../tools.mjs';

/** Android's merger of manifests, and what it calls. Installed, they would bring a hundred others along. */
const MERGER = [
  'libgradle-android-plugin-java',
  'libandroid-layoutlib-api-java',
  'libandroid-tools-annotations-java',
  'libandroid-tools-common-java',
  'libandroid-tools-repository-java',
  'libandroid-tools-sdklib-java',
  'libguava-java',
  'libkxml2-java',
];

function fetchMerger(folder) {
  spawnSync('apt-get', ['update', '-qq']);
  if (spawnSync('apt-get', ['download', ...MERGER], { cwd: folder }).status !== 0) {
    throw new MissingTool("Debian's packages, which hold Android's merger, are out of reach");
  }
  for (const file of readdirSync(folder)) {
    execFileSync('dpkg-deb', ['-x', file, 'merger'], { cwd: folder });
  }
  return join(folder, 'merger/usr/share/java/*');
}

/** The manifests of all installed packages that have a part for Android. */
function findLibraries() {
  const { packages } = JSON.parse(readFileSync('package-lock.json', 'utf8'));
  return Object.keys(packages)
    .filter(Boolean)
    .map((path) => join(path, 'android/src/main/AndroidManifest.xml'))
    .filter((path) => existsSync(path));
}

/** Builds name the package beside the manifest today, where the merger doesn't look. */
const namePackage = (manifest, name) =>
  /\spackage=/.test(manifest) ? manifest : manifest.replace('<manifest', `$& package="${name}"`);

/**
 * An Android build begins by joining the app's manifest with those of its libraries, and ends there if
 * two disagree.
 */
export function joinManifests(sources, folder) {
  mkdirSync(folder);
  requireJava();
  const merger = fetchMerger(folder);

  const copy = (path, name) => {
    const file = join(folder, `${name}.xml`);
    writeFileSync(file, namePackage(readFileSync(path, 'utf8'), name));
    return file;
  };
  const app = copy(join(sources, 'AndroidManifest.xml'), 'the.app');
  const attribution = copy(join(import.meta.dirname, 'attribution.xml'), 'attribution');
  const libraries = findLibraries().map((path, index) => copy(path, `library.n${index}`));
  const joined = join(folder, 'joined.xml');
  const options = {
    '--main': app,
    '--libs': [attribution, ...libraries].join(delimiter),
    '--placeholder': 'applicationId=the.app',
    '--property': 'min_sdk_version=24',
    '--out': joined,
    '--log': 'WARNING',
  };
  // Where two disagree it says so and writes nothing, but ends with 0.
  runJava('-cp', merger, 'com.android.manifmerger.Merger', ...Object.entries(options).flat());
  if (!existsSync(joined)) throw new Error('The manifests of the app and its libraries disagree');
  console.log(`The manifests of the app and of ${libraries.length} libraries join`);
}
