import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { FlatList } from 'react-native';

import { getPositionList, type IbTradeRecord } from '@/core/api/ibReportsApi';
import { press } from '@/testing/press';
import { runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';
import { TestRoot } from '@/testing/TestRoot';

import { TradeFilterSheet } from './TradeFilterSheet';
import { buildDefaultTradeReportFilters } from './tradeReportParams';
import { TradeReportTab } from './TradeReportTab';

runSandbox('perFile');
beforeAll(() => signIn('partner'));

const open = (keyword?: string) =>
  render(<TradeReportTab initialKeyword={keyword} />, { wrapper: TestRoot });
const turnTo = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));
const customers = () => {
  const rows = screen.UNSAFE_getAllByType(FlatList)[0]!.props.data as IbTradeRecord[];
  return new Set(rows.map(({ member_id }) => member_id));
};

test('the customer of another report stays until the broker chooses filters', async () => {
  const { data } = await getPositionList({ server: '101', page: 1, page_size: 1 });
  const { member_id } = data.list[0]!;
  open(String(member_id));
  await screen.findByRole('tab', { name: 'Position Sheet' });
  turnTo('Position Sheet');
  await waitFor(() => expect([...customers()]).toEqual([member_id]));

  await press('Filter');
  expect(screen.getByRole('searchbox')).toHaveDisplayValue(String(member_id));
  await press('Reset');
  await press('Confirm');
  await waitFor(() => expect(customers().size).toBeGreaterThan(1));
  turnTo('Limit Order');
  turnTo('Position Sheet');
  await waitFor(() => expect(customers().size).toBeGreaterThan(1));
});

test('what could not be loaded is neither 0 nor nothing, and can be asked for again', async () => {
  sandbox.faults.set('/api/agent/commission_server', { drop: true, times: 1 });
  sandbox.faults.set('/api/agent/trade_list', { drop: true, times: 1 });
  open();
  await press('Retry');
  await screen.findByText('Trading P&L (USD)');
  await press('Retry');
  expect(screen.getAllByText('--')).toHaveLength(4);

  const trade = { ticket: 7, symbol: 'EURUSD', cmd: 0, profit_amount: 1234.5, currency: 'USC' };
  sandbox.faults.set('/api/agent/trade_list', {
    reply: {
      code: 200,
      data: { list: [trade, trade], total_data: { ver: 5, profit_amount: '12.35' } },
    },
  });
  turnTo('Close Order');
  await screen.findByText('12.35');
  // Both deals of a position have its number. Their profits are in cents.
  expect(screen.getAllByText('+1,234.5 USC')).toHaveLength(2);
});

test('closed trades are looked for within one month', async () => {
  const use = jest.fn();
  const days = { start: '2024-03-28', end: '2024-04-02' };
  render(
    <TradeFilterSheet
      isOpen
      onClose={use}
      orderType="stopOrder"
      symbols={{ categories: [], status: 'idle', ask() {}, shownKey: undefined, showCategory() {} }}
      applied={{ ...buildDefaultTradeReportFilters('stopOrder'), days }}
      onConfirm={use}
      onExport={use}
      isExporting={false}
    />,
    { wrapper: TestRoot },
  );
  await press('Confirm');
  await press('Export');
  expect(toasts).toEqual(Array(2).fill('Close dates must be within the same calendar month'));
  expect(use).not.toHaveBeenCalled();
});
