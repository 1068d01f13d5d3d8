import { useTranslation } from 'react-i18next';

import type { Loaded } from '@/components/lists/useLoaded';
import type { CopyProfitTotals } from '@/core/api/followCopiesApi';
import { formatCurrency } from '@/core/format/number';
import type { Numeric } from '@/core/trading/types';

import { TotalsCard } from '../../pieces/TotalsCard';

interface MyCopySummaryHeaderProps {
  totals: Loaded<CopyProfitTotals | null>;
}

/** What is not known yet, or could not be had, is no 0. */
const UNKNOWN = '--';

export function MyCopySummaryHeader({ totals }: MyCopySummaryHeaderProps) {
  const { data } = totals;
  const { t } = useTranslation('originMyCopy', { keyPrefix: 'myCopyHeader' });
  const dollars = (amount?: Numeric) =>
    `${data ? formatCurrency(amount || 0) : UNKNOWN} ${t('usd')}`;
  return (
    <TotalsCard
      label={t('totalCopyProfit')}
      total={dollars(data?.proft_really_sub_fee)}
      rows={[
        [
          { label: t('netProfit'), value: dollars(data?.proft_really) },
          {
            label: t('totalCopyVolume'),
            value: `${Number(data?.volume) ? data?.volume : UNKNOWN} ${t('lots')}`,
          },
        ],
      ]}
      source={totals}
    />
  );
}
