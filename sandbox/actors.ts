import { SELL_BUY } from '../src/core/trading/constants';

import type { Account } from './book/records';
import type { Broker, Member } from './broker';
import type { Market } from './market';
import { DAY } from './market/clock';

const HOUR = DAY / 24;
const LIVE = 101;
/** When they began, in days before the sandbox did. */
export const FIRST_DAY = 95;
export const CAPITAL = 10_000;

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

const addressOf = (name: string) => `${name.toLowerCase()}@demo.example`;

/** How somebody trades. */
export interface Habits {
  symbols: string[];
  /** How many positions they have closed so far, and how many of ten on the right side. */
  deals: number;
  skill: number;
  /** Holds nothing any more. */
  hasStopped?: boolean;
}

/** People with a past, counted back from the start of the sandbox. */
export function createActors(broker: Broker, market: Market) {
  const { book, past, start } = market;
  const daysAgo = (days: number): number => start - days * DAY;
  let ticket = 420_000;

  function register(name: string): Member {
    const [first_name = '', last_name = ''] = name.split(' ');
    const isTaken = broker.members.some(({ email }) => email === addressOf(first_name));
    const email = addressOf(isTaken ? `${first_name}.${last_name}` : first_name);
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
    const group = isCent
      ? { open_account_type: 'Cent', leverage: 1000 }
      : { currency, leverage: 500 };
    const account = book.openAccount(member, { server_id, loginid, account_name, ...group });
    past.pay('deposit', daysAgo(FIRST_DAY), CAPITAL * (isCent ? 100 : 1), undefined, account);
    return account;
  }

  const lotsOf = (symbol: string, size: number): number => {
    const { type, lotStep } = market.instruments.get(symbol)!;
    return Number((Math.ceil((LOTS[type]! * size) / lotStep) * lotStep).toFixed(2));
  };

  /** What somebody has closed so far, mostly on the right side, and what is still open. */
  function trade(
    account: Account,
    { symbols, deals, skill, hasStopped }: Habits,
    seed: number,
  ): void {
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
    if (hasStopped) return;
    symbols.slice(0, 4).forEach((symbol, index) => {
      const cmd = scatter(seed, index, 4) < 0.5 ? SELL_BUY.BUY : SELL_BUY.SELL;
      market.openPosition(
        account,
        { symbol, cmd, lots: lotsOf(symbol, 1) },
        start - (5 + index * 7) * HOUR,
      );
    });
  }

  return {
    daysAgo,
    register,
    openAccount,
    trade,
    /** Of a position that was held in the past. */
    nextTicket: (): number => ++ticket,
  };
}
