import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import dayjs from 'dayjs';

import { openScreens } from '@/testing/openScreens';
import { press } from '@/testing/press';
import { runSandbox, sandbox, signIn } from '@/testing/sandbox';

import { firstFilter, type IbFundFilter } from './fundFilter';
import { FundFilterSheet } from './FundFilterSheet';
import { FUND_KINDS } from './fundKinds';
import { buildFundQuery } from './fundQuery';
import FundsScreen from './FundsScreen';

runSandbox('perFile');
beforeAll(() => signIn('partner'));
afterEach(() => jest.restoreAllMocks());

const open = (params?: object) => openScreens({ FundsIb: FundsScreen }, params);

const first = dayjs('2024-03-01T00:00:00').unix();
const last = dayjs('2024-03-05T23:59:59').unix();
const days = { time_start: '2024-03-01', time_end: '2024-03-05' };

test.each<[search: string, Partial<IbFundFilter>, query: object]>([
  ['', {}, { status: '9' }],
  ['  ', { status: '' }, {}],
  [' 12 ', days, { status: '9', order_id: '12', visit_start: first, visit_end: last }],
  ['', { ...days, time_type: 'pay', time_end: '' }, { status: '9', pay_start: first }],
  [
    '',
    { ...days, timezone_utc3: 1 },
    {
      status: '9',
      timezone_utc3: 1,
      visit_start_date: '2024-03-01',
      visit_end_date: '2024-03-05',
    },
  ],
])('the order "%s" and the filter %j ask for %j', (search, filter, query) => {
  const asked = { scope: '0', search, filter: { ...firstFilter('visit'), ...filter } };
  expect(buildFundQuery({ ...asked, searchType: 'order' }, 1, 15)).toEqual({
    page: 1,
    page_size: 15,
    search_between: '0',
    timezone_utc3: 0,
    ...query,
  });
});

test.each([
  [{}, 'Deposit Details'],
  [{ tabIndex: 1 }, 'Withdrawal Details'],
  [{ tabIndex: 9 }, 'Bonus Details'],
  [{ tabIndex: 0, oryType: 'giftDetails' }, 'Bonus Details'],
])('the parameters %j open %s', async (params, name) => {
  open(params);
  expect(await screen.findByRole('tab', { name })).toBeSelected();
});

test('a dismissed filter is forgotten, a confirmed one narrows its own list, and the customer stays', async () => {
  const [deposits, withdrawals] = FUND_KINDS.map((kind) => jest.spyOn(kind, 'load'));
  open({ member_id: 1102 });
  await screen.findByText('Total Deposit Amount');
  expect(deposits).toHaveBeenLastCalledWith(
    expect.objectContaining({ status: '9', keyword: '1102' }),
  );

  const choose = async (from: string, to: string) => {
    await press(from);
    fireEvent.press(await screen.findByText(to));
  };
  await press('Filter');
  await choose('Deposit Completed', 'Deposit Failed');
  act(() => screen.UNSAFE_getByType(FundFilterSheet).props.onClose());
  await press('Filter');
  await choose('Deposit Completed', 'All');
  await press('Confirm');
  await waitFor(() =>
    expect(deposits).toHaveBeenLastCalledWith(
      expect.not.objectContaining({ status: expect.anything() }),
    ),
  );
  fireEvent.press(screen.getByRole('tab', { name: 'Withdrawal Details' }));
  await waitFor(() =>
    expect(withdrawals).toHaveBeenLastCalledWith(
      expect.objectContaining({ status: '9', keyword: '1102' }),
    ),
  );
});

test('a bonus names the deposits behind all of them, its account and its rule', async () => {
  const record = { id: 1, member_id: 7, nickname: 'Ann', ticket: 55, status: '-1', loginid: 801 };
  sandbox.faults.set('/api/agent/credit_log', {
    reply: {
      code: 200,
      data: {
        list: [{ ...record, amount: '30.00', rule: '10%', apply_date: 'noon', visit_time: 0 }],
        total_amount: '30.00',
        total_in_amount: '300.00',
      },
    },
  });
  open({ oryType: 'giftDetails' });
  await screen.findByText('300.00 USD');
  await press(/^Ann-7/);
  await screen.findByText('MT Account: 801');
  for (const text of ['10%', 'Bonus Failed', 'noon', '--']) screen.getByText(text);
});
