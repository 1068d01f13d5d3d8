import { spawnSync } from 'node:child_process';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { homedir } from 'node:os';
import { join } from 'node:path';

import { runKotlin } from '../kotlin.mjs';
import { MissingTool, requireJava } from '../tools.mjs';

/** The HTTP client under React Native's, and what that reads and writes with. */
const CLIENT = ['com.squareup.okhttp3:okhttp:4.12.0', 'com.squareup.okio:okio-jvm:3.6.0'];

const REACT_NATIVE =
  'node_modules/react-native/ReactAndroid/src/main/java/com/facebook/react/modules/network';

/** A library from where Maven keeps it. */
function findLibrary(id) {
  const [group, name, version] = id.split(':');
  const folder = join(homedir(), '.m2/repository', ...group.split('.'), name, version);
  const file = join(folder, `${name}-${version}.jar`);
  if (!existsSync(file)) spawnSync('mvn', ['dependency:get', `-Dartifact=${id}`]);
  if (!existsSync(file)) throw new MissingTool(`Maven cannot bring ${id}`);
  return file;
}

/**
 * React Native's HTTP client would send again what went out on a line that broke, and a payment would be
 * made twice. This sets that client up as the app does, and sends requests to a server whose lines break.
 */
export function breakConnections(sources, folder) {
  requireJava();
  const client = CLIENT.map(findLibrary);
  const java = join(sources, 'java');
  const app = readdirSync(java, { recursive: true }).find((path) => /MainApplication/.test(path));
  if (!readFileSync(join(java, app), 'utf8').includes('sendOnce()')) {
    throw new Error('The app does not call sendOnce() when it starts');
  }
  const setUp = app.replace('MainApplication', 'SendOnce');

  const holds = runKotlin(folder, {
    libraries: client,
    sources: [
      join(java, setUp),
      join(REACT_NATIVE, 'CustomClientBuilder.kt'),
      join(import.meta.dirname, 'NetworkingModule.kt'),
      join(import.meta.dirname, 'Requests.kt'),
    ],
    main: 'RequestsKt',
    args: [setUp.replace('.kt', 'Kt').replaceAll('/', '.')],
  });
  if (!holds) throw new Error("Android's HTTP client sends requests wrongly");
}
