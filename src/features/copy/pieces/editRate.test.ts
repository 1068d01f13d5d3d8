import { parseFollowEditRate, parsePammEditRate } from './editRate';

test.each([
  [undefined, 180, 1],
  ['', 180, 1],
  ['90,2', 90, 2],
  ['letters', 180, 1],
  [' 30 , 4 ', 30, 4],
  ['30', 30, 1],
  ['0,5', 180, 5],
  [90, 90, 1],
])('a signal with %p may be changed within %p days %p times', (setting, days, times) => {
  expect(parseFollowEditRate(setting)).toEqual({ days, times });
});

test('PAMM products have other defaults', () => {
  expect(parsePammEditRate()).toEqual({ days: 365, times: 3 });
  expect(parsePammEditRate('-5,2')).toEqual({ days: 365, times: 2 });
});
