import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';

import { getStopOrderList, type IbTradeRecord } from '@/core/api/ibReportsApi';
import { runSandbox, sandbox, signIn } from '@/testing/sandbox';
import { TestRoot } from '@/testing/TestRoot';

import { TradeOrderSheet } from './TradeOrderSheet';

runSandbox('perFile');
beforeAll(() => signIn('partner'));

const TRADES = '/api/agent/trade_list';

const trade: IbTradeRecord = {
  ticket: 501,
  loginid: 70,
  member_id: 1101,
  nickname: 'Nia',
  email: 'ni****@demo.example',
  symbol: 'EURUSD',
  cmd: 1,
  entry: 1,
  volume: 0.5,
  profit_amount: '1234.50',
  commission_amount: 0,
  currency: 'USC',
  price_tp: 0,
  price_sl: '0.00',
  close_time: 1_700_000_000,
};

type Shown =
  ComponentProps<typeof TradeOrderSheet> extends infer Props
    ? Props extends unknown
      ? Omit<Props, 'isOpen' | 'onClose'>
      : never
    : never;

const open = (shown: Shown) =>
  render(<TradeOrderSheet isOpen onClose={() => {}} {...shown} />, { wrapper: TestRoot });

test('shows an order as its sort has it', () => {
  open({ orderType: 'stopOrder', trade, summary: { ver: '5' } });
  for (const text of ['Sell', 'out', '+1234.50', '0 USC', '0.00', '2023-11-14 22:13:20']) {
    screen.getByText(text);
  }

  screen.unmount();
  open({ orderType: 'pend', trade: { ...trade, cmd: 4, order_price: 1.2 }, summary: { ver: 5 } });
  screen.getByText('Buy Stop');
  screen.getByText('1.2');
  expect(screen.queryByText('Trend')).toBeNull();
});

describe('by its number', () => {
  test('a trade is looked up, also behind those of an account with the same number', async () => {
    const { data } = await getStopOrderList({ server: '101', page: 1, page_size: 1 });
    const { ticket, nickname } = data.list[0]!;
    open({ ticket, server: 101 });
    await screen.findByText(nickname);
    screen.unmount();

    const others = Array.from({ length: 100 }, (_, index) => ({ ...trade, ticket: index + 1 }));
    sandbox.faults.set(TRADES, {
      reply: { code: 200, data: { list: others } },
      times: 1,
      async before() {
        sandbox.faults.set(TRADES, { reply: { code: 200, data: { list: [trade] } } });
      },
    });
    open({ ticket: '501', server: 101 });
    await screen.findByText('Nia');
  });

  test("none is shown in place of one that is missing, and a failure isn't taken for that", async () => {
    sandbox.faults.set(TRADES, { drop: true });
    open({ ticket: 70, server: 101 });
    await screen.findByText('Retry');
    expect(screen.queryByText('No Data')).toBeNull();

    sandbox.faults.set(TRADES, { reply: { code: 200, data: { list: [trade] } } });
    fireEvent.press(screen.getByText('Retry'));
    await screen.findByText('No Data');
    expect(screen.queryByText('Nia')).toBeNull();
  });
});
