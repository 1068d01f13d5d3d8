import { crossFollowApi, standardFollowApi as api } from '../../src/core/api/followApi';
import { cancelFollowSignal, editFollowSignal } from '../../src/core/api/followPublisherApi';
import type { CopySettings } from '../../src/core/api/followSetupApi';
import { cancelSignalEdit, getSignalPictures } from '../../src/core/api/signalProfileApi';
import { timestampToFullDateTime } from '../../src/core/format/date';
import { memberOf, runSandbox, sandbox, signIn } from '../../src/testing/sandbox';
import type { Account } from '../book/records';

import type { Copying } from './index';

runSandbox('perTest');

const ALL = { page: 1, page_size: 1000 };
const PUBLISHED = { ...ALL, fee_type: 1, keyword: '' } as const;

let copying: Copying;
beforeEach(async () => {
  sandbox.market.hold();
  copying = sandbox.copying();
  await signIn('trader');
});

const accountOf = (name: string): Account =>
  sandbox.book
    .accountsOf(memberOf('trader'))
    .find(({ account_name }) => account_name === name) as Account;

/** Whole cents, so that sums are exact. */
const cents = (amount: unknown): number => Math.round(Number(amount) * 100);
const sum = <Row>(rows: Row[], amountOf: (row: Row) => unknown): number =>
  rows.reduce((total, row) => total + cents(amountOf(row)), 0);

test('what copies earn and cost agrees in all lists, and with the book', async () => {
  const { book } = sandbox;
  const [{ data: totals }, { data: copies }, { data: closed }, { data: paid }] = await Promise.all([
    api.getCopyTotals(),
    api.getCopies(ALL),
    api.getCloseLog(ALL),
    api.getCopyCommissions(ALL),
  ]);
  expect(closed.list.length).toBeGreaterThan(20);
  expect(closed).toMatchObject(totals!);
  expect(sum(copies.list, ({ profit }) => profit)).toBe(cents(totals?.proft_really_sub_fee));

  // An account that only copies has what was paid in, what its copies have earned, and no fees.
  const account = accountOf('Copies');
  const onAccount = copies.list.filter(({ Server }) => Server === account.server_name);
  const fromAccount = paid.list.filter(({ copy_server_ver }) => copy_server_ver === 4);
  expect(cents(book.balanceOf(account))).toBe(
    1_000_000 +
      sum(onAccount, ({ profit }) => profit) -
      sum(fromAccount, (fee) => fee.get_subscribe_fee ?? 0) +
      sum(fromAccount, (fee) => fee.return_subscribe_fee ?? 0),
  );

  // All that followers have paid was handed on, given back, or is kept by the broker.
  const fees = book.movements().filter(({ kind }) => kind === 'copyFee');
  const inDollars = (amount: number, currency: string) =>
    currency === 'USC' ? amount / 100 : amount;
  const taken = sum(fees, ({ from }) => (from.account ? inDollars(from.amount, from.currency) : 0));
  const given = sum(fees, ({ to }) => (to.account ? inDollars(to.amount, to.currency) : 0));
  const kept = copying.fees.filter(({ settledAt, refundedAt }) => !settledAt && !refundedAt);
  expect(taken - given).toBe(sum(kept, ({ amount }) => amount));
  expect(sum(paid.list, (row) => row.get_subscribe_fee ?? 0)).toBe(
    cents(paid.summary?.get_sub_fee),
  );
  expect(sum(paid.list, (row) => row.performace_fee ?? 0)).toBeGreaterThan(0);
  expect(cents(closed.subfee)).toBe(cents(paid.summary?.sub_fee));
  expect(cents(closed.proft_really)).toBe(
    cents(closed.proft_really_sub_fee) - cents(closed.subfee),
  );

  const [{ data: followers }, { data: earnings }, { data: own }, { data: shared }] =
    await Promise.all([
      api.getFollowers(PUBLISHED),
      api.getPublisherEarnings(PUBLISHED),
      api.getPublisherTotals(),
      api.getSharedCopies(ALL),
    ]);
  const published = own![1]!;
  expect(sum(followers.list, (row) => row.real_get_fee)).toBe(cents(published.get_sub_fee));
  expect(sum(earnings.list, (row) => row.real_get_fee)).toBe(cents(published.get_sub_fee));
  expect(sum(shared.list, (row) => row.share_amount)).toBeGreaterThan(0);
  const wallet = book.walletOf(memberOf('trader'));
  const intoWallet = fees.filter(({ to }) => to.account === wallet);
  expect(sum(intoWallet, ({ to }) => to.amount)).toBe(
    cents(published.get_sub_fee) +
      sum(shared.list, (row) => row.share_amount) +
      sum(shared.list, (row) => row.invite_amount),
  );
});

test('copies do what their signal does, by their own names and sizes', async () => {
  const { market } = sandbox;
  const [quiet] = copying.signals;
  const copies = accountOf('Copies');
  const held = async (symbol: string) =>
    (await api.getCopiedPositions({ ...ALL, signal_id: quiet!.id })).data.list.filter(
      (position) => position.symbol === symbol,
    );

  const before = (await held('EURUSD.m')).length;
  const ticket = market.openPosition(quiet!.account, { symbol: 'EURUSD', cmd: 0, lots: 0.4 });
  const [newest, ...others] = await held('EURUSD.m');
  expect(newest).toMatchObject({ volume: 20, signal_lots_open: 0.4, signal_position_id: ticket });
  expect(others).toHaveLength(before);
  const { data: log } = await api.getOpenLog(ALL);
  expect(log.list.find(({ open_ticket }) => open_ticket === newest!.position_id)).toMatchObject({
    open_time: timestampToFullDateTime(newest!.config_time),
    signal_open_time: timestampToFullDateTime(newest!.signal_config_time),
  });
  market.closePosition(quiet!.account, ticket, 0.3);
  expect((await held('EURUSD.m'))[0]).toMatchObject({ volume: 5 });
  market.closePosition(quiet!.account, ticket);
  expect(await held('EURUSD.m')).toHaveLength(before);
  expect((await api.getCloseLog(ALL)).data.list.slice(0, 2)).toMatchObject([
    { volume: 5, my_loginid: copies.loginid, signal_position_ticket: ticket },
    { volume: 15, my_loginid: copies.loginid, signal_position_ticket: ticket },
  ]);

  // Gold has another name on the copy account, and no rule says so.
  const gold = market.openPosition(quiet!.account, { symbol: 'XAUUSD', cmd: 0, lots: 0.1 });
  expect((await api.getFailLog(ALL)).data.list[0]).toMatchObject({
    signal_position_ticket: gold,
    memo: 'The copy account has no XAUUSD.m',
  });
  const [copy] = copying.copiesOf(memberOf('trader'));
  const missed = { copy_id: copy!.id, ticket: [gold] };
  await expect(api.replenishCopy(missed)).rejects.toMatchObject({ code: 422 });
  await api.getEditCopy({
    ...settingsFor(copies),
    copy_id: copy!.id,
    sub_month: '',
    symbol_match: { suffixs: {}, symbols: { XAUUSD: 'GOLD' }, mysuffix: '.m' },
  });
  await api.replenishCopy(missed);
  expect(await held('GOLD')).toMatchObject([{ volume: 10, signal_position_id: gold }]);
  const { data } = await api.getMissedPositions({ copy_id: copy!.id });
  expect(data.list.map((one) => one.ticket)).not.toContain(gold);
});

const settingsFor = ({ server_name, loginid, mt_type }: Account): CopySettings => ({
  server_name,
  loginid,
  mt_type,
  sub_month: 3,
  direct: 0,
  follow_type: 0,
  follow_times: 1,
  fund_password: '123456',
});

test('a subscription is paid at its start, and given back when the copy ends early', async () => {
  const { book } = sandbox;
  const main = accountOf('Main');
  const signal = copying.signals.find(({ profile }) => profile.name === 'Gold Hours')!;
  const balance = book.balanceOf(main);
  const settings = { ...settingsFor(main), signal_id: signal.id };

  await expect(api.getSubCopy({ ...settings, fund_password: '000000' })).rejects.toMatchObject({
    code: 10219,
  });
  await api.getSubCopy(settings);
  expect(book.balanceOf(main)).toBe(balance - Number(signal.terms.season_fee));
  await expect(api.getSubCopy(settings)).rejects.toMatchObject({ code: 422 });

  const { data } = await api.getCopies({ ...ALL, status: 1 });
  expect(data.list[0]).toMatchObject({ signal_id: signal.id, length_log: ['3'], copy_status: 1 });
  await api.cancelCopy({ copy_id: data.list[0]!.copy_id });
  expect(book.balanceOf(main)).toBe(balance);
  expect((await api.getCopyCommissions(ALL)).data.list[0]).toMatchObject({ fee_type: 3 });
  expect((await api.getCopies({ ...ALL, status: -1 })).data.list[0]).toMatchObject({
    signal_id: signal.id,
  });
});

test('a clerk sees signals before they are live, and their changes too', async () => {
  const { market, book } = sandbox;
  const photo = (await getSignalPictures()).data.list[3]!.url;
  const texts = {
    name: 'Morning Gold',
    desc: 'Two trades a day',
    photo,
    check_content_result: 1,
  } as const;
  const { server_name, loginid } = accountOf('Cent');
  await api.publishSignal({
    ...texts,
    server_name,
    loginid,
    is_overt: 1,
    fee_type: 1,
    fee: 10,
    season_fee: 25,
    half_year_fee: 45,
    year_fee: 80,
    invite_config: [{ level: 1, value: 5 }],
  });
  const newest = async () => (await api.getPublishedSignals(PUBLISHED)).data.list[0]!;
  const decide = (verdict: 'done' | 'refused', reason?: string) =>
    market.decide(book.cases.at(-1)!.id, verdict, reason);
  const id = (await newest()).signal_id!;

  expect(await newest()).toMatchObject({
    status: 0,
    sign_name: 'Morning Gold',
    apply_image: photo,
  });
  decide('refused', 'Too short');
  expect(await newest()).toMatchObject({ status: 2, reject_content: 'Too short' });
  await editFollowSignal({ ...texts, id, desc: 'Two trades a day, with stops' });
  expect(await newest()).toMatchObject({ status: 0 });
  decide('done');
  expect(await newest()).toMatchObject({ status: 9 });

  await editFollowSignal({ ...texts, id, name: 'Morning Glory' });
  const waiting = { audit_status: 1, submit_scenario: 2 };
  expect(await newest()).toMatchObject({ sign_name: 'Morning Gold', information_audit: waiting });
  decide('refused', 'Not a name');
  expect(await newest()).toMatchObject({
    information_audit: { audit_status: 3, refuse_reason: 'Not a name' },
  });
  await cancelSignalEdit({ signal_id: id, signal_type: 7 });
  expect((await newest()).information_audit).toBeUndefined();
  await editFollowSignal({ ...texts, id, name: 'Gold at Dawn' });
  decide('done');
  expect(await newest()).toMatchObject({ sign_name: 'Gold at Dawn', status: 9 });
  await expect(editFollowSignal({ ...texts, id })).rejects.toMatchObject({ code: 422 });

  const account = accountOf('Cent');
  const ticket = market.openPosition(account, { symbol: 'EURUSD', cmd: 0, lots: 0.1 });
  await expect(cancelFollowSignal({ signal_id: id })).rejects.toMatchObject({ code: 422 });
  market.closePosition(account, ticket);
  await cancelFollowSignal({ signal_id: id });
  expect(await newest()).toMatchObject({ status: -1 });
});

test('across brokers accounts at others copy too, and the wallet pays for them', async () => {
  const { book } = sandbox;
  const trader = memberOf('trader');
  sandbox.copying('follow2');
  const [external] = book.externalAccountsOf(trader) as [Account];
  const signal = copying.signals.find(({ profile }) => profile.name === 'Second Wind')!;
  const { data: detail } = await crossFollowApi.getQelCopyDetail({ signal_id: signal.id });
  expect(detail).toMatchObject({ is_local: 0, m_status: 1 });

  const paid = () => [book.balanceOf(external), book.balanceOf(book.walletOf(trader))];
  const [there, here] = paid() as [number, number];
  const settings = { ...settingsFor(external), sub_month: 1, signal_id: signal.id } as const;
  await expect(api.getSubCopy(settings)).rejects.toMatchObject({ code: 404 });
  await crossFollowApi.getSubCopy(settings);
  expect(paid()).toEqual([there, here - Number(signal.terms.fee)]);

  const { data: copies } = await crossFollowApi.getCopies({ ...ALL, status: 1 });
  expect(copies.list.map(({ signal_name }) => signal_name)).not.toContain('Quiet Majors');
  await crossFollowApi.cancelCopy({ copy_id: copies.list[0]!.copy_id });
  expect(paid()).toEqual([there, here]);

  const { data: followers } = await crossFollowApi.getFollowers({ ...ALL, keyword: '' });
  expect(followers.list.length).toBeGreaterThan(3);
  for (const { all_sub_fee, total_performace_fee, freeze_sub_fee } of followers.list) {
    expect(cents(all_sub_fee)).toBe(cents(total_performace_fee) + cents(freeze_sub_fee));
  }
});
