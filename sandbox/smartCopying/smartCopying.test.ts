import { getMainAccount, getMyWalletEquityReport } from '../../src/core/api/assetsApi';
import { cancelPammSignal } from '../../src/core/api/pammApi';
import { cancelSignalEdit, getSignalPictures } from '../../src/core/api/signalProfileApi';
import * as copies from '../../src/core/api/smartCopyCopiesApi';
import * as publisher from '../../src/core/api/smartCopyPublisherApi';
import * as shares from '../../src/core/api/smartCopySharesApi';
import {
  getQelCopyDetail,
  getQelCopyMyFollowers,
  getQelCopyStore,
} from '../../src/core/api/smartCopySignalsApi';
import { memberOf, runSandbox, sandbox, signIn } from '../../src/testing/sandbox';

import { uuidOf, type SmartSignal } from './records';

import type { SmartCopying } from './index';

runSandbox('perTest');

const ALL = { page: 1, page_size: 1000 };
const fund_password = '123456';

let copying: SmartCopying;
beforeEach(async () => {
  sandbox.market.hold();
  copying = sandbox.smartCopying();
  await signIn('trader');
});

/** Whole cents, so that sums are exact. */
const cents = (amount: unknown): number => Math.round(Number(amount) * 100);
const sum = <Row>(rows: Row[], amountOf: (row: Row) => unknown): number =>
  rows.reduce((total, row) => total + cents(amountOf(row)), 0);

const walletOf = (name: string): number =>
  cents(sandbox.book.balanceOf(sandbox.book.walletOf(memberOf(name))));
const signalCalled = (name: string): SmartSignal =>
  copying.signals.find(({ profile }) => profile.name === name)!;

test.each([1, 2, 3] as const)(
  'the figures, trades and settlements of copies with status %i agree with the wallet',
  async (m_status) => {
    const { data } = await copies.getMyQelCopies({ ...ALL, m_status });
    expect(data.list!.length).toBeGreaterThan(0);
    for (const row of data.list!) {
      const one = { ...ALL, uuid: row.uuid, copy_id: row.id };
      const [{ data: trades }, { data: settled }] = await Promise.all([
        copies.getMyQelCopyTrades(one),
        copies.getMyQelCopySettlements(one),
      ]);
      expect(settled.list!.length).toBeGreaterThan(1);
      expect(cents(trades.summary?.total_earn)).toBe(cents(row.total_profit));
      expect(
        sum(
          trades.list,
          ({ profit, swaps = 0, commission = 0 }) =>
            Number(profit) + Number(swaps) + Number(commission),
        ),
      ).toBe(cents(row.total_profit));
      expect(sum(settled.list!, ({ performace_fee }) => performace_fee)).toBe(
        cents(row.total_performace_fee),
      );

      const held = cents(row.total_investment) + cents(row.total_earned_fee);
      // What is on its way back is still the copy's.
      expect(cents(row.balance)).toBe(m_status === 3 ? 0 : held);
      const back = sandbox.book
        .movements()
        .filter(({ kind, from }) => kind === 'copy' && from.account?.loginid === row.id);
      expect(back.map(({ state, to }) => [state, cents(to.amount)])).toEqual(
        { 1: [], 2: [['waiting', held]], 3: [['done', held]] }[m_status],
      );
    }
  },
);

test('what followers pay is what publishers, sharers and inviters get', async () => {
  const fees = sandbox.book
    .movements()
    .filter(({ kind, from }) => kind === 'copyFee' && from.account?.kind === 'copy');
  for (const { from, to } of fees) {
    expect(cents(to.amount)).toBe(cents(from.amount) / (from.currency === 'USC' ? 100 : 1));
  }
  const wallet = sandbox.book.walletOf(memberOf('trader'));
  const earned = sum(
    fees.filter(({ to }) => to.account === wallet),
    ({ to }) => to.amount,
  );

  const { data: own } = await publisher.getPublishedQelSignals({ ...ALL, status: 999 });
  const { data: shared } = await shares.getSharedQelCopies(ALL);
  const inDollars = ({ currency_symbol }: shares.ShareInviteRecord, amount: unknown) =>
    Number(amount) / (currency_symbol === 'USC' ? 100 : 1);
  const published = sum(own.list, (signal) => signal.total_performace_fee);
  expect(published).toBe(cents(own.summary?.total_performace_fee));
  expect(published).toBeGreaterThan(0);
  expect(
    published +
      sum(shared.list!, (row) => inDollars(row, row.share_amount)) +
      sum(shared.list!, (row) => inDollars(row, row.invite_amount)),
  ).toBe(earned);

  const live = own.list.find(({ signal_audit_status }) => signal_audit_status === 1)!;
  const { data: settled } = await publisher.getQelSettlements({
    ...ALL,
    uuid: live.uuid,
    m_status: '',
  });
  expect(sum(settled.list, (row) => row.performace_fee)).toBe(published);
  const { data: followers } = await getQelCopyMyFollowers({
    ...ALL,
    uuid: live.uuid,
    m_status: '',
  });
  expect(sum(followers.list, (row) => row.total_performace_fee)).toBe(published);
});

test.each([
  { name: 'Fjord', amount: 500, more: 250.5, dollars: 750.5 },
  { name: 'Small Change', amount: 50_000, more: 25_050, dollars: 750.5 },
])('a copy of $name takes its money from the wallet, and brings it back', async (one) => {
  const { book, market } = sandbox;
  const signal = signalCalled(one.name);
  const uuid = uuidOf(signal);
  const before = walletOf('trader');
  const start = { amount: one.amount, uuid, fund_password, invite_code: '' };

  const { minimum_deposit } = signal.terms;
  await expect(copies.startQelCopy({ ...start, fund_password: '000000' })).rejects.toMatchObject({
    code: 10219,
  });
  for (const amount of [minimum_deposit - 1, one.amount * 100]) {
    await expect(copies.startQelCopy({ ...start, amount })).rejects.toMatchObject({ code: 422 });
  }
  await copies.startQelCopy(start);
  await expect(copies.startQelCopy(start)).rejects.toMatchObject({ code: 422 });
  const { data } = await copies.getMyQelCopies({ ...ALL, m_status: 1 });
  const { id: copy_id } = data.list![0]!;
  await copies.addQelCopyMoney({ amount: one.more, copy_id, fund_password });
  expect(walletOf('trader')).toBe(before - cents(one.dollars));
  const { data: main } = await getMainAccount();
  expect(cents(main?.main_account?.total?.toString().replace(/[$,]/g, ''))).toBe(
    walletOf('trader'),
  );

  // It does what the signal does, in proportion.
  const held = async () => (await copies.getQelCopyTradeGroupNew({ ...ALL, uuid })).data.list;
  const positions = market.positionsOf(signal.account).length;
  expect(positions).toBeGreaterThan(0);
  expect(await held()).toHaveLength(positions);
  const ticket = market.openPosition(signal.account, { symbol: 'AUDUSD', cmd: 0, lots: 1 });
  const expected = Number(
    (book.balanceOf(copying.copies.at(-1)!.account) / book.balanceOf(signal.account)).toFixed(2),
  );
  expect((await held())[0]).toMatchObject({ symbol: 'AUDUSD', volume: expected });
  market.setPrice('AUDUSD', market.price('AUDUSD').bid + 0.01);
  market.closePosition(signal.account, ticket);
  const { data: trades } = await copies.getMyQelCopyTrades({ ...ALL, uuid, copy_id });
  expect(Number(trades.summary?.total_earn)).toBeGreaterThan(0);

  const { data: stopped } = await copies.stopQelCopy({ uuid, fund_password });
  const status = async () => (await copies.getMyQelCopyStatus({ uuid })).data.m_status;
  expect(await status()).toBe(2);
  expect(await held()).toEqual([]);
  expect(walletOf('trader')).toBe(before - cents(one.dollars));
  const owned = async () => cents((await getMyWalletEquityReport()).data?.total_amount);
  const onItsWay = await owned();
  market.decide(book.cases.at(-1)!.id, 'done');
  expect(await owned()).toBe(onItsWay);
  expect(await status()).toBe(3);
  expect(walletOf('trader')).toBe(before - cents(one.dollars) + cents(stopped.return_amount));
  const { data: report } = await getMyWalletEquityReport();
  expect(cents(report?.total_amount)).toBe(walletOf('trader') + cents(report?.total_equity_usd));
});

test('a clerk sees signals and their changes before anybody else, and an end ends the copies too', async () => {
  const { market, book } = sandbox;
  const { data: pictures } = await getSignalPictures();
  const profile = {
    name: 'Evening Tea',
    description: 'Two trades a day',
    profile_photo: pictures.list[3]!.url,
    is_overt: 1,
    check_content_result: 1,
    share1_value: 0,
    share2_value: 0,
    commission_value: [],
  } as const;
  const { data: account } = await publisher.publishQelSignal({
    ...profile,
    mt_server_id: 101,
    account_type: 'STD',
    max_leverage: 500,
    currency_symbol: 'USC',
    minimum_deposit: 1000,
    performace_fee: 20,
    share1_value: 10,
  });
  const newest = async () =>
    (await publisher.getPublishedQelSignals({ ...ALL, status: 999 })).data.list[0]!;
  const decide = (verdict: 'done' | 'refused', reason?: string) =>
    market.decide(book.cases.at(-1)!.id, verdict, reason);

  const { uuid, id } = await newest();
  expect(await newest()).toMatchObject({
    signal_audit_status: 2,
    real_loginid: account.loginid,
    currency_symbol: 'USC',
  });
  decide('refused', 'Too short');
  expect(await newest()).toMatchObject({ signal_audit_status: 3, reject_content: 'Too short' });
  await publisher.editQelSignal({ ...profile, uuid, description: 'Two trades, with stops' });
  decide('done');
  await publisher.editQelSignal({ ...profile, uuid, name: 'Late Tea' });
  expect(await newest()).toMatchObject({
    signal_audit_status: 1,
    strategy_name: 'Evening Tea',
    share1_value: 10,
    information_audit: { audit_status: 1, submit_scenario: 2 },
  });
  await expect(cancelPammSignal({ signal_id: id! })).rejects.toMatchObject({ code: 422 });
  await cancelSignalEdit({ signal_id: id!, signal_type: 6 });
  expect((await newest()).information_audit).toBeUndefined();

  // Nobody finds it before it has traded for a while.
  const { data: square } = await getQelCopyStore({ ...ALL, sort: '' });
  expect(square.list.map((one) => one.uuid)).not.toContain(uuid);
  expect((await getQelCopyDetail({ uuid })).data).toMatchObject({ pamm_name: 'Evening Tea' });

  const own = signalCalled('Morning Coffee');
  await expect(publisher.archiveQelSignal({ uuid: uuidOf(own) })).rejects.toMatchObject({
    code: 422,
  });
  for (const { TICKET } of market.positionsOf(own.account)) {
    market.closePosition(own.account, TICKET);
  }
  await publisher.archiveQelSignal({ uuid: uuidOf(own) });
  expect(copying.copiesOf(own).filter(({ closedAt }) => !closedAt)).toEqual([]);
});

test('an export has to keep to its limits', async () => {
  const filter = { type: 3, m_status: 1 } as const;
  const { data } = await shares.getSharedQelCopies({ ...ALL, ...filter });
  await expect(shares.exportMyShareAndInviteSum(filter)).rejects.toMatchObject({
    code: 500,
    data: { total: data.total, max_total: 8 },
  });
  const now = Math.floor(Date.now() / 1000);
  const since = (days: number) => ({ ...filter, copy_created_start: now - days * 86_400 });
  await expect(shares.exportMyShareAndInviteSum(since(200))).rejects.toMatchObject({
    code: 500,
    data: { max_export_days: 90 },
  });
  const { data: task } = await shares.exportMyShareAndInviteSum(since(40));
  expect(task.module_name).toBe('share_invite');
});
