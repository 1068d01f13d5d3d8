import { useTranslation } from 'react-i18next';

import type { Loaded } from '@/components/lists/useLoaded';
import { ProfitRate } from '@/components/widgets/ProfitRate';
import type { MyPubTradeSum, PublishedPamms } from '@/core/api/pammManagerApi';
import { formatCurrency } from '@/core/format/number';
import type { Numeric } from '@/core/trading/types';

import { TotalsCard } from '../../pieces/TotalsCard';

interface ProductTotalsProps {
  totals: Loaded<MyPubTradeSum | null>;
  /** Nothing until they have come. */
  fees: PublishedPamms['summary'];
}

/** What all products of the member hold and have brought, in dollars. */
export function ProductTotals({ totals, fees }: ProductTotalsProps) {
  const { t } = useTranslation('pamm', { keyPrefix: 'publishSubscription.labels' });
  const { data } = totals;
  const profit = (label: string, amount?: Numeric) => ({
    label,
    value: data ? (
      <ProfitRate value={amount} showPercentage={false} showPlusSign className="text-sm" />
    ) : (
      '-'
    ),
  });
  const dollars = (amount?: Numeric) => `${formatCurrency(amount || 0)} USD`;
  const fee = (label: string, amount?: Numeric) => ({
    label,
    value: fees ? dollars(amount) : '-',
  });
  return (
    <TotalsCard
      label={t('totalBalance')}
      total={data ? dollars(data.balance_amount) : '-'}
      rows={[
        [profit(t('todayPL'), data?.today_PL), profit(t('totalPL'), data?.total_PL)],
        [
          fee(t('performanceFee'), fees?.total_performace_fee),
          fee(t('shareFee'), fees?.total_share_fee),
        ],
        [
          fee(t('managementFee'), fees?.total_management_fee),
          fee(t('inviteFee'), fees?.total_invite_fee),
        ],
      ]}
      source={totals}
    />
  );
}
