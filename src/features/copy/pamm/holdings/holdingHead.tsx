import type { TFunction } from 'i18next';

import { ProfitRate } from '@/components/widgets/ProfitRate';
import { StatusBadge, type StatusTone } from '@/components/widgets/StatusBadge';
import type { PammHolding } from '@/core/api/pammHoldingsApi';
import { formatCurrency } from '@/core/format/number';
import { withColon } from '@/core/format/withColon';

export const HOLDING = { running: 1, redeeming: 2, redeemed: 3 } as const;

const STATUSES = {
  [HOLDING.running]: ['ongoing', 'success'],
  [HOLDING.redeeming]: ['pendingRedemption', 'info'],
  [HOLDING.redeemed]: ['redeemed', 'neutral'],
} as const satisfies Record<number, [string, StatusTone]>;

export function holdingStatusOf({ m_status }: Pick<PammHolding, 'm_status'>) {
  const status = Number(m_status);
  return status === HOLDING.running || status === HOLDING.redeeming ? status : HOLDING.redeemed;
}

/** What the card of a holding and the head of its sheet have in common. */
export function headOf(holding: PammHolding, t: TFunction<'pamm'>) {
  const [name, tone] = STATUSES[holdingStatusOf(holding)];
  const { currency_symbol: currency = 'USD' } = holding;
  return {
    picture: holding.profile_photo,
    name: holding.strategy_name || '-',
    right: t('purchasedList.labels.totalProfit'),
    tag: (
      <>
        <StatusBadge text={t(`purchasedList.status.${name}`)} tone={tone} />
        <StatusBadge text={currency} tone="neutral" />
      </>
    ),
    id: `${withColon(t('distributionDetails.labels.accountId'))} ${holding.id}`,
    figure: (
      <ProfitRate
        value={holding.total_profit}
        showPlusSign
        showPercentage={false}
        currency={currency}
        className="text-sm font-bold"
      />
    ),
    figures: [
      {
        label: t('purchasedList.labels.totalInvestment'),
        value: formatCurrency(holding.total_investment ?? 0),
      },
      {
        label: t('purchasedList.labels.redeemedFunds'),
        value: formatCurrency(holding.total_withdrawal ?? 0),
      },
      {
        label: t('purchasedList.labels.currentFunds'),
        value: formatCurrency(holding.balance ?? 0),
      },
    ],
  };
}
