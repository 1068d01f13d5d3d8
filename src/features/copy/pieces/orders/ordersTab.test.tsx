import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import type { ClosedSignalTrades, SignalPositionGroup } from '@/core/api/followSignalsApi';
import { i18n } from '@/core/i18n';
import { press } from '@/testing/press';
import { TestRoot } from '@/testing/TestRoot';

import { orderWords } from '../../pamm/detail/orderWords';

import type { OrderSource } from './orderLists';
import { useOrdersTab } from './useOrdersTab';

const GROUP: SignalPositionGroup = {
  symbol: 'EURUSD',
  cmd: 1,
  count: 25,
  volume: 150,
  avg_price: 1.1,
  profit: -3,
};
const POSITION = { ticket: 77, volume: 150, open_price: 1.1, open_time: 0, profit: -3 };
const CLOSED: ClosedSignalTrades = {
  data: { list: [{ ...POSITION, symbol: 'XAUUSD', cmd: 0, entry: 1 }] },
  summary: { earn_amount: 1234.5, server_type: 5 },
  show_order_statistics: '2',
};

const source = {
  id: 1,
  words: orderWords(i18n.getFixedT('en', 'pamm')),
  getGroups: jest.fn<ReturnType<OrderSource['getGroups']>, []>(async () => ({
    data: { list: [GROUP] },
  })),
  getPositions: jest.fn(async () => ({ data: { list: [POSITION] } })),
  getClosedTrades: jest.fn(async () => ({ data: CLOSED })),
};

const Tab = (options: Partial<Parameters<typeof useOrdersTab>[0]>) =>
  useOrdersTab({
    source,
    isShown: true,
    currency: 'USD',
    delayed_show_open: 2,
    mt_server_ver: 5,
    ...options,
  })({ head: null });

beforeEach(() => {
  jest.clearAllMocks();
  render(<Tab />, { wrapper: TestRoot });
});

test('A group shows its first positions, which are asked for once, and again after a failure', async () => {
  await screen.findByText('Open positions are shown after a 2-hour delay');
  await screen.findByText('1.50 Lots');
  source.getPositions.mockRejectedValueOnce(new Error('lost'));
  await press(/EURUSD/);
  await press('Retry');
  await screen.findByText('#77');
  screen.getByText('Open Time');
  expect(screen.queryByText('Rebates')).toBeNull();

  await press(/EURUSD/);
  expect(screen.queryByText('#77')).toBeNull();
  await press(/EURUSD/);
  screen.getByText('#77');
  expect(source.getPositions).toHaveBeenCalledTimes(2);
  expect(source.getPositions).toHaveBeenLastCalledWith({
    symbol: 'EURUSD',
    cmd: 1,
    page: 1,
    page_size: 10,
  });
});

test('A copy tells of the smallest parts, and that it does not know a commission', async () => {
  screen.rerender(<Tab source={{ ...source, ownCopy: { hasEnded: false } }} />);
  await press(/EURUSD/);
  await screen.findByText('#77');
  expect(screen.getAllByText('-3.00000 USD')).toHaveLength(2);
  screen.getByText('Rebates');
});

test('Where the sums don’t name the server, trades look as those of the product’s do', async () => {
  const open_time = '2024-05-06 07:08:09';
  const list = [{ ...POSITION, symbol: 'XAUUSD', cmd: 0, open_time }];
  source.getClosedTrades.mockResolvedValueOnce({ data: { data: { list } } });
  screen.rerender(<Tab mt_server_ver="4" />);
  fireEvent.press(await screen.findByRole('tab', { name: 'Close Position' }));
  await press(/XAUUSD/);
  screen.getByText('-3.00 USD');
  screen.getByText(open_time);
});

test('A page of more rows than were asked for is the last', async () => {
  const [trade] = CLOSED.data.list;
  const list = Array.from({ length: 12 }, () => trade!);
  source.getClosedTrades.mockResolvedValue({ data: { data: { list } } });
  fireEvent.press(await screen.findByRole('tab', { name: 'Close Position' }));
  await screen.findByText('No more data');
  source.getClosedTrades.mockResolvedValue({ data: CLOSED });
});

test('The days of closed trades stay in reach when theirs could not be loaded', async () => {
  fireEvent.press(await screen.findByRole('tab', { name: 'Close Position' }));
  await screen.findByText('Total P&L: 1,234.5');
  // Nobody has said by how much they are delayed.
  expect(screen.queryByText(/delay/)).toBeNull();
  expect(source.getClosedTrades).toHaveBeenLastCalledWith({ page: 1, page_size: 10 });

  source.getClosedTrades.mockRejectedValueOnce(new Error('lost'));
  await press('All');
  await press('Yesterday');
  await press('OK');
  await waitFor(() =>
    expect(source.getClosedTrades).toHaveBeenLastCalledWith({
      page: 1,
      page_size: 10,
      start_time: expect.any(Number),
      end_time: expect.any(Number),
    }),
  );
  await screen.findByRole('button', { name: 'Retry' });
  expect(screen.queryByText('XAUUSD')).toBeNull();
  // Those of all days would pass for yesterday's.
  screen.getByText('Total P&L: -');

  await press(/^\d{4}-/);
  await press('Cancel');
  await screen.findByText('Total P&L: 1,234.5');
});
