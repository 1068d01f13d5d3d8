/** Starts the sandbox and the app, and says how to open it. */
import { spawn } from 'node:child_process';
import { createServer } from 'node:net';
import { networkInterfaces } from 'node:os';

import { requireNode, stopWith } from './environment.mjs';

const APP_PORT = 8081;
const SANDBOX_PORT = 4100;

const isFree = (port) =>
  new Promise((resolve) => {
    const probe = createServer()
      .once('error', () => resolve(false))
      .once('listening', () => probe.close(() => resolve(true)))
      .listen(port);
  });

requireNode();
for (const port of [APP_PORT, SANDBOX_PORT]) {
  if (!(await isFree(port))) {
    stopWith(
      `Port ${port} is taken: end the program that uses it, perhaps an earlier "npm start".`,
    );
  }
}

/** With --lan, phones in the same network reach the sandbox too. */
const lanAddress =
  process.argv.includes('--lan') &&
  Object.values(networkInterfaces())
    .flat()
    .find(({ family, internal }) => family === 'IPv4' && !internal)?.address;
const host = lanAddress || 'localhost';

const children = [];
const stop = (code) => {
  for (const child of children) child.kill();
  process.exit(code ?? 0);
};
process.on('SIGINT', () => stop(0));

function start(command, args, env = {}) {
  const child = spawn(command, args, {
    stdio: 'inherit',
    shell: process.platform === 'win32',
    env: { ...process.env, ...env },
  });
  children.push(child.on('exit', stop));
}

start('npx', ['expo', 'start', '--port', APP_PORT, lanAddress ? '--lan' : '--localhost'], {
  EXPO_PUBLIC_API_TEST: `http://${host}:${SANDBOX_PORT}`,
});

const isUp = () =>
  fetch(`http://localhost:${APP_PORT}/status`).then(
    ({ ok }) => ok,
    () => false,
  );
while (!(await isUp())) await new Promise((resolve) => setTimeout(resolve, 300));
console.log(`
The app is ready.

  In a browser   http://${host}:${APP_PORT}   (the first page takes a moment to build)
  On a phone     connect an Android phone by USB and run "npm run android" in a second terminal;
                 on a Mac, "npm run ios" opens the simulator

The demo members and their passwords:
`);
start('npx', ['tsx', 'sandbox/main.mts', SANDBOX_PORT, lanAddress || 'localhost']);
