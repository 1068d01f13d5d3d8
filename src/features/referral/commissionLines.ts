import type { TFunction } from 'i18next';

import type { InfoListRow } from '@/components/lists/InfoList';
import type { DailyCommissionRecord } from '@/core/api/memberReferralApi';
import { timestampToFullDateTime } from '@/core/format/date';
import { leftToRight } from '@/core/format/leftToRight';
import type { Numeric } from '@/core/trading/types';

import { millionsText, NOTHING, quantityText } from './figures';

const KINDS = ['internalCommission', 'externalCommission'] as const;

const timeText = (time: Numeric | null | undefined): string =>
  Number(time) ? timestampToFullDateTime(time) : NOTHING;

/** The trade behind a commission, and how it came about. */
export function commissionLines(
  record: DailyCommissionRecord,
  t: TFunction<'dailyCommission'>,
): InfoListRow[] {
  const { mt_trade: trade } = record;
  const side = trade && t(Number(trade.cmd) === 0 ? 'buy' : 'sell');
  return [
    { title: t('orderNo'), value: record.ticket },
    { title: t('tradeType'), value: side ?? NOTHING },
    { title: t('volumeLots'), value: quantityText(record.trade_volume) },
    { title: t('volumeUsd'), value: millionsText(record.trade_usd_amount) },
    { title: t('symbol'), value: record.symbol },
    { title: t('openPrice'), value: quantityText(trade?.price) },
    { title: t('closePrice'), value: quantityText(trade?.price_position) },
    { title: t('openTime'), value: timeText(trade?.time_position) },
    { title: t('closeTime'), value: record.close_time || NOTHING },
    { title: t('rebateTime'), value: timeText(record.commission_time) },
    { title: t('rebateType'), value: t(KINDS[Number(record.level_name)] ?? 'referralRebate') },
    { title: t('formula'), value: leftToRight(record.formula) },
    { title: t('status'), value: Number(record.status) === 1 ? t('success') : NOTHING },
    { title: t('remark'), value: record.memo || NOTHING },
  ];
}
