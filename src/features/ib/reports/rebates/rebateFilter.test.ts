import {
  buildCommissionDetailsLogParams,
  firstRebateFilter,
  type CommissionDetailsFilterResult,
} from './rebateFilter';

const secondsOf = (...day: [year: number, month: number, day: number]): number =>
  new Date(...day).getTime() / 1000;

test.each<[string, Partial<CommissionDetailsFilterResult>, object]>([
  ['those of the customer', {}, { member_id: 1001 }],
  ['a blank search leaves them', { search_text: ' ' }, { member_id: 1001 }],
  ['a search looks among everybody’s', { search_text: '77' }, { source_order_no: '77' }],
  ['a search as phones write it', { search_text: ' ۷٧ ' }, { source_order_no: ' 77' }],
  ['an account', { search_type: 'account', search_text: '80' }, { login: '80' }],
  [
    'their receiver',
    { receiver_type: 'email', receiver: 'a@b.example ' },
    { member_id: 1001, email: 'a@b.example' },
  ],
  [
    'scope and symbols',
    { search_between: '0', symbol: ['EURUSD', ' '] },
    { member_id: 1001, search_between: 0, symbol: ['EURUSD'] },
  ],
  [
    'both days, whichever was chosen last',
    { comm: { start: '2026-05-02', end: '2026-05-02' }, time_type: 'open' },
    { member_id: 1001, comm_start: secondsOf(2026, 4, 2), comm_end: secondsOf(2026, 4, 3) - 1 },
  ],
])('rebates are looked for: %s', (_, part, query) => {
  const close = { start: '2026-05-01', end: '2026-05-31' };
  const filter = { ...firstRebateFilter('1001'), close, ...part };
  expect(buildCommissionDetailsLogParams('1', filter)).toEqual({
    comm_from: 1,
    status: '1',
    close_start: secondsOf(2026, 4, 1),
    close_end: secondsOf(2026, 5, 1) - 1,
    ...query,
  });
});
