import { i18n } from '../i18n';

import {
  formatBanTime,
  formatSecondsToDHMS,
  formatSecondsToMMSS,
  getRemainingTime,
} from './duration';
import { checkStatus } from './kycStatus';

test.each([
  [90061, '1 day 1 hour 1 minute 1 second'],
  [86460, '1 day 1 minute'],
  [3600, '1 hour'],
  [0, '0 second'],
])('%d seconds are "%s"', (seconds, text) => {
  expect(formatBanTime(seconds)).toBe(text);
  expect(getRemainingTime(seconds, i18n.t)).toBe(text);
});

test('no remaining time is no text', () => {
  expect(getRemainingTime(undefined, i18n.t)).toBe('');
});

test.each([
  [90000, 'en', '1 day'],
  [7200, undefined, '2 hours'],
  [59, 'fr', '59 seconds'],
  [0.5, 'en', '0 second'],
  [NaN, 'en', '0 seconds'],
  [3600, 'zh-CN', '1小时'],
  [-1, 'zh-CN', '0秒'],
  [172800, 'vn', '2 ngày'],
])('%d seconds in %s are "%s"', (seconds, language, text) => {
  expect(formatSecondsToDHMS(seconds, language)).toBe(text);
});

test('countdowns run past an hour and end at zero', () => {
  expect([3725, '65.9', -5, 'abc'].map(formatSecondsToMMSS)).toEqual([
    '62:05',
    '01:05',
    '00:00',
    '00:00',
  ]);
});

test('an identity is verified by status 9, number or text', () => {
  const key = (text: string) => text;
  expect([9, '9', 1, null].map((status) => checkStatus(status, key))).toEqual([
    'verified',
    'verified',
    'unverified',
    'unverified',
  ]);
});
