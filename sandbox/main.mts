import { startSandbox } from './server';

const GATES = {
  newDevice: 'is asked for a code on each new device',
  temporaryPassword: 'has to choose a new password',
  locked: 'is locked out',
};

/** Runs the sandbox by itself: `tsx sandbox/main.mts [port] [host]`. */
const [port = '4100', host] = process.argv.slice(2);

const { url, broker } = await startSandbox({
  port: Number(port),
  host,
  log: (line) => console.log(`sandbox  ${line}`),
});
console.log(`The sandbox answers at ${url}`);
for (const { email, password, gate } of broker.members) {
  console.log(`  ${email}  ${password}${gate ? `  (${GATES[gate]})` : ''}`);
}
console.log(`  The codes that it sends to members: ${url}/sandbox/codes`);
