import type { Account } from '../book/records';
import { EXCHANGES } from '../book/servers';
import type { Broker, Member } from '../broker';
import type { Market } from '../market';

import type { Signal } from './records';
import { createSeeder } from './seeder';
import type { SignalSeed } from './signalSeeds';

import type { Copying } from './index';

const TRADER = 'trader@demo.example';
const CAPITAL = 8000;

type Row = [name: string, publisher: string, symbols: string[], deals: number, price: number];

/** Every second one trades on an account at another broker. */
const ROWS: Row[] = [
  ['Harbour Lights', 'Anders Vik', ['EURUSD', 'GBPUSD', 'XAUUSD'], 34, 20],
  ['Northern Passage', 'Beatrix Lang', ['EURUSD', 'USDCHF'], 28, 15],
  ['Copper Kettle', 'Cosmin Radu', ['XAUUSD', 'XAGUSD'], 26, 30],
  ['Long Way Home', 'Delphine Aubry', ['USDJPY', 'EURJPY'], 30, 12],
  ['Paper Lantern', 'Emeka Obi', ['US500', 'US100'], 22, 35],
  ['Winter Garden', 'Frida Berg', ['EURUSD', 'EURGBP'], 24, 18],
  ['Open Water', 'Goran Ilić', ['USOIL', 'UKOIL'], 20, 25],
  ['Second Wind', 'Imke Visser', ['GBPUSD', 'AUDUSD'], 26, 10],
  ['Salt and Pepper', 'Jamila Haidar', ['BTCUSD', 'ETHUSD'], 18, 40],
  ['Tin Whistle', 'Kofi Mensah', ['USDCAD', 'NZDUSD'], 24, 14],
  ['Late Harvest', 'Leonie Kraus', ['XAUUSD'], 16, 28],
  ['Grey Heron', 'Matteo Galli', ['DE40', 'EURUSD'], 22, 22],
];

const toSeed = ([name, publisher, symbols, deals, price]: Row, index: number): SignalSeed => ({
  name,
  publisher,
  symbols,
  deals,
  price,
  skill: 5 + (index % 3),
  isRecommended: index % 4 === 0,
});

const OWN: SignalSeed = {
  name: 'World Tour',
  publisher: '',
  symbols: ['EURUSD', 'GBPUSD'],
  deals: 26,
  skill: 7,
  price: 16,
};

/** Who copies whom across brokers. */
export function seedCrossCopying(copying: Copying, broker: Broker, market: Market): void {
  const { book, past } = market;
  const { daysAgo, register, openAccount, trade, publish, copy, join } = createSeeder(
    copying,
    broker,
    market,
    'follow2',
  );

  function bindAccount(member: Member, account_name: string, place: number): Account {
    const exchange = EXCHANGES[place % EXCHANGES.length]!;
    const account = book.bindAccount(member, {
      account_name,
      loginid: 5_200_100 + place,
      server_id: exchange.id,
      server_name: exchange.name,
      mt_type: exchange.type,
    });
    past.pay('topUp', daysAgo(95), CAPITAL, undefined, account);
    return account;
  }

  const signals = ROWS.map((row, index) => {
    const seed = toSeed(row, index);
    const publisher = register(seed.publisher);
    const account =
      index % 2 === 0
        ? openAccount(publisher, seed.name)
        : bindAccount(publisher, seed.name, index);
    trade(account, seed, index + 40);
    return publish(publisher, account, seed);
  });
  const [harbour, northern, copper, long] = signals as [Signal, ...Signal[]];

  // What the trader copies, here and at another broker

  const trader = broker.members.find(({ email }) => email === TRADER)!;
  const here = openAccount(trader, 'Across brokers');
  const elsewhere = bindAccount(trader, 'Contoso', 100);
  bindAccount(trader, 'Fabrikam', 102);
  join(copy(northern!, here, 55), ['USDCHF']);
  join(copy(harbour, elsewhere, 7));
  copy(copper!, here, 25, { isPaused: true });
  copy(long!, here, 45, { closedAt: daysAgo(41) });

  // What the trader publishes

  const own = publish(trader, openAccount(trader, OWN.name), OWN);
  trade(own.account, OWN, signals.length + 40);
  const refusal = 'The name is that of a company.';
  publish(trader, own.account, { ...OWN, name: 'Contoso Capital' }, { refusal });

  // Half of the others copy the trader, the rest a signal that the trader has told them of

  signals.forEach(({ publisher }, index) => {
    const account = openAccount(publisher, 'Copies');
    // The last ones have only just begun, and can still have their money back.
    const days = 1 + (ROWS.length - 1 - index) * 5;
    if (index % 2 === 0) {
      const closedAt = index % 8 === 6 ? daysAgo(days - 4) : undefined;
      const sharer = index % 4 === 0 ? northern!.publisher : undefined;
      const made = copy(own, account, days, { closedAt, sharer });
      if (!closedAt) join(made);
    } else {
      const bond = index % 4 === 1 ? { sharer: trader } : { inviters: [trader] };
      join(copy(signals[(index + 3) % signals.length]!, account, days, bond));
    }
  });
}
