import type { TFunction } from 'i18next';

import type { PayoutKind, WithdrawLimitRule } from '@/core/api/fundingApi';
import { timestampToFullDateTime } from '@/core/format/date';
import { leftToRight } from '@/core/format/leftToRight';

export type LimitRules = Partial<Record<PayoutKind, WithdrawLimitRule>>;

type Translate = TFunction<['depositType', 'common']>;

const WITHIN_LIMIT = 'within_limit';

export interface WithdrawLimitTipModel {
  visible: true;
  tone: 'warning' | 'info';
  recentOperationText: string;
  bindTypeText: string;
  limitText: string;
  showOpenTime: boolean;
}

const BIND_TYPES = ['first_bind', 'not_first_bind', 'modify_bind'] as const;
const LIMIT_TYPES = ['no_limit', 'limit_open', WITHIN_LIMIT] as const;

const isOneOf = <Known extends string>(known: readonly Known[], value: string): value is Known =>
  (known as readonly string[]).includes(value);

export const shouldShowWithdrawLimitTip = (
  rule: WithdrawLimitRule | null | undefined,
): rule is WithdrawLimitRule => Number(rule?.hit) > 0 && Boolean(rule?.withdraw_limit_type);

/** What the last change of a kind of payout accounts means for withdrawals. */
export function getWithdrawLimitTipModel(
  rule: WithdrawLimitRule | null | undefined,
  t: Translate,
): WithdrawLimitTipModel | undefined {
  if (!shouldShowWithdrawLimitTip(rule)) return undefined;
  const { bind_type: bind = '', withdraw_limit_type: limit = '' } = rule;
  const isLimited = limit === WITHIN_LIMIT;
  return {
    visible: true,
    tone: isLimited ? 'warning' : 'info',
    recentOperationText: t('withdrawTip.recentOperation'),
    bindTypeText:
      bind === 'none' ? '' : isOneOf(BIND_TYPES, bind) ? t(`bindType.${bind}`) : (bind ?? ''),
    limitText: isOneOf(LIMIT_TYPES, limit) ? t(`bindWithdrawType.${limit}`) : limit,
    showOpenTime: isLimited,
  };
}

/** What the member reads before they delete an account of this kind. */
export function getDeleteMessage(rule: WithdrawLimitRule | undefined, t: Translate): string {
  return rule?.withdraw_limit_type === WITHIN_LIMIT && rule.open_time
    ? t('deleteConfirm.withinLimitMessage', {
        time: leftToRight(timestampToFullDateTime(rule.open_time)),
      })
    : t('deleteConfirm.defaultMessage');
}

/** For how long money would stay in after adding another account, or after changing one. */
export const getNonFirstBindLimitSeconds = (
  rule: WithdrawLimitRule | null | undefined,
  isEdit: boolean,
): number =>
  Number(isEdit ? rule?.modify_bind_limit_seconds : rule?.not_first_bind_limit_seconds) || 0;

export const shouldShowNonFirstBindWarning = (
  rule: WithdrawLimitRule | null | undefined,
  isEdit: boolean,
): boolean =>
  !['none', 'first_bind', WITHIN_LIMIT].includes(rule?.bind_type ?? '') &&
  getNonFirstBindLimitSeconds(rule, isEdit) > 0;

/** Names the largest unit alone. */
export function formatLimitDuration(seconds: number, t: Translate): string {
  if (seconds <= 0) return '';
  const hours = Math.floor(seconds / 3600);
  const minutes = Math.floor(seconds / 60);
  if (hours === 1) return t('common:timeUnits.formatHours', { value: 1 });
  if (hours > 0) return `${hours}${t('currencyWallet.warning.hourUnit')}`;
  if (minutes === 1) return t('common:timeUnits.formatMinutes', { value: 1 });
  return `${minutes}${t('currencyWallet.warning.minuteUnit')}`;
}
