import { waitFor } from '@testing-library/react-native';
import axios from 'axios';
import { WebSocket } from 'ws';

import type { AccountFigures, TradingAccountRecord } from '../../src/core/trading/types';
import type { Member } from '../broker';
import { startSandbox, type Sandbox } from '../server';

import type { Account } from './records';

let sandbox: Sandbox;
const sockets: WebSocket[] = [];
beforeAll(async () => {
  sandbox = await startSandbox();
  sandbox.market.hold();
});
afterAll(async () => {
  for (const socket of sockets) socket.close();
  await sandbox.close();
});

const memberWith = (name: string) =>
  sandbox.broker.members.find(({ email }) => email.startsWith(name)) as Member;

async function ask<Data>(member: Member, path: string, body: object = {}): Promise<Data> {
  const { access_token } = sandbox.broker.signIn(member);
  const headers = { Authorization: `Bearer ${access_token}` };
  const reply = await axios.post(sandbox.url + path, body, { headers });
  expect(reply.data).toMatchObject({ code: 200 });
  return reply.data.data;
}

/** Gives what the gateway has last told of an account by itself. */
async function watch(member: Member, account: Account): Promise<() => AccountFigures | undefined> {
  const { loginid, server_name } = account;
  const named = { loginid, exchange_name: server_name };
  const { safe_code } = await ask<{ safe_code: string }>(member, '/api/trade/mt_safe_code', named);
  let figures: AccountFigures | undefined;
  const socket = new WebSocket(`${sandbox.url.replace('http', 'ws')}/gateway`);
  sockets.push(socket);
  socket.on('message', (data) => {
    const { event, data: told } = JSON.parse(String(data).slice(1));
    if (event === 'accountmargin') figures = told;
  });
  await new Promise((resolve) => socket.once('open', resolve));
  socket.send(`auth:${safe_code}`);
  socket.send('marginquery');
  await new Promise((resolve) => socket.once('message', resolve));
  return () => figures;
}

/** In hundredths, added up without the book's own sums. */
function sumOfRecords(account: Account): number {
  const cents = (amount: number) => Math.round(amount * 100);
  const deals = sandbox.book.deals().filter((deal) => deal.account === account);
  const movements = sandbox.book.movements().filter(({ state }) => state !== 'refused');
  return [
    ...deals.flatMap(({ profit, interest, commission }) => [profit, interest, commission]),
    ...movements.filter(({ from }) => from.account === account).map(({ from }) => -from.amount),
    ...movements
      .filter(({ to, state }) => to.account === account && state === 'done')
      .map(({ to }) => to.amount),
  ].reduce((sum, amount) => sum + cents(amount), 0);
}

test('the gateway, the replies and the records agree on every account, whatever happens to its money', async () => {
  const { book, market } = sandbox;
  const [trader, partner] = [memberWith('trader'), memberWith('partner')];
  const { accountNumber } = await ask<{ accountNumber: number }>(
    trader,
    '/api/member/apply_account',
    {
      nickname: 'Savings',
      account_type: 0,
      server_id: 101,
      applytype: 'Standard',
      leverage: '200',
      account_currency: 'USD',
      inventCode: '',
    },
  );
  const savings = book.findAccount(trader, { loginid: accountNumber });
  const cents = book.accountsOf(trader).find(({ currency }) => currency === 'USC') as Account;
  const others = book.accountsOf(partner)[0] as Account;
  const watched = await Promise.all(
    [savings, cents, others].map(async (account) => {
      const owner = account === others ? partner : trader;
      return { account, owner, told: await watch(owner, account) };
    }),
  );

  async function expectBalances(...balances: number[]): Promise<void> {
    for (const [index, { account, owner, told }] of watched.entries()) {
      const balance = balances[index];
      await waitFor(() => expect(told()?.BALANCE).toBe(balance));
      const list = await ask<TradingAccountRecord[]>(owner, '/api/exchange/opt_my_account');
      const record = list.find(({ ext_id }) => ext_id === account.ext_id);
      expect([record?.balance, sumOfRecords(account) / 100]).toEqual([balance, balance]);
      const figures = told();
      expect(record).toMatchObject({ equity: figures?.EQUITY, margin_free: figures?.MARGIN_FREE });
    }
  }
  await expectBalances(0, 300_000, 10_000);

  book.deposit(savings, 1000);
  await expectBalances(1000, 300_000, 10_000);

  market.setPrice('EURUSD', 1.1);
  const ticket = market.openPosition(savings, { symbol: 'EURUSD', cmd: 0, lots: 0.3 });
  await expectBalances(1000, 300_000, 10_000);
  market.setPrice('EURUSD', 1.1021);
  market.closePosition(savings, ticket, 0.1);
  await expectBalances(1019.8, 300_000, 10_000);
  market.setPrice('EURUSD', 1.0991);
  market.closePosition(savings, ticket);
  await expectBalances(999.4, 300_000, 10_000);

  book.transfer(savings, cents, 123.45);
  book.transfer(savings, others, 75.5);
  await expectBalances(800.45, 312_345, 10_075.5);

  const first = book.withdraw(savings, 300);
  await expectBalances(500.45, 312_345, 10_075.5);
  expect(() => book.withdraw(savings, 500.46)).toThrow('Insufficient balance');
  const second = book.withdraw(savings, 200, { fee: 5 });
  market.decide(first.id, 'refused');
  market.decide(second.id, 'done');
  await expectBalances(600.45, 312_345, 10_075.5);
});

test('a first deposit lies on the live account that it opens, and an archived one leaves its place to another', () => {
  const { book } = sandbox;
  const newcomer = memberWith('newcomer');
  expect(book.currentAccount(newcomer)).toBeUndefined();
  const wallet = book.walletOf(newcomer);
  book.deposit(wallet, 250);
  const live = book.currentAccount(newcomer) as Account;
  expect(live).toMatchObject({ kind: 'trading', real: 1 });
  expect([book.balanceOf(wallet), book.balanceOf(live)]).toEqual([0, 250]);

  const demo = book.openAccount(newcomer, { server_id: 102, loginid: live.loginid });
  const named = { loginid: live.loginid, exchange_name: demo.server_name };
  expect(book.findAccount(newcomer, named)).toBe(demo);
  book.archive(live, true);
  expect(book.currentAccount(newcomer)).toBe(demo);
});
