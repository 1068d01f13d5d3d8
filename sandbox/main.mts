import { startSandbox } from './server';

const GATES = {
  newDevice: 'is asked for a code on each new device',
  temporaryPassword: 'has to choose a new password',
  locked: 'is locked out',
};

/** Runs the sandbox by itself: `tsx sandbox/main.mts [port] [host]`. */
const [port = '4100', host] = process.argv.slice(2);

const { url, broker, market, copying, smartCopying, pamm } = await startSandbox({
  port: Number(port),
  host,
  log: (line) => console.log(`sandbox  ${line}`),
});

// Tests make their own orders and copies; whoever tries the app finds some here.
copying();
smartCopying();
pamm();
const account = market.accounts.find(({ memberId }) => memberId === broker.members[0]?.id);
if (account) {
  market.openPosition(account, { symbol: 'XAUUSD', cmd: 1, lots: 0.05 });
  market.openPosition(account, { symbol: 'EURUSD', cmd: 0, lots: 0.2 });
  const price = Number((market.price('EURUSD').bid * 0.99).toFixed(5));
  market.placePending(account, { symbol: 'EURUSD', cmd: 2, lots: 0.1, price });
}

console.log(`The sandbox answers at ${url}`);
for (const { email, password, gate } of broker.members) {
  console.log(`  ${email}  ${password}${gate ? `  (${GATES[gate]})` : ''}`);
}
console.log(`  The codes that it sends to members: ${url}/sandbox/codes`);
