import type { WithdrawLimitRule } from '@/core/api/fundingApi';
import { timestampToFullDateTime } from '@/core/format/date';
import { i18n } from '@/core/i18n';

import {
  formatLimitDuration,
  getDeleteMessage,
  getWithdrawLimitTipModel,
  shouldShowNonFirstBindWarning,
} from './limitRules';

const t = i18n.getFixedT('en', 'depositType');
const TIME = 1_700_000_000;
const limited = { hit: '1', withdraw_limit_type: 'within_limit' };

test.each<[string, WithdrawLimitRule | undefined, string | undefined]>([
  ['no rule', undefined, undefined],
  ['no hit', { ...limited, hit: '0' }, undefined],
  ['no limit type', { hit: 1, withdraw_limit_type: '' }, undefined],
  ['a block', { ...limited, bind_type: 'modify_bind' }, 'warning|Modify Bind|Withdrawals and'],
  ['a block by nothing', { ...limited, bind_type: 'none' }, 'warning||Withdrawals and'],
  ['a block without more', limited, 'warning||Withdrawals and'],
  ['a first account', { hit: 1, withdraw_limit_type: 'no_limit' }, 'info||No Withdrawal Limit'],
  ['new words', { hit: 1, withdraw_limit_type: 'x', bind_type: 'y' }, 'info|y|x'],
])('the tip for %s', (_, rule, expected) => {
  const model = getWithdrawLimitTipModel(rule, t);
  const told = model && [model.tone, model.bindTypeText, model.limitText].join('|');
  if (expected) expect(told).toContain(expected);
  else expect(told).toBeUndefined();
  expect(model?.showOpenTime ?? false).toBe(model?.tone === 'warning');
});

test.each<[string, WithdrawLimitRule, string]>([
  ['names the end', { ...limited, open_time: TIME }, timestampToFullDateTime(TIME)],
  ['has no end to name', { ...limited, open_time: 0 }, 'cannot be recovered'],
  ['is lifted', { withdraw_limit_type: 'limit_open', open_time: TIME }, 'cannot be recovered'],
])('before a deletion, a block that %s', (_, rule, text) => {
  expect(getDeleteMessage(rule, t)).toContain(text);
});

const DAY = { not_first_bind_limit_seconds: '86400', modify_bind_limit_seconds: 0 };
test.each<[string, WithdrawLimitRule | undefined, boolean, boolean]>([
  ['adding', { ...DAY, bind_type: 'modify_bind' }, false, true],
  ['editing for nothing', { ...DAY, bind_type: 'modify_bind' }, true, false],
  ['adding after who knows what', DAY, false, true],
  ['adding the second', { ...DAY, bind_type: 'first_bind' }, false, false],
  ['adding the first', { ...DAY, bind_type: 'none' }, false, false],
  ['no rule', undefined, false, false],
])('whether the form warns: %s', (_, rule, isEdit, isShown) => {
  expect(shouldShowNonFirstBindWarning(rule, isEdit)).toBe(isShown);
});

test.each([
  [86_400, '24 hours'],
  [5400, '1 hour'],
  [1800, '30 minutes'],
  [59, '0 minutes'],
  [0, ''],
])('%d seconds are "%s"', (seconds, text) => {
  expect(formatLimitDuration(seconds, t)).toBe(text);
});
