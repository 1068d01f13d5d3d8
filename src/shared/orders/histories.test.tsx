import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { useState, type ComponentProps, type ComponentType } from 'react';
import { FlatList } from 'react-native';

import { useSheetStack } from '@/components/sheets/sheetStack';
import { Toast } from '@/core/toast';
import { PAGE_SOURCE } from '@/core/trading/constants';
import { trade } from '@/store/trading/useTrade';
import { openScreens } from '@/testing/openScreens';
import { sandbox, signIn, writeDeal } from '@/testing/sandbox';
import { runTrading } from '@/testing/trading';

import type { Account, Deal, Movement } from '../../../sandbox/book/records';

import { ClosedOrderList } from './ClosedOrderList';
import { FundFlowList, INCOME, type Direction } from './FundFlowList';
import type { OrderSheet, OrderSheets } from './orderSheets';
import { OrderSheetsHost } from './OrderSheetsHost';

const ORDERS = '/api/v2/trade/close_list';
const SUMS = '/api/member/close_sum';
const MOVEMENTS = '/api/v2/pay/money_change_detail_search_signal';
const DAY = 24 * 60 * 60 * 1000;

/** All but the date. */
const TIMERS = [
  ...(['nextTick', 'queueMicrotask', 'performance', 'setImmediate', 'clearImmediate'] as const),
  ...(['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] as const),
  ...(['requestAnimationFrame', 'cancelAnimationFrame'] as const),
];

const asked: string[] = [];
const countOf = (path: string) => asked.splice(0).filter((line) => line.endsWith(path)).length;

/** One login on two servers: MT5 accounts on the first, MT4 accounts on the other. */
const accountOn = (server_id: number) =>
  sandbox.book.accounts.find(
    (one) => one.loginid === 8_010_010 && one.server_id === server_id,
  ) as Account;
const [MT5, MT4] = [101, 102];

async function switchTo(server: number) {
  sandbox.book.makeCurrent(accountOn(server));
  await act(() => trade.updateAccount());
}

runTrading('perFile', (line) => asked.push(line));
beforeAll(() => signIn('trader'));
afterEach(() => void jest.useRealTimers());

async function open(
  List: ComponentType<{ pageSource: 'accounts'; sheets: OrderSheets; loads: number }>,
  server: number,
) {
  await switchTo(server);
  asked.length = 0;
  function Screen() {
    const stack = useSheetStack<OrderSheet>();
    return (
      <>
        <List pageSource={PAGE_SOURCE.ACCOUNTS} sheets={stack} loads={1} />
        <OrderSheetsHost stack={stack} />
      </>
    );
  }
  openScreens({ orders: Screen });
}

/** By its text, since a search by role takes long among so many cards. */
const press = (text: string) => fireEvent.press(screen.getAllByText(text)[0] as never);
/** Among so many cards it takes seconds to write the message of a search that found nothing. */
const count = (text: string) => screen.queryAllByText(text).length;
const shows = (text: string) => waitFor(() => expect(count(text)).toBeGreaterThan(0));
const list = () => screen.UNSAFE_getByType(FlatList).props;
/** Gives way as soon as the list is asked for again. */
const pull = () => act(async () => void list().refreshControl.props.onRefresh());

/** Another exit of a position, so many minutes ago. */
const close = (server: number, position: number, minutes: number, changes: Partial<Deal> = {}) =>
  writeDeal(accountOn(server), { position, closedAt: Date.now() - minutes * 60_000, ...changes });

test('closed orders come page by page, and open with all their figures', async () => {
  close(MT4, 300_001, 0, { profit: 12.35, interest: -1.24, lots: 2.5 });
  const { length } = sandbox.book.deals().filter(({ account }) => account === accountOn(MT4));
  await open(ClosedOrderList, MT4);
  await shows('12.35 USD');
  while (!screen.queryByText('No more data')) {
    const before = list().data.length;
    fireEvent(screen.getByText('Statistics'), 'endReached');
    fireEvent(screen.getByText('Statistics'), 'endReached');
    await waitFor(() => expect(list().data.length).toBeGreaterThan(before));
  }
  expect(list().data.length).toBe(length);
  expect(countOf(ORDERS)).toBe(Math.ceil(length / 20));

  press('#300001');
  await shows('Order No.');
  screen.getByText('2.5 Lot');
  screen.getByText('-1.24 USD');
});

test('the exits of a position unfold in its card, and follow under its details', async () => {
  for (let exit = 1; exit <= 25; exit++) close(MT5, 300_002, exit, { lots: 0.03 });
  await open(ClosedOrderList, MT5);
  await shows('0.75 / 0.75 Lot');
  fireEvent.press(screen.getAllByLabelText('Exit Details')[0] as never);
  await shows('Load more');
  expect(count('out')).toBe(20);
  press('Load more');
  await waitFor(() => expect(count('out')).toBe(25));
  expect(count('Load more')).toBe(0);

  press('300002');
  await shows('Close Details');
  await shows('#300002');
  await shows('out');
});

const sumOf = (days: number) =>
  sandbox.book
    .deals()
    .filter((deal) => deal.account === accountOn(MT5) && deal.closedAt > Date.now() - days * DAY)
    .reduce((cents, deal) => cents + Math.round(deal.profit * 100), 0) / 100;
const showsSum = (profit: number) => shows(`Order P&L: ${profit.toLocaleString('en')}`);

test('sums are those of the chosen days, and only the newest request counts', async () => {
  close(MT5, 300_003, 0, { profit: 0.1, interest: 0.3, commission: -0.2 });
  await open(ClosedOrderList, MT5);
  const choose = async (range: string, current: string) => {
    press(current);
    await shows(range);
    fireEvent.press(screen.getAllByText(range).at(-1) as never);
    press('Confirm');
  };
  await showsSum(sumOf(0.9));

  const slow = sandbox.faults.hold(SUMS);
  await choose('1 Month', 'Today');
  await act(() => slow.arrived);
  // A pull, or a look at another app, takes nothing of that back.
  await pull();
  await choose('All', '1 Month');
  await showsSum(sumOf(10_000));
  await act(async () => slow.release());
  await showsSum(sumOf(10_000));

  sandbox.faults.set(SUMS, { reply: { code: 500, message: 'Later' } });
  await choose('Yesterday', 'All');
  await waitFor(() => expect(count('Yesterday')).toBe(0));
  screen.getByText('All');
  await showsSum(sumOf(10_000));

  sandbox.faults.clear();
  close(MT5, 300_004, 0, { profit: 7 });
  await pull();
  await showsSum(sumOf(10_000));

  // From today until a year ago.
  const refused = jest.spyOn(Toast, 'error');
  press('All');
  await shows('Today');
  press('Today');
  press('End Date:');
  fireEvent(screen.getByLabelText('Year'), 'accessibilityAction', {
    nativeEvent: { actionName: 'decrement' },
  });
  press('Confirm');
  screen.getByText(/\d – \d/);
  await showsSum(sumOf(10_000));
  expect(refused).toHaveBeenLastCalledWith('Start time cannot be greater than end time');
});

test('after midnight a pull shows what today has brought, or that it is not known', async () => {
  const tomorrow = Date.now() + DAY;
  await open(ClosedOrderList, MT5);
  await showsSum(sumOf(0.9));
  jest.useFakeTimers({ now: tomorrow, doNotFake: TIMERS });
  sandbox.faults.set(SUMS, { reply: { code: 500, message: 'Later' }, times: 1 });
  await pull();
  await shows('Order P&L: -');
  await pull();
  await showsSum(0);
  expect(count('Today')).toBe(1);
});

test('the total reads its amounts as servers write them, and leaves out what is none', async () => {
  const data = { profit_amount: '1,234.50', swaps_amount: '-12', commission_amount: '--' };
  sandbox.faults.set(SUMS, { reply: { code: 200, data } });
  await open(ClosedOrderList, MT5);
  await shows('Total P&L: 1,222.5');
});

test('after a switch to the same login on another server nothing of the old account is left', async () => {
  await open(ClosedOrderList, MT5);
  await shows('300004');
  const late = sandbox.faults.hold(ORDERS);
  await pull();
  await act(() => late.arrived);
  sandbox.faults.set(ORDERS, { reply: { code: 500, message: 'Later' } });
  await switchTo(MT4);
  await shows('Server busy, pull down to refresh');
  await act(async () => late.release());
  expect([count('300004'), count('Statistics')]).toEqual([0, 0]);
  sandbox.faults.clear();
  await pull();
  await shows('Statistics');
});

function Movements(props: Omit<ComponentProps<typeof FundFlowList>, 'from' | 'onFrom'>) {
  const [from, setFrom] = useState<Direction>(INCOME);
  return <FundFlowList from={from} onFrom={setFrom} {...props} />;
}

test('movements are those that came or those that left, whichever was asked for last', async () => {
  await open(Movements, MT5);
  await shows('Deposit');
  const late = sandbox.faults.hold(MOVEMENTS);
  await pull();
  await act(() => late.arrived);
  fireEvent.press(screen.getByRole('tab', { name: 'Expense Details' }));
  const withdrawal = await screen.findByRole('button', { name: /Bank transfer/ });
  await act(async () => late.release());
  expect(count('Deposit')).toBe(0);
  within(withdrawal).getByText('-$ 1,200.00');

  fireEvent.press(withdrawal);
  const { id } = sandbox.book.movements().find(({ kind }) => kind === 'withdrawal') as Movement;
  await shows(`#${id}`);
});
