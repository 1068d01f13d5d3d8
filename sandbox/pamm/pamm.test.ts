import { getMyWalletReport } from '../../src/core/api/assetsApi';
import * as holdingsApi from '../../src/core/api/pammHoldingsApi';
import * as managerApi from '../../src/core/api/pammManagerApi';
import { getPammDetail, getPammMarket } from '../../src/core/api/pammProductsApi';
import * as publishApi from '../../src/core/api/pammPublishApi';
import * as sharesApi from '../../src/core/api/pammSharesApi';
import { memberOf, runSandbox, sandbox, signIn } from '../../src/testing/sandbox';
import type { Member } from '../broker';
import { netOf } from '../copying/figures';

import type { Product } from './records';

import type { Pamm } from './index';

runSandbox('perTest');

const ALL = { page: 1, page_size: 1000 };
const FUND_PASSWORD = { fund_password: '123456' };

let pamm: Pamm;
beforeEach(async () => {
  sandbox.market.hold();
  pamm = sandbox.pamm();
  await signIn('trader');
});

/** Whole cents, so that sums are exact. */
const cents = (amount: unknown): number => Math.round(Number(amount) * 100);
const sum = <Row>(rows: readonly Row[], amountOf: (row: Row) => unknown): number =>
  rows.reduce((total, row) => total + cents(amountOf(row)), 0);

const productNamed = (name: string): Product =>
  pamm.products.find(({ profile }) => profile.name === name)!;
const inWallet = (member: Member): number =>
  cents(sandbox.book.balanceOf(sandbox.book.walletOf(member)));

const fromWallet = (member: Member, { uuid }: Product, amount: number) => ({
  ...FUND_PASSWORD,
  wallet_type: 'wallet' as const,
  wallet_currency: 'USD',
  wallet_id: member.id,
  server_id: 0,
  pamm_uuid: uuid,
  amount,
  invite_code: '',
});
const toWallet = (member: Member, copy_id: number) => ({
  ...FUND_PASSWORD,
  wallet_type: 'wallet' as const,
  wallet_id: member.id,
  copy_id,
});

/** Lets a member ask for something. */
async function as<Reply>(member: Member, request: () => Promise<Reply>): Promise<Reply> {
  await signIn(member);
  return request();
}
const newestApplication = async () => (await holdingsApi.getMyPammRecord(ALL)).data.list[0]!;

/** Lets a clerk decide the newest case. */
const decide = (verdict: 'done' | 'refused', reason?: string) =>
  sandbox.market.decide(sandbox.book.cases.at(-1)!.id, verdict, reason);

test('on its way through a product no money is made or lost', async () => {
  const { book, market } = sandbox;
  const metals = productNamed('Metals and Majors');
  const trader = memberOf('trader');
  const investor = memberOf('henrik');
  const holding = pamm.holdingsOf(investor).find(({ product }) => product === metals)!;
  book.deposit(book.walletOf(investor), 3000);
  const had = inWallet(investor);

  /** All that members have, or have sent on its way, but for what trades have brought. */
  const untraded = () => {
    const inDollars = ({ currency }: { currency: string }) => currency === 'USD';
    const waiting = book
      .movements()
      .filter(({ state, from }) => state === 'waiting' && from.account);
    const rebates = book.movements().filter(({ kind }) => kind === 'rebate');
    return (
      sum(book.accounts.filter(inDollars), (account) => book.balanceOf(account)) +
      sum(waiting, ({ from }) => from.amount) -
      sum(rebates, ({ to }) => to.amount) -
      sum(
        book.deals().filter(({ account }) => inDollars(account)),
        netOf,
      )
    );
  };
  const start = untraded();
  const check = () => {
    expect(untraded()).toBe(start);
    const held = pamm.holdings.filter(({ product }) => product === metals);
    const { EQUITY } = market.figuresOf(metals.account);
    expect(sum(held, (one) => pamm.valueOf(one))).toBeLessThanOrEqual(cents(EQUITY));
  };
  const review = async (check_status: 10 | 20) => {
    const { apply_id } = await as(investor, newestApplication);
    await as(trader, () => managerApi.checkApplyPamm({ apply_id, check_status }));
    check();
  };
  const trade = (lots: number, price: number) => {
    market.setPrice('EURUSD', 1.1);
    const ticket = market.openPosition(metals.account, { symbol: 'EURUSD', cmd: 0, lots });
    market.setPrice('EURUSD', price);
    market.closePosition(metals.account, ticket);
    check();
  };

  const order = fromWallet(investor, metals, 1000.01);
  await as(investor, () => holdingsApi.signPamm(order));
  expect(inWallet(investor)).toBe(had - 100_001);
  check();
  await review(20);
  expect(inWallet(investor)).toBe(had);

  const value = cents(pamm.valueOf(holding));
  await as(investor, () => holdingsApi.signPamm(order));
  await review(10);
  expect(cents(pamm.valueOf(holding))).toBe(value + 100_001);
  trade(2, 1.11);
  expect(cents(pamm.valueOf(holding))).toBeGreaterThan(value + 100_001);
  pamm.settle(holding);
  check();
  trade(1, 1.093);

  const part = { ...toWallet(investor, holding.id), is_all: 0, amount: 333.33 } as const;
  await as(investor, () => holdingsApi.redeemPamm(part));
  expect(inWallet(investor)).toBe(had - 100_001);
  await review(10);
  expect(inWallet(investor)).toBe(had - 100_001 + 33_333);

  await as(trader, () => managerApi.getPammClose({ uuid: metals.uuid }));
  check();
  expect(book.balanceOf(metals.account)).toBe(0);
  expect(inWallet(investor)).toBe(had - 100_001 + cents(holding.withdrawn));
  expect(await as(investor, newestApplication)).toMatchObject({ apply_type: 20, check_status: 10 });
});

test('all lists tell the same of holdings, fees and earnings', async () => {
  const { book } = sandbox;
  const trader = memberOf('trader');
  const lists = await Promise.all(
    ([1, 2, 3] as const).map((m_status) => holdingsApi.getPammRecord({ ...ALL, m_status })),
  );
  const holdings = lists.flatMap(({ data }) => data.list);
  expect(lists.map(({ data }) => data.list.length)).toEqual([1, 1, 1]);
  const { data: settled } = await holdingsApi.getPammProfitSharing(ALL);
  for (const holding of holdings) {
    const own = settled.list.filter(({ strategy_uuid }) => strategy_uuid === holding.uuid);
    expect(cents(holding.balance)).toBe(
      cents(holding.total_investment) -
        cents(holding.total_withdrawal) +
        cents(holding.total_earned_fee),
    );
    expect(cents(holding.total_profit)).toBe(
      cents(holding.total_earned_fee) +
        sum(own, (row) => row.management_fee) +
        sum(own, (row) => row.performace_fee),
    );
  }

  const { data: money } = await getMyWalletReport();
  const owned = pamm.productsOf(trader).map(({ account }) => sandbox.market.figuresOf(account));
  const ofOthers = pamm.holdings.filter(({ product }) => product.publisher === trader);
  const { data: own } = await holdingsApi.getMySubSum();
  const { data: applications } = await holdingsApi.getMyPammRecord(ALL);
  const waiting = applications.list.filter(
    ({ check_status, apply_type }) => check_status === 1 && apply_type === 1,
  );
  expect(waiting).toHaveLength(1);
  expect(cents(money!.pamm_amount)).toBe(
    cents(own!.balance) +
      sum(waiting, ({ from_money }) => from_money) +
      sum(owned, ({ EQUITY }) => EQUITY) -
      sum(ofOthers, (holding) => pamm.valueOf(holding)),
  );

  const [{ data: published }, { data: traded }, { data: fees }, { data: shared }] =
    await Promise.all([
      managerApi.getMyPubList(ALL),
      managerApi.getMyPubTradeSum(),
      managerApi.getPammProfitSharingRecord(ALL),
      sharesApi.getPammSharedInvestments(ALL),
    ]);
  const summary = published.summary!;
  expect(sum(published.list, (row) => row.total_profit)).toBe(cents(traded!.total_PL));
  expect(sum(fees.list, (row) => row.performace_fee)).toBe(cents(summary.total_performace_fee));
  expect(sum(fees.list, (row) => row.management_fee)).toBe(cents(summary.total_management_fee));
  expect(cents(summary.total_share_fee)).toBeGreaterThan(0);
  const [metals] = published.list.filter((row) => row.strategy_name === 'Metals and Majors');
  const { data: investors } = await managerApi.getPammSubList({ ...ALL, uuid: metals!.uuid });
  expect(sum(investors.list, (row) => row.total_performace_fee)).toBe(
    cents(metals!.total_performace_fee),
  );

  // The wallet has got what the manager keeps, and what the investments of others bring.
  const wallet = book.walletOf(trader);
  const earned = book
    .movements()
    .filter(({ kind, to }) => kind === 'pammFee' && to.account === wallet);
  expect(sum(earned, ({ from }) => from.amount)).toBe(
    cents(summary.total_performace_fee) +
      cents(summary.total_management_fee) -
      cents(summary.total_share_fee) -
      cents(summary.total_invite_fee) +
      sum(shared.list!, (row) => row.share_amount) +
      sum(shared.list!, (row) => row.invite_amount),
  );
});

test('investors sign, invest and redeem, and hear from a clerk', async () => {
  const trader = memberOf('trader');
  const product = productNamed('Two Oceans');
  const { uuid } = product;
  sandbox.book.deposit(sandbox.book.walletOf(trader), 1000);
  const order = fromWallet(trader, product, 500);

  expect((await holdingsApi.getMyPammLopa({ uuid })).data).toEqual({});
  await expect(holdingsApi.signPamm(order)).rejects.toMatchObject({ code: 422 });
  await holdingsApi.signLpoa({ uuid });
  expect((await holdingsApi.getMyPammLopa({ uuid })).data).toHaveProperty('lpoa_url');
  for (const wrong of [{ amount: 99 }, { amount: 99_999 }, { fund_password: '000000' }]) {
    await expect(holdingsApi.signPamm({ ...order, ...wrong })).rejects.toBeDefined();
  }

  const had = inWallet(trader);
  await holdingsApi.signPamm(order);
  const { apply_id } = await newestApplication();
  await holdingsApi.cancelApplyPamm({ apply_id });
  expect(inWallet(trader)).toBe(had);
  decide('done');
  expect(await newestApplication()).toMatchObject({ apply_id, check_status: 20 });

  await holdingsApi.signPamm(order);
  decide('done');
  const held = async (m_status: 1 | 2 | 3) =>
    (await holdingsApi.getPammRecord({ ...ALL, m_status })).data.list.find(
      (row) => row.uuid === uuid,
    );
  const holding = (await held(1))!;
  expect(holding).toMatchObject({ total_investment: '500.00', balance: '500.00' });

  const back = toWallet(trader, holding.id);
  await holdingsApi.redeemPamm({ ...back, is_all: 0, amount: 100 });
  expect(await held(2)).toMatchObject({ balance: '500.00' });
  await expect(holdingsApi.redeemPamm({ ...back, is_all: 0, amount: 100 })).rejects.toMatchObject({
    code: 422,
  });
  await holdingsApi.redeemPamm({ ...back, is_all: 1, amount: 500 });
  decide('done');
  expect(await held(3)).toMatchObject({ total_withdrawal: '500.00', balance: '0.00' });
  expect(inWallet(trader)).toBe(had);
});

test('a new product is seen by a clerk before investors see it', async () => {
  const [picture] = (await publishApi.getPammPictures()).data.list;
  const servers = Object.values((await publishApi.getPammServerList()).data ?? {});
  const { data: choices } = await publishApi.getPammServerParams({
    server_id: Number(servers[0]!.id),
  });
  const profile = {
    name: 'Evening Star',
    description: 'Trades after work',
    profile_photo: picture!.url,
    check_content_result: 1,
  } as const;
  await publishApi.publishPamm({
    ...profile,
    mt_server_id: Number(servers[0]!.id),
    account_type: choices!.account_type_list![0]!,
    max_leverage: Number(choices!.leverage_list![0]),
    currency_symbol: 'EUR',
    is_overt: 1,
    performace_fee: 20,
    management_fee: 1,
    share1_value: 10,
    share2_value: 5,
    commission_value: [{ level: '3', value: 4 }],
    minimum_deposit: 0,
    settle_interval_type: 'months',
    trade_visible_status: 1,
  });
  const newest = async () => (await managerApi.getMyPubList(ALL)).data.list[0]!;
  const isListed = async () => {
    const now = Math.floor(Date.now() / 1000);
    const search = {
      ...ALL,
      start_time: now,
      end_time: now,
      sort: '',
      keyword: 'evening',
    } as const;
    return (await getPammMarket(search)).data.list.length > 0;
  };
  const { uuid } = await newest();

  expect(await newest()).toMatchObject({
    signal_search_status: 100,
    currency_symbol: 'EUR',
    invite_config: [{ value: 0 }, { value: 0 }, { level: 3, value: 4 }],
  });
  decide('refused', 'Too short');
  expect(await newest()).toMatchObject({ signal_search_status: -2, reject_content: 'Too short' });
  await publishApi.editPamm({ ...profile, uuid, description: 'Trades after work, with stops' });
  expect(await isListed()).toBe(false);
  decide('done');
  expect(await isListed()).toBe(true);
  const { data: detail } = await getPammDetail({ uuid });
  expect(Number(detail?.available_amount)).toBeGreaterThan(0);

  await publishApi.editPamm({ ...profile, uuid, name: 'Morning Star' });
  const information_audit = { audit_status: 1, submit_scenario: 2 };
  expect(await newest()).toMatchObject({ strategy_name: 'Evening Star', information_audit });
  decide('done');
  expect(await newest()).toMatchObject({ strategy_name: 'Morning Star' });
});
