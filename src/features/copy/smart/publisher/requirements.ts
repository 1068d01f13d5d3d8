import { Decimal } from 'decimal.js';

import type { ListingCondition, PublishedSmartCopySignal } from '@/core/api/smartCopyPublisherApi';
import { readAmount } from '@/core/format/amount';
import { formatDates } from '@/core/format/date';
import { formatSecondsToDHMS, getRemainingTime } from '@/core/format/duration';
import { figuresInOrder } from '@/core/format/figuresInOrder';
import { withCode } from '@/core/format/money';
import { formatNumber } from '@/core/format/number';
import { i18n } from '@/core/i18n';
import type { Numeric } from '@/core/trading/types';

import { currencyOf } from './release';

/** What a signal has to come up to, and where it stands. */
export interface Requirement {
  label: string;
  /** The signal's own figure; "" where that is nothing to show. */
  value: string;
  isMet: boolean;
}

/** Below this nobody can put anything in. */
const LEAST_AVAILABLE = 0.1;
/** Earlier times stand for none. */
const NO_TIME = 10;

const requirementTexts = () => i18n.getFixedT(null, 'qelRelease', 'releaseItem.requirements');

const UNITS = [86_400, 3600, 60, 1];

const amountText = (amount: Numeric, currency: string): string =>
  withCode(formatNumber((readAmount(amount) ?? new Decimal(0)).toFixed(2)), currency);

/** One that can't be read reaches no other. */
const reaches = (amount: Numeric, least: Numeric): boolean =>
  Boolean(readAmount(amount || 0)?.greaterThanOrEqualTo(readAmount(least || 0) ?? NaN));

const isChinese = (locale = ''): boolean => locale.startsWith('zh');

/** Names the largest unit alone. */
function spanText(seconds: number, locale?: string): string {
  if (locale) return formatSecondsToDHMS(seconds, locale);
  const unit = UNITS.find((size) => size <= seconds) ?? 1;
  return getRemainingTime(seconds - (seconds % unit), i18n.t);
}

/** The two largest units that are not 0, as in "2 days 1 minute". */
export function ageText(seconds: number, locale?: string): string {
  let left = Math.max(0, Math.floor(seconds) || 0);
  const parts = UNITS.map((size) => {
    const part = left - (left % size);
    left -= part;
    return part;
  }).filter((part) => part > 0);
  return (parts.length > 0 ? parts.slice(0, 2) : [0])
    .map((part) => spanText(part, locale))
    .join(isChinese(locale) ? '' : ' ');
}

const equityOf = ({ balance_equity, strategy_equity }: PublishedSmartCopySignal): Numeric =>
  balance_equity ?? strategy_equity ?? 0;

interface Now {
  /** Unix seconds. */
  now: number;
  /** Whose forms for days and hours are used; without it the words of the texts. */
  locale?: string;
}

/** What it takes until everybody sees a signal. */
export function listingRequirements(
  release: PublishedSmartCopySignal,
  condition: ListingCondition,
  { now, locale }: Now,
): Requirement[] {
  const t = requirementTexts();
  const currency = currencyOf(release);
  const deposit =
    release.min_in_amount_currency ??
    condition.min_in_amount_currency ??
    condition.min_in_amount ??
    0;
  const equity =
    release.min_strategy_equity_currency ??
    condition.min_strategy_equity_currency ??
    condition.min_strategy_equity ??
    0;
  const { min_trade_nums = 0, min_strategy_life = 0, min_trade_interval = 0 } = condition;
  const { in_amount = 0, total_trade_close_nums: trades = 0, created_at = 0 } = release;
  const tradedAt = Number(release.trade_last_time) || 0;
  const hasTraded = tradedAt > NO_TIME;
  const age = now - Number(created_at);
  const interval = spanText(Number(min_trade_interval) || 0, locale);

  const netValue = t('signalNetValue');
  const unit = t('tradesUnit');
  return [
    {
      label: `${t('minDepositAmount')} ≥${amountText(deposit, currency)}`,
      value: `${t('depositedAmount')} ${amountText(in_amount, currency)}`,
      isMet: reaches(in_amount, deposit),
    },
    {
      label: `${netValue} ≥${amountText(equity, currency)}`,
      value: `${netValue} ${amountText(equityOf(release), currency)}`,
      isMet: reaches(equityOf(release), equity),
    },
    {
      label: `${t('trades')} ≥ ${min_trade_nums}${unit}`,
      value: `${t('tradedCount')} ${trades}${unit}`,
      isMet: reaches(trades, min_trade_nums),
    },
    {
      label: `${t('strategyCreatedTime')} ≥ ${ageText(Number(min_strategy_life), locale)}`,
      value: `${t('createdTimeReached')} ${ageText(age, locale)}`,
      isMet: age >= Number(min_strategy_life),
    },
    {
      label:
        `${t('lastTradeWithin')} ` +
        (isChinese(locale) ? interval.replace(/(?<=\d)天/, ' 天') : interval) +
        t('includingWeekends'),
      value: figuresInOrder(`${t('lastTradeTime')} ${hasTraded ? formatDates(tradedAt) : '-'}`),
      isMet: hasTraded && now - tradedAt <= Number(min_trade_interval),
    },
  ];
}

/** What it takes until others can copy a signal. */
export function investingRequirements(release: PublishedSmartCopySignal): Requirement[] {
  const t = requirementTexts();
  const currency = currencyOf(release);
  const { maxmum_deposit_currency = 0, min_vaild_currency = 0, available_amount = 0 } = release;
  return [
    {
      label: `${t('maxFollowAmount')} ≤ ${amountText(maxmum_deposit_currency, currency)}`,
      value: '',
      isMet: reaches(available_amount, LEAST_AVAILABLE),
    },
    {
      label: `${t('minValidEquity')} ≥ ${amountText(min_vaild_currency, currency)}`,
      value: `${t('signalNetValue')} ${amountText(equityOf(release), currency)}`,
      isMet: reaches(equityOf(release), min_vaild_currency),
    },
  ];
}

export const areMet = (requirements: readonly Requirement[]): boolean =>
  requirements.every(({ isMet }) => isMet);
