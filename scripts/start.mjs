/**
 * Starts the sandbox and the app, and says how to open it. With --lan, phones in the same network
 * reach both. APP_PORT and SANDBOX_PORT choose other ports.
 */
import { spawn, spawnSync } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { createServer } from 'node:net';
import { networkInterfaces } from 'node:os';
import { parseEnv } from 'node:util';

import { requireNode, stopWith } from './environment.mjs';

const APP_PORT = process.env.APP_PORT ?? '8081';
const SANDBOX_PORT = process.env.SANDBOX_PORT ?? '4100';

const isFree = (port) =>
  new Promise((resolve) => {
    const probe = createServer()
      .once('error', () => resolve(false))
      .once('listening', () => probe.close(() => resolve(true)))
      .listen(port);
  });

requireNode();
for (const [name, port] of Object.entries({ APP_PORT, SANDBOX_PORT })) {
  if (!(await isFree(port))) {
    stopWith(
      `Port ${port} is taken: end the program that uses it, perhaps an earlier "npm start", or name another port in ${name}.`,
    );
  }
}

const lanAddress =
  process.argv.includes('--lan') &&
  Object.values(networkInterfaces())
    .flat()
    .find(({ family, internal }) => family === 'IPv4' && !internal)?.address;
const host = lanAddress || 'localhost';
const sandbox = `http://${host}:${SANDBOX_PORT}`;

/** The shell that npm starts this in, and npm itself where the system can tell. */
function findStarters() {
  const shell = process.ppid;
  const npm = spawnSync('ps', ['-o', 'ppid=', '-p', shell], { encoding: 'utf8' }).stdout;
  return [shell, Number(npm)].filter((id) => id > 1);
}
const isRunning = (id) => {
  try {
    return process.kill(id, 0);
  } catch ({ code }) {
    return code === 'EPERM';
  }
};

// What this starts ends with it, even when it is killed; and it ends with whatever has started it.
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => process.exit());
const starters = findStarters();
setInterval(() => starters.every(isRunning) || process.exit(), 1000);

function start(args, env = {}) {
  const guard = new URL('endWithParent.mjs', import.meta.url).href;
  const child = spawn(process.execPath, ['--import', guard, ...args], {
    stdio: ['inherit', 'inherit', 'inherit', 'ipc'],
    env: { ...process.env, ...env },
  });
  child.on('exit', (code) => process.exit(code ?? 1));
}

/** The settings of development, with the sandbox where it is this time. */
function readSettings() {
  const file = readFileSync(new URL('../.env.development', import.meta.url), 'utf8');
  return parseEnv(file.replaceAll('http://localhost:4100', sandbox));
}

const expo = createRequire(import.meta.url).resolve('expo/bin/cli');
start([expo, 'start', '--port', APP_PORT, lanAddress ? '--lan' : '--localhost'], readSettings());

const app = `http://localhost:${APP_PORT}`;
const pause = () => new Promise((resolve) => setTimeout(resolve, 300));
const isUp = (address) =>
  fetch(address).then(
    ({ ok }) => ok,
    () => false,
  );
while (!(await isUp(`${app}/status`))) await pause();

const load = async (path) => (await fetch(new URL(path, app))).text();

/** Asks for the page and its first screen as a browser would, which would stay white meanwhile. */
async function buildPage() {
  const [, script] = /<script src="([^"]+)"/.exec(await load('/'));
  const [, screen] = /"(\/src\/[^"]+\/HomeScreen\.bundle[^"]+)"/.exec(await load(script));
  await load(screen);
}
console.log('Building the page, which takes a minute the first time …');
await buildPage().catch(() => {});

start(['--import', 'tsx', 'sandbox/main.mts', SANDBOX_PORT, lanAddress || 'localhost']);
while (!(await isUp(`${sandbox}/sandbox/codes`))) await pause();

console.log(`
The app is ready.

  On a phone     connect an Android phone by USB and run "npm run android" in a second terminal;
                 on a Mac, "npm run ios" opens the simulator
  In a browser   http://${host}:${APP_PORT}
                 It is made for a window of a phone's size, 375 by 812: in a wider one it stretches
`);
