import { SELL_BUY } from '../../src/core/trading/constants';
import type { Member } from '../broker';
import { isClient, isIdle, isScalper } from '../clients';
import type { Dealer } from '../market/dealing';
import type { Valuation } from '../market/valuation';

import type { Past } from './past';
import type { Account, Movement } from './records';

import type { Book } from './index';

const TRADER = 'trader@demo.example';
/** Have only just registered. */
const NEWCOMERS = ['newcomer@demo.example', 'company@demo.example'];

const HOUR = 60 * 60 * 1000;
const DAY = 24 * HOUR;
const LIVE = 101;
const DEMO = 102;
const SECOND_LIVE = 103;

/** What the trader has traded, over and over: mostly small, now and then over several nights. */
const HABITS: [symbol: string, lots: number, cmd: number, hours: number, exits?: number][] = [
  ['EURUSD', 0.2, SELL_BUY.BUY, 3],
  ['XAUUSD', 0.05, SELL_BUY.SELL, 7],
  ['GBPUSD', 0.3, SELL_BUY.SELL, 1.5],
  ['US500', 0.3, SELL_BUY.SELL, 20],
  ['USDJPY', 0.25, SELL_BUY.BUY, 5],
  ['BTCUSD', 0.02, SELL_BUY.BUY, 40],
  ['EURUSD', 0.4, SELL_BUY.SELL, 0.6],
  ['CONTOSO', 5, SELL_BUY.BUY, 52, 5],
  ['AUDUSD', 0.3, SELL_BUY.BUY, 9],
];
const DEALS = 45;
const FIRST_DEAL = 41 * DAY;

const FIRST_TICKET = 400_001;
const FIRST_CLIENT_TICKET = 410_001;
/** Has an account whose number is somebody else's ticket. */
const NAMESAKE = 1102;

/** What the scalper does all morning: the shortest of the habits. */
const SCALP = 6;
const SCALPS = 24;
const SCALP_GAP = HOUR / 4;

/** Have closed a trade just now. */
const BUSY = [1104, 1107, 1139];

/** What some clients have beside their first account, by the rest of their id. */
const SECOND_ACCOUNTS: Record<
  number,
  { server_id: number; open_account_type?: string; amount: number } | undefined
> = {
  1: { server_id: SECOND_LIVE, amount: 2000 },
  4: { server_id: LIVE, open_account_type: 'Cent', amount: 150_000 },
};

/** Where the trader has withdrawn to. */
function seedPayoutAccounts(book: Book, member: Member, created_at: number): void {
  const holder = { username: member.nickname, created_at };
  book.bindPayoutAccount(member, 'trc20', {
    created_at,
    type: 'trc20',
    address: 'TDemo7vY2kQm4RzXc9LpWb3NsFh6GtEuJa',
  });
  book.bindPayoutAccount(member, 'bank', {
    ...holder,
    bank_name: 'Demo Bank',
    bank_card_no: '4000123412341234',
    ifsc: 'DEMOGB2L',
  });
  book.bindPayoutAccount(member, 'WIT', {
    ...holder,
    bank_name: 'Demo International',
    bank_card_no: 'GB00DEMO12345612345678',
    ifsc: 'DEMOGB22',
    address: '1 Example Street, London',
    remark: '',
  });
}

/** The members' past. It is alike at each start, counted back from there. */
export function seedBook(book: Book, members: Member[], past: Past, start: number) {
  let nextTicket = FIRST_CLIENT_TICKET;

  /** A payment that was made some days ago. */
  const pay = (
    kind: Movement['kind'],
    days: number,
    amount: number,
    from?: Account,
    to?: Account,
  ) => past.pay(kind, start - days * DAY, amount, from, to);

  const timeOf = (index: number): number =>
    start - FIRST_DEAL + (index * (FIRST_DEAL - 3 * DAY)) / DEALS;

  function trade(
    account: Account,
    index: number,
    { position = nextTicket++, openedAt = timeOf(index) } = {},
  ): void {
    const [symbol, lots, cmd, hours, exits = 1] = HABITS[index % HABITS.length] ?? HABITS[0]!;
    const order = { position, symbol, cmd, lots: lots / exits, openedAt };
    for (let exit = 1; exit <= exits; exit++) {
      past.trade(account, { ...order, closedAt: openedAt + (hours * HOUR * exit) / exits });
    }
  }

  /** Some clients trade now and then, some have not even verified their identity. */
  function seedClient(member: Member): void {
    if (isIdle(member)) return;
    book.verifyIdentity(member);
    const loginid = 8_000_000 + member.id * 10;
    const account = book.openAccount(member, {
      server_id: LIVE,
      leverage: 200,
      loginid: member.id === NAMESAKE ? FIRST_CLIENT_TICKET : loginid,
    });
    pay('deposit', 42, 5000, undefined, account);
    for (let count = 0; count < member.id % 4; count++) {
      trade(account, (member.id * 7 + count * 13) % DEALS);
    }
    if (isScalper(member)) {
      for (let count = 0; count < SCALPS; count++) {
        trade(account, SCALP, { openedAt: start - DAY - count * SCALP_GAP });
      }
    }
    if (BUSY.includes(member.id)) trade(account, SCALP, { openedAt: start - 0.7 * HOUR });
    const second = SECOND_ACCOUNTS[member.id % 6];
    if (!second) return;
    const { amount, ...group } = second;
    const other = book.openAccount(member, { ...group, loginid: loginid + 1 });
    pay('deposit', 40, amount, undefined, other);
    for (let index = member.id % 5; index < DEALS; index += 11) trade(other, index);
  }

  for (const member of members) {
    if (NEWCOMERS.includes(member.email)) continue;
    if (isClient(member)) {
      seedClient(member);
      continue;
    }
    book.verifyIdentity(member);
    const loginid = 8_000_000 + member.id * 10;
    const live = { server_id: LIVE, leverage: 200 };
    const dollars = book.openAccount(member, { ...live, loginid, account_name: 'Main' });
    const cents = book.openAccount(member, {
      server_id: LIVE,
      open_account_type: 'Cent',
      leverage: 100,
      loginid: loginid + 1,
      account_name: 'Cent',
    });
    // The demo server has given the same login as the live one.
    const demo = book.openAccount(member, { server_id: DEMO, loginid, account_name: 'Demo' });
    pay('topUp', 43, 100_000, undefined, demo);
    if (member.email !== TRADER) {
      pay('deposit', 42, 10_000, undefined, dollars);
      pay('deposit', 42, 500_000, undefined, cents);
      continue;
    }
    const old = book.openAccount(member, {
      ...live,
      loginid: loginid + 2,
      account_name: 'First steps',
    });
    // No payment tells how old it is.
    old.openedAt = start - 60 * DAY;
    book.archive(old, true);
    seedPayoutAccounts(book, member, Math.floor((start - 40 * DAY) / 1000));
    pay('deposit', 42, 15_000, undefined, dollars);
    for (const account of [dollars, demo]) {
      for (let index = 0; index < DEALS; index++) {
        trade(account, index, { position: FIRST_TICKET + index });
      }
    }
    pay('withdrawal', 12, 1200, dollars);
    pay('transfer', 9, 3000, dollars, cents);
    pay('transfer', 8, 250, dollars, book.walletOf(member));
  }
}

const POSITIONS = [
  { symbol: 'EURUSD', cmd: SELL_BUY.BUY, lots: 0.1 },
  { symbol: 'XAUUSD', cmd: SELL_BUY.SELL, lots: 0.02 },
  { symbol: 'BTCUSD', cmd: SELL_BUY.BUY, lots: 0.01 },
];

/** They wait so far from the price that it takes them weeks to fill. */
const PENDING = [
  { symbol: 'GBPUSD', cmd: SELL_BUY.BUY_LIMIT, lots: 0.2, distance: -0.1 },
  { symbol: 'XAUUSD', cmd: SELL_BUY.SELL_LIMIT, lots: 0.05, distance: 0.2 },
  { symbol: 'EURUSD', cmd: SELL_BUY.BUY_STOP, lots: 0.3, distance: 0.1 },
  { symbol: 'USDJPY', cmd: SELL_BUY.SELL_STOP, lots: 0.1, distance: -0.1 },
];

/** What clients hold at present, and what they wait for. */
export function seedOrders(
  book: Book,
  members: Member[],
  { open }: Pick<Dealer, 'open'>,
  { entryPrice, instrumentOf }: Valuation,
  start: number,
) {
  for (const account of members.filter(isClient).flatMap(book.accountsOf)) {
    const position = POSITIONS[account.id % 5];
    if (position) open(account, position, start - (account.id % 50) * HOUR);
    const pending = PENDING[account.id % 7];
    if (!pending) continue;
    const { distance, ...order } = pending;
    const price = entryPrice(order.symbol, order.cmd, start) * (1 + distance);
    open(account, { ...order, price: Number(price.toFixed(instrumentOf(order.symbol).digits)) });
  }
}
