import type { TFunction } from 'i18next';

import { ProfitRate } from '@/components/widgets/ProfitRate';
import { StatusBadge } from '@/components/widgets/StatusBadge';
import type { PublishedPammRecord } from '@/core/api/pammManagerApi';
import { formatCurrency } from '@/core/format/number';
import { withColon } from '@/core/format/withColon';
import type { Numeric } from '@/core/trading/types';

import { getPammPublishDetailStatusPresentation } from './products';

export const currencyOf = ({ currency_symbol }: PublishedPammRecord): string =>
  currency_symbol || 'USD';

const profit = (label: string, amount?: Numeric) => ({
  label,
  value: (
    <ProfitRate
      value={amount}
      showPercentage={false}
      showPlusSign
      currency=""
      className="text-sm font-medium"
    />
  ),
});

/** What the card of a product and the head of its own screen have in common. */
export function headOf(product: PublishedPammRecord, t: TFunction<'pamm'>, showsStatus = true) {
  const { labelKey, tone } = getPammPublishDetailStatusPresentation(product);
  return {
    picture: product.profile_photo,
    name: product.strategy_name || '-',
    right: t('publishSubscriptionList.labels.balance'),
    tag: (
      <>
        {showsStatus && <StatusBadge text={t(labelKey)} tone={tone} />}
        <StatusBadge text={currencyOf(product)} tone="neutral" />
      </>
    ),
    id: `${withColon(t('distributionDetails.labels.accountId'))} ${product.real_loginid || '-'}`,
    figure: (
      <ProfitRate
        value={product.strategy_balance}
        showPercentage={false}
        currency=""
        className="text-sm font-bold"
      />
    ),
    figures: [
      {
        label: t('publishSubscriptionList.labels.netValue'),
        value: formatCurrency(product.total_equity || 0),
      },
      profit(t('publishSubscriptionList.labels.floatingPL'), product.strategy_position_profit),
      profit(t('publishSubscriptionList.labels.totalPL'), product.total_profit),
    ],
  };
}
