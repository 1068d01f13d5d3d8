import type { TFunction } from 'i18next';
import { Text } from 'react-native';

import { StatusBadge } from '@/components/widgets/StatusBadge';
import type { ProfitShareRecord } from '@/core/api/profitShareRecord';
import { formatSettlePeriod } from '@/core/format/date';
import { formatCurrency } from '@/core/format/number';
import type { Numeric } from '@/core/trading/types';

/** What the card of a settlement and the head of its sheet have in common, with the amount that counts. */
export const settlementHead = (
  settlement: ProfitShareRecord,
  t: TFunction<'pamm'>,
  right: string,
  amount: Numeric | undefined,
) => ({
  picture: settlement.strategy_profile_photo,
  name: settlement.strategy_name || '-',
  right,
  tag: <StatusBadge text={settlement.currency || 'USD'} tone="neutral" />,
  id: formatSettlePeriod(settlement.settle_period),
  figure: <Text className="text-sm font-bold text-text-950">{formatCurrency(amount ?? 0)}</Text>,
  figures: [
    {
      label: t('profitSharingList.labels.endNetValue'),
      value: formatCurrency(settlement.copy_settle_equity ?? 0),
    },
    {
      label: t('profitSharingList.labels.highWaterMark'),
      value: formatCurrency(settlement.copy_equity ?? 0),
    },
    {
      label: t('profitSharingList.labels.highWaterMarkPL'),
      value: formatCurrency(settlement.copy_max_profit ?? 0),
    },
  ],
});
