import { startSandbox } from './server';

/** Whom to sign in as, by the first part of their address. */
const WHO = {
  trader: 'trades, copies others and is copied: all screens have something to show',
  newcomer: 'has just registered: proves who they are, opens an account, pays in',
  company: 'the same for a company',
  partner: 'a broker with customers: "Mine" leads to the broker\'s side',
  traveller: 'is asked for a code on each new device',
};

/** Runs the sandbox by itself: `tsx sandbox/main.mts [port] [host]`. */
const [port = '4100', host] = process.argv.slice(2);

const { url, broker, market } = await startSandbox({
  port: Number(port),
  host,
  log: (line) => console.log(`sandbox  ${line}`),
});

// Tests make their own orders; whoever tries the app finds some here.
const account = market.accounts.find(({ memberId }) => memberId === broker.members[0]?.id);
if (account) {
  market.openPosition(account, { symbol: 'XAUUSD', cmd: 1, lots: 0.05 });
  market.openPosition(account, { symbol: 'EURUSD', cmd: 0, lots: 0.2 });
  const price = Number((market.price('EURUSD').bid * 0.99).toFixed(5));
  market.placePending(account, { symbol: 'EURUSD', cmd: 2, lots: 0.1, price });
}

const [{ password, fundPassword } = {}] = broker.members;
console.log(`
The sandbox answers at ${url}. Some of its members, all with the password ${password}:
`);
for (const [name, does] of Object.entries(WHO)) {
  console.log(`  ${`${name}@demo.example`.padEnd(25)}${does}`);
}
console.log(`
The trader's fund password is ${fundPassword}. Codes that the sandbox sends to members: ${url}/sandbox/codes`);
