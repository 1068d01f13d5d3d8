import dayjs from 'dayjs';

import {
  getDefaultCommissionDetailsCloseDateRange,
  getDefaultCommissionDetailsDateRange,
  isCommissionDetailsCommissionDateRangeValid,
  validateCommissionDetailsCloseDateRange,
} from './dateRules';

test('reports begin with 31 days, or with the month so far', () => {
  const day = dayjs('2024-01-10');
  expect(getDefaultCommissionDetailsDateRange(day)).toEqual({
    start: '2023-12-11',
    end: '2024-01-10',
  });
  expect(getDefaultCommissionDetailsCloseDateRange(day)).toEqual({
    start: '2024-01-01',
    end: '2024-01-10',
  });
});

test.each([
  ['2024-01-31', '2024-02-01', 'differentMonth'],
  ['2023-05-10', '2024-05-10', 'differentMonth'],
  ['2024-05-01', '2024-05-31', null],
  ['2024-05-01', '', 'required'],
  ['', '2024-05-01', 'required'],
])('trades closed from %j to %j: %j', (start, end, fault) => {
  expect(validateCommissionDetailsCloseDateRange(start, end)).toBe(fault);
});

test.each([
  ['', '', '', true],
  ['2024-05-02', '2024-05-09', '2024-05-02', true],
  ['2024-05-01', '2024-05-09', '2024-05-02', false],
  ['', '2024-05-09', '2024-05-02', false],
  ['2024-05-02', '2024-05-09', '', false],
])('rebates booked from %j to %j of trades closed from %j on: %j', (start, end, close, isValid) => {
  expect(isCommissionDetailsCommissionDateRangeValid(start, end, close)).toBe(isValid);
});
