import dayjs from 'dayjs';

import {
  applyMyCustomerDateRangeSelection,
  buildMyCustomerExportPayload,
  buildMyCustomerPayload,
  type MyCustomerFilters,
} from './myCustomerPayload';

const start = dayjs('2024-03-01T00:00:00').unix();
const end = dayjs('2024-03-31T23:59:59').unix();

test.each<[MyCustomerFilters, object]>([
  [{ searchType: 'mtAccount', searchValue: ' 123 ' }, { loginid: 123 }],
  [{ searchType: 'mtAccount', searchValue: '১२٣' }, { loginid: 123 }],
  [{ searchType: 'mtAccount', searchValue: 'abc' }, {}],
  [{ searchType: 'customerName', searchValue: '  ' }, {}],
  [{ searchType: 'customerEmail', searchValue: ' a@b.c' }, { search_email: 'a@b.c' }],
  [{ searchValue: '88' }, { search_id: '88' }],
  [{ searchValue: '۸۸ ' }, { search_id: '88' }],
  [
    { ibStatus: '0', kycStatus: '-1', depositStatus: '' },
    { ib_status: 0, kyc_status: -1 },
  ],
  [
    { country: ' GB ', userType: 'agent' },
    { country: 'GB', user_type: 'agent' },
  ],
  [{ registerStartDate: '2024-03-01' }, { register_time: { start_time: start } }],
  [{ registerStartDate: 'soon', registerEndDate: '' }, {}],
  [
    { lastTradeStartDate: '2024-03-01', lastTradeEndDate: '2024-03-31' },
    { last_trade_time: { start_time: start, end_time: end } },
  ],
])('%j asks for %j', (filters, payload) => {
  expect(buildMyCustomerExportPayload(filters)).toEqual(payload);
  expect(buildMyCustomerPayload(filters, { page: 3 })).toEqual({
    ...payload,
    page: 3,
    page_size: 10,
  });
});

test('days of registration replace those of the last trade', () => {
  const traded = applyMyCustomerDateRangeSelection(
    { registerStartDate: '2024-01-01', registerEndDate: '2024-01-02' },
    'lastTrade',
    '2024-03-01',
    '2024-03-31',
  );
  expect(traded).toEqual({
    registerStartDate: '2024-01-01',
    registerEndDate: '2024-01-02',
    lastTradeStartDate: '2024-03-01',
    lastTradeEndDate: '2024-03-31',
  });
  expect(
    applyMyCustomerDateRangeSelection(traded, 'register', '2024-02-01', '2024-02-02'),
  ).toMatchObject({
    registerStartDate: '2024-02-01',
    lastTradeStartDate: '',
    lastTradeEndDate: '',
  });
});
