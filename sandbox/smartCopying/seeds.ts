import { createActors, FIRST_DAY } from '../actors';
import type { Account } from '../book/records';
import type { Broker, Member } from '../broker';
import { sourceOf } from '../copying/following';
import { PICTURES } from '../copying/records';
import type { Market } from '../market';
import { DAY } from '../market/clock';

import type { SmartCopy, SmartSignal } from './records';
import { OWN_SEED, SIGNAL_SEEDS, type SmartSignalSeed } from './signalSeeds';

import type { SmartCopying } from './index';

const TRADER = 'trader@demo.example';
const CAPACITY = 50_000;
/** How long a stopped copy takes to be paid out. */
const PAYMENT = DAY / 8;

interface Past {
  /** When the copy was stopped, in days before the sandbox began. */
  stopped?: number;
  /** Its money is still on the way. */
  isStopping?: boolean;
  /** What was added later on, in dollars. */
  added?: number;
  sharer?: Member;
  inviters?: Member[];
}

/** Who has copied whom with money of the wallet when the sandbox starts. */
export function seedSmartCopying(copying: SmartCopying, broker: Broker, market: Market): void {
  const { book, past, start } = market;
  const { daysAgo, register, openAccount, trade, nextTicket } = createActors(broker, market);
  const perDollar = ({ currency }: Account) => book.rates.rate('USD', currency);

  function publish(
    publisher: Member,
    account: Account,
    { name, symbols, minimum, fee, settlement, isRecommended, original }: SmartSignalSeed,
    { closedAt, refusal }: { closedAt?: number; refusal?: string } = {},
  ): SmartSignal {
    account.account_type = 9;
    const desc = `${name} trades ${symbols.join(', ')}, with a stop on every position.`;
    const signal = copying.publish({
      publisher,
      account,
      profile: {
        name,
        desc,
        ...(original && { ...original, translation: { name, desc } }),
        photo: 1 + ((copying.signals.length * 5) % PICTURES),
        isOvert: true,
      },
      terms: {
        minimum_deposit: minimum * perDollar(account),
        capacity: CAPACITY * perDollar(account),
        performace_fee: fee,
        share1_value: 10,
        share2_value: 5,
        inviteRates: [8, 4],
        settlement,
      },
      isRecommended: !!isRecommended,
      createdAt: daysAgo(FIRST_DAY - 1),
      closedAt,
    });
    book.decide(signal.review.id, refusal ? 'refused' : 'done', refusal);
    return signal;
  }

  /** Has the copy trade what the signal has opened from one day to another. */
  function follow(copy: SmartCopy, from: number, to: number, end: number): void {
    const { account } = copy;
    for (const deal of book.deals(copy.signal.account)) {
      const { openedAt, closedAt } = deal;
      if (openedAt < from || openedAt >= to || closedAt > end) continue;
      copying.note(copy, deal, openedAt, (order) => {
        const position = nextTicket();
        return past.trade(account, { ...order, position, openedAt, closedAt }).position;
      });
    }
  }

  /** Copies a signal for so many dollars since so many days ago. */
  function copy(
    member: Member,
    signal: SmartSignal,
    days: number,
    dollars: number,
    { stopped, isStopping, added, sharer, inviters = [] }: Past = {},
  ): void {
    const createdAt = daysAgo(days);
    const end = stopped === undefined ? start : daysAgo(stopped);
    const rate = perDollar(signal.account);
    const pay = (time: number, amount: number) =>
      past.pay('deposit', time - DAY / 24, amount, undefined, book.walletOf(member));

    pay(createdAt, dollars);
    const made = copying.start({ signal, member, sharer, inviters }, dollars * rate, createdAt);
    const middle = added ? createdAt + (end - createdAt) / 2 : end;
    follow(made, createdAt, middle, end);
    if (added) {
      copying.settleUntil(made, middle);
      pay(middle, added);
      copying.invest(made, added * rate, middle);
      follow(made, middle, end, end);
    }
    copying.settleUntil(made, end);
    if (stopped === undefined) {
      for (const source of market.positionsOf(signal.account).map(sourceOf)) {
        copying.follow(made, source, source.openedAt);
      }
      return;
    }
    copying.settle(made, end);
    const { arrive } = copying.payOut(made, end);
    if (!isStopping) arrive(end + PAYMENT);
  }

  const signals = SIGNAL_SEEDS.map((seed, index) => {
    const publisher = register(seed.publisher);
    const account = openAccount(publisher, seed.name, seed);
    trade(account, seed, index + 50);
    return publish(publisher, account, seed);
  });
  const [calm, cent, steps, harbour, gold, train] = signals as [SmartSignal, ...SmartSignal[]];

  // What the trader copies, and publishes

  const trader = broker.members.find(({ email }) => email === TRADER)!;
  const [invited] = broker.members.filter(({ id }) => id === trader.parent_id);
  const inviters = invited ? [invited] : [];
  past.pay('deposit', daysAgo(30), 2000, undefined, book.walletOf(trader));
  copy(trader, calm, 80, 1500, { added: 500, inviters });
  copy(trader, cent!, 45, 400, { inviters });
  copy(trader, steps!, 60, 600, { stopped: 0.2, isStopping: true, inviters });
  copy(trader, harbour!, 85, 1000, { stopped: 40, inviters });
  copy(trader, gold!, 50, 500, { stopped: 20, inviters, sharer: calm.publisher });

  const ownAccount = openAccount(trader, OWN_SEED.name);
  trade(ownAccount, OWN_SEED, 70);
  const own = publish(trader, ownAccount, OWN_SEED);
  const first = openAccount(trader, 'First Attempt');
  publish(trader, first, { ...OWN_SEED, name: 'First Attempt' }, { closedAt: daysAgo(70) });
  const unfinished = openAccount(trader, 'Sure Thing');
  const words = 'The introduction promises a profit.';
  publish(trader, unfinished, { ...OWN_SEED, name: 'Sure Thing' }, { refusal: words });

  // What the others copy: the trader, and a signal that the trader has told them of

  const bonds = [
    { sharer: trader },
    { inviters: [trader] },
    { sharer: trader, inviters: [trader] },
  ];
  signals.forEach(({ publisher }, index) => {
    const days = 75 - index * 4;
    const ends: Past[] = [{ stopped: 12 }, { stopped: 0.1, isStopping: true }, {}];
    const end = index === 4 ? ends[0] : index === 7 ? ends[1] : ends[2];
    copy(publisher, own, days, 300 + 100 * (index % 5), {
      ...end,
      sharer: index > 0 ? calm.publisher : undefined,
    });
    const other = signals[(index + 5) % signals.length]!;
    copy(publisher, other, days - 3, 400 + 50 * index, { ...end, ...bonds[index % 3] });
  });

  // One that takes nobody any more
  const full = train!;
  full.terms.capacity -= copying.spaceIn(full);
}
