import { SELL_BUY } from '../../src/core/trading/constants';
import type { Account } from '../book/records';
import type { Broker, Member } from '../broker';
import type { Market } from '../market';
import { DAY } from '../market/clock';

import { FREE_DAYS } from './fees';
import { sourceOf } from './following';
import { PICTURES, type Copy, type Signal, type Terms } from './records';
import type { SignalSeed } from './signalSeeds';

import type { Copying, Months } from './index';

const HOUR = DAY / 24;
const LIVE = 101;
const FIRST_DAY = 95;
const CAPITAL = 10_000;

/** What a position is like in size. */
const LOTS: Record<string, number> = {
  Forex: 0.3,
  Metals: 0.06,
  Energies: 0.2,
  Indices: 0.2,
  Crypto: 0.05,
};

/** Between 0 and 1: it looks random, and is the same each time. */
const scatter = (...seeds: number[]): number => {
  const wave = Math.sin(seeds.reduce((sum, seed) => sum * 7.13 + seed + 1, 0)) * 9999;
  return wave - Math.floor(wave);
};

/** The means to write a past of signals and copies, counted back from the start of the sandbox. */
export function createSeeder(copying: Copying, broker: Broker, market: Market) {
  const { book, past, start } = market;
  const daysAgo = (days: number): number => start - days * DAY;
  let ticket = 420_000;

  function register(name: string): Member {
    const [first_name = '', last_name = ''] = name.split(' ');
    const email = `${first_name.toLowerCase()}@demo.example`;
    const details = { first_name, last_name, nickname: name, realname: name };
    const member = broker.addMember(email, { ...details, fundPassword: '123456' });
    book.verifyIdentity(member);
    return member;
  }

  function openAccount(
    member: Member,
    account_name: string,
    { currency = 'USD', server_id = LIVE, loginid }: Partial<Account> = {},
  ): Account {
    const isCent = currency === 'USC';
    const group = isCent ? { open_account_type: 'Cent', leverage: 1000 } : { leverage: 500 };
    const account = book.openAccount(member, { server_id, loginid, account_name, ...group });
    past.pay('deposit', daysAgo(FIRST_DAY), CAPITAL * (isCent ? 100 : 1), undefined, account);
    return account;
  }

  const lotsOf = (symbol: string, size: number): number => {
    const { type, lotStep } = market.instruments.get(symbol)!;
    return Number((Math.ceil((LOTS[type]! * size) / lotStep) * lotStep).toFixed(2));
  };

  /** What a publisher has closed so far, mostly on the right side, and what is still open. */
  function trade(account: Account, { symbols, deals, skill }: SignalSeed, seed: number): void {
    const step = ((FIRST_DAY - 2.5) * DAY) / deals;
    for (let index = 0; index < deals; index++) {
      const symbol = symbols[index % symbols.length]!;
      const openedAt = daysAgo(FIRST_DAY - 1) + (index + scatter(seed, index)) * step;
      const closedAt = openedAt + (1 + 30 * scatter(index, seed)) * HOUR;
      const rises = market.price(symbol, closedAt).bid > market.price(symbol, openedAt).bid;
      const isRight = scatter(seed, index, 2) * 10 < skill;
      const cmd = rises === isRight ? SELL_BUY.BUY : SELL_BUY.SELL;
      const lots = lotsOf(symbol, 0.5 + scatter(seed, index, 3));
      past.trade(account, { position: ++ticket, symbol, cmd, lots, openedAt, closedAt });
    }
    symbols.slice(0, 4).forEach((symbol, index) => {
      const cmd = scatter(seed, index, 4) < 0.5 ? SELL_BUY.BUY : SELL_BUY.SELL;
      market.openPosition(
        account,
        { symbol, cmd, lots: lotsOf(symbol, 1) },
        start - (5 + index * 7) * HOUR,
      );
    });
  }

  function termsOf({ price, isProfit }: SignalSeed): Terms {
    const monthly = isProfit ? 0 : price;
    return {
      fee_type: isProfit ? 2 : 1,
      fee: monthly,
      season_fee: Math.round(monthly * 2.7),
      half_year_fee: Math.round(monthly * 5),
      year_fee: Math.round(monthly * 9),
      profit_fee: isProfit ? price : 0,
      share1_value: 10,
      share2_value: 5,
      inviteRates: [8, 4],
    };
  }

  function publish(
    publisher: Member,
    account: Account,
    seed: SignalSeed,
    { closedAt, refusal }: { closedAt?: number; refusal?: string } = {},
  ): Signal {
    const { name, symbols, original } = seed;
    const desc = `${name} trades ${symbols.join(', ')}, with a stop on every position and never more than a few at once.`;
    const signal = copying.publish({
      family: 'follow',
      publisher,
      account,
      profile: {
        name,
        desc,
        ...(original && { ...original, translation: { name, desc } }),
        photo: 1 + (copying.signals.length % PICTURES),
      },
      terms: termsOf(seed),
      isOvert: true,
      isRecommended: !!seed.isRecommended,
      symbols,
      createdAt: daysAgo(FIRST_DAY - 1),
      closedAt,
    });
    book.decide(signal.review.id, refusal ? 'refused' : 'done', refusal);
    return signal;
  }

  /** Copies what the signal has done since, up to an end that lies in the past too. */
  function copy(
    signal: Signal,
    account: Account,
    days: number,
    details: Partial<Copy> = {},
    months: Months = 1,
  ): Copy {
    const member = broker.members.find(({ id }) => id === account.memberId)!;
    const createdAt = daysAgo(days);
    const settings = { direct: 0, follow_times: 0.5, ...details.settings } as const;
    const made = copying.startCopy(
      {
        signal,
        member,
        account,
        createdAt,
        inviters: [],
        ...details,
        settings,
        closedAt: undefined,
      },
      months,
    );
    const end = details.closedAt ?? start;
    while (copying.expiryOf(made) && copying.expiryOf(made) < end) {
      copying.subscribe(made, months, { paidAt: copying.expiryOf(made) });
    }
    for (const deal of book.deals().filter((one) => one.account === signal.account)) {
      const { openedAt, closedAt } = deal;
      if (openedAt < createdAt || closedAt > end || !copying.isWanted(made, deal)) continue;
      copying.note(
        made,
        deal,
        openedAt,
        (order) =>
          past.trade(account, { ...order, position: ++ticket, openedAt, closedAt }).position,
      );
    }
    for (const fee of copying.feesOf(made)) {
      const time = fee.paidAt + FREE_DAYS * DAY;
      if (time < end) copying.settle(fee, time);
    }
    if (details.closedAt) copying.endCopy(made, end);
    return made;
  }

  /** Has what the signal still holds on the account too, but for what found no price. */
  function join(made: Copy, missed: string[] = []): void {
    for (const source of market.positionsOf(made.signal.account).map(sourceOf)) {
      const { symbol, openedAt } = source;
      if (!missed.includes(symbol)) copying.follow(made, source, openedAt);
      else {
        copying.note(made, source, openedAt, () => {
          throw new Error('There was no price in time');
        });
      }
    }
  }

  return { daysAgo, register, openAccount, trade, publish, copy, join };
}
