import type { SafetyTipInfo } from '@/core/trading/types';

import { kycDeadline, kycSteps, openSteps } from './dashboardCards';

const NOW = new Date(2026, 2, 4, 12);
const seconds = (days: number) => NOW.getTime() / 1000 + days * 24 * 60 * 60;

beforeEach(() => jest.useFakeTimers({ now: NOW }));
afterEach(() => jest.useRealTimers());

const verified: SafetyTipInfo = { has_real_mt_account: true, kyc_status: 9, kyc_expired_time: 0 };

test.each<[string, SafetyTipInfo, string[]]>([
  ['a verified trader has none', verified, []],
  ['nothing is known of a newcomer', {}, ['has_real_mt_account', 'kyc_status']],
  ['a status of 0 as text has begun', { ...verified, kyc_status: '0' }, []],
  ['a deadline ahead', { ...verified, kyc_expired_time: seconds(3) }, ['kyc_expired_time']],
  ['a deadline that has passed', { ...verified, kyc_status: 0, kyc_expired_time: seconds(-1) }, []],
  ['an agreement', { ...verified, has_ib_apply: true }, ['has_ib_apply']],
])('the steps still open: %s', (_, member, steps) => {
  expect(openSteps(true, member)).toEqual(steps);
  expect(openSteps(false, member)).toEqual(['login']);
});

test('the deadline is a local day, and its last day counts as none', () => {
  expect(kycDeadline({ kyc_expired_time: seconds(3.9) })).toEqual({ date: '03-08', days: 3 });
  expect(kycDeadline({ kyc_expired_time: seconds(0.4) })).toEqual({ date: '03-04', days: 0 });
});

test('each step left takes two minutes', () => {
  expect(kycSteps({ step_total: 3, step_now: 1 })).toMatchObject({ steps: 2, minutes: 4, done: 1 });
  expect(kycSteps({ step_now: 2 })).toMatchObject({ steps: 0, minutes: 0, total: 0 });
});
