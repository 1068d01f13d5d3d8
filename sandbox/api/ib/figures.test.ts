import axios from 'axios';
import { Decimal } from 'decimal.js';

import type { IndexData } from '../../../src/core/api/agentDashboardApi';
import type { FundsReport, WalletReport } from '../../../src/core/api/assetsApi';
import type {
  CommissionLogPage,
  CommissionReportRow,
  ProxyReportRow,
} from '../../../src/core/api/ibReportsApi';
import type { Page } from '../../../src/core/api/shapes';
import type { MoneyChangePage } from '../../../src/core/api/tradeApi';
import type { Member } from '../../broker';
import { DAY, serverTime, startOfServerDay } from '../../market/clock';
import { startSandbox, type Sandbox } from '../../server';

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startSandbox();
  sandbox.market.hold();
});
afterAll(() => sandbox.close());

const memberWith = (id: number) => sandbox.broker.members.find((one) => one.id === id) as Member;

async function ask<Data>(path: string, body: object, member = memberWith(1002)): Promise<Data> {
  const { access_token } = sandbox.broker.signIn(member);
  const headers = { Authorization: `Bearer ${access_token}` };
  const reply = await axios.post(sandbox.url + path, body, { headers });
  expect(reply.data).toMatchObject({ code: 200 });
  return reply.data.data;
}

test('members and their broker read the same sums, which no look at copies changes', async () => {
  const { market, book } = sandbox;
  const [trader, partner] = [memberWith(1001), memberWith(1002)];
  const worth = async () =>
    (await ask<WalletReport>('/api/report/my_wallet_report', {}, trader)).total_amount;
  const first = await worth();
  sandbox.copying('follow2');
  sandbox.smartCopying();
  sandbox.pamm();
  expect(await worth()).toBe(first);
  // Brokers would take it for what their customers have just done.
  expect(book.deals().filter(({ closedAt }) => closedAt >= market.start)).toEqual([]);

  const everybody = { page: 1, page_size: 100 };
  const { list } = await ask<Page<ProxyReportRow>>('/api/agent/ib_report', everybody);
  const { deposit_amount } = list.find((row) => row.member_id === trader.id)!;
  const { depoist } = await ask<FundsReport>('/api/report/my_funds_report', {}, trader);
  expect(depoist).toBe(deposit_amount);

  const earned = async () => {
    const report = await ask<Page<CommissionReportRow>>('/api/agent/commission_ib_list', everybody);
    const own = report.list.find(({ realname }) => realname === partner.realname);
    return Number(own?.commission_amount.commission_all);
  };
  const wallet = book.walletOf(partner);
  const [before, balance] = [await earned(), book.balanceOf(wallet)];
  const [account] = book.accountsOf(trader);
  const ticket = market.openPosition(account!, { symbol: 'EURUSD', cmd: 0, lots: 0.1 });
  market.closePosition(account!, ticket);
  expect(await earned()).toBeGreaterThan(before);
  const rebates = book.movements(wallet).filter(({ kind }) => kind === 'rebate');
  expect(Decimal.sum(...rebates.map(({ to }) => to.amount)).toNumber()).toBe(await earned());
  expect(book.balanceOf(wallet)).toBeGreaterThan(balance);

  const records = { search_member: partner.id, page_size: 200, from: 2 };
  const { data } = await ask<MoneyChangePage>(
    '/api/v2/pay/money_change_detail_search_signal',
    records,
  );
  expect(data.slice(0, -1).map((row) => row.to_amount_old)).toEqual(
    data.slice(1).map((row) => row.to_amount_new),
  );
});

test('members add up to the dashboard, and their lists to the members, on the days of the servers', async () => {
  const HOUR = DAY / 24;
  const start = startOfServerDay(Date.now() - 20 * DAY);
  const end = start + 12 * DAY;
  // Withdrawals take some hours: the first is approved in the period, the last after it.
  const idle = memberWith(1105);
  const wallet = sandbox.book.walletOf(idle);
  sandbox.market.past.pay('withdrawal', start - HOUR, 70, wallet);
  sandbox.market.past.pay('withdrawal', end - HOUR, 30, wallet);

  const days = {
    start_date: serverTime(start).slice(0, 10),
    end_date: serverTime(end - 1).slice(0, 10),
  };
  const pages = await Promise.all(
    [1, 2].map((page) =>
      ask<Page<ProxyReportRow>>('/api/agent/ib_report', {
        ...days,
        page,
        page_size: 30,
        search_between: 3,
      }),
    ),
  );
  const rows = pages.flatMap(({ list }) => list);
  expect(rows).toHaveLength(pages[0]!.total);
  expect(rows.find((row) => row.member_id === idle.id)).toMatchObject({ withdraw_amount: '70.00' });

  const sumOf = (name: keyof ProxyReportRow): number =>
    Decimal.sum(...rows.map((row) => row[name] ?? 0)).toNumber();
  const bounds = { start_time: start / 1000, end_time: end / 1000 - 1 };
  const card = <Type extends keyof IndexData>(type: Type) =>
    ask<IndexData[Type]>('/api/agent/index_data', {
      type,
      data_level: 1,
      today_start_time: startOfServerDay(Date.now()) / 1000,
      ...bounds,
    });
  const [fund, trade, commission] = await Promise.all([
    card('fund'),
    card('trade'),
    card('commission'),
  ]);
  const figures = [
    [fund.total_deposit, sumOf('deposit_amount')],
    [fund.total_withdraw, sumOf('withdraw_amount')],
    [trade.total_trade_volume, sumOf('all_volume')],
    [trade.mt_trade_volume, sumOf('total_volume_nums')],
    [trade.follow_trade_volume, sumOf('qel_volume')],
    [trade.pamm_trade_volume, sumOf('pamm_volume')],
    [trade.total_trade_amount, sumOf('all_usd_amount')],
    [commission.total_sale_commission, sumOf('trade_commission_amount')],
    [commission.total_follow_commission, sumOf('follow_commission_amount')],
    [commission.total_pamm_commission, sumOf('pamm_commission_amount')],
  ];
  expect(figures.map(([total]) => Number(total))).toEqual(figures.map(([, sum]) => sum));

  const trader = rows.find((row) => row.member_id === 1001)!;
  const rebatesFrom = (member_id?: ProxyReportRow['member_id']) =>
    ask<CommissionLogPage>('/api/v2/agent/commission_ib_log', {
      page: 1,
      page_size: 10,
      comm_from: 0,
      member_id,
      close_start: bounds.start_time,
      close_end: bounds.end_time,
    });
  const [rebates, all] = await Promise.all([rebatesFrom(trader.member_id), rebatesFrom()]);
  expect(rebates.amount).toBe(trader.trade_commission_amount);
  expect(rebates.amount).toBeGreaterThan(0);
  expect(all.amount).toBe(sumOf('trade_commission_amount'));
  // Some of these trades have earned for several people.
  expect(all.volume).toBe(sumOf('total_volume_nums'));
  const paid = await ask<{ total_amount: string }>('/api/agent/withdraw_log', {
    page: 1,
    page_size: 10,
    keyword: '1001',
    search_between: 0,
    status: '9',
    visit_start_date: days.start_date,
    visit_end_date: days.end_date,
  });
  expect(paid.total_amount).toBe(trader.withdraw_amount);
});
