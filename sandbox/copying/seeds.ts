import type { Account } from '../book/records';
import type { Broker } from '../broker';
import type { Market } from '../market';

import type { Signal } from './records';
import { createSeeder } from './seeder';
import { OWN_SEED, SIGNAL_SEEDS } from './signalSeeds';

import type { Copying } from './index';

const TRADER = 'trader@demo.example';
/** Where symbols have names of their own. */
const LIVE_2 = 103;

/** Who copies whom when the sandbox starts. */
export function seedCopying(copying: Copying, broker: Broker, market: Market): void {
  const { book } = market;
  const { daysAgo, register, openAccount, trade, publish, copy, join } = createSeeder(
    copying,
    broker,
    market,
  );

  const signals = SIGNAL_SEEDS.map((seed, index) => {
    const publisher = register(seed.publisher);
    const account = openAccount(publisher, seed.name, seed);
    trade(account, seed, index);
    return publish(publisher, account, seed);
  });
  const [quiet, cent, gold, , tokyo, , slow] = signals as [Signal, ...Signal[]];

  // What the trader copies

  const trader = broker.members.find(({ email }) => email === TRADER)!;
  const [main] = book.accountsOf(trader) as [Account];
  // The second live server has given the same login as the first one.
  const second = { server_id: LIVE_2, loginid: main.loginid };
  const copies = openAccount(trader, 'Copies', second);
  const cents = openAccount(trader, 'Copies in cents', { currency: 'USC' });
  const toSuffix = { suffixs: {}, symbols: {}, mysuffix: '.m' };
  const half = { direct: 0, follow_times: 0.5, symbol_match: toSuffix } as const;

  // Gold has no rule, so that no order for it could be copied.
  join(copy(quiet, copies, 64, { settings: half }), ['GBPUSD']);
  const inCents = copy(cent!, cents, 48);
  join(inCents);
  copying.shareProfit(inCents, daysAgo(1));
  copy(slow!, copies, 20, { settings: half, isPaused: true });
  copy(tokyo!, copies, 40, { settings: half, closedAt: daysAgo(36) });
  const toNames = { ...toSuffix, symbols: { XAUUSD: 'GOLD', XAGUSD: 'SILVER' } };
  const reverse = { direct: 1, follow_times: 1, symbol_match: toNames } as const;
  copy(gold!, copies, 90, { settings: reverse, closedAt: daysAgo(58) });

  // What the trader publishes

  const ownAccount = openAccount(trader, OWN_SEED.name);
  trade(ownAccount, OWN_SEED, signals.length);
  const own = publish(trader, ownAccount, OWN_SEED);
  publish(trader, main, { ...OWN_SEED, name: 'First Steps' }, { closedAt: daysAgo(80) });
  const words = 'The introduction promises a profit.';
  publish(trader, main, { ...OWN_SEED, name: 'Sure Profit', price: 60 }, { refusal: words });

  // What the others copy: half of them the trader, the rest a signal that the trader has told them of

  signals.forEach(({ publisher }, index) => {
    const account = openAccount(publisher, 'Copies');
    const days = 80 - index * 3;
    if (index % 2 === 0) {
      const hasLeft = index % 8 === 6;
      const closedAt = hasLeft ? daysAgo(days - 5) : undefined;
      const sharer = index % 4 === 0 ? quiet.publisher : undefined;
      const made = copy(own, account, days, { closedAt, sharer });
      if (!hasLeft) join(made);
    } else {
      const bond = [
        { sharer: trader },
        { inviters: [trader] },
        { sharer: trader, inviters: [trader] },
      ];
      join(copy(signals[(index * 5) % signals.length]!, account, days, bond[index % 3]));
    }
    const popular = signals[(index + 1) % 6]!;
    join(copy(popular, account, 35));
  });
}
