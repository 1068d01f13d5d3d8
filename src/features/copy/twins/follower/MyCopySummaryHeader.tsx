import type { Loaded } from '@/components/lists/useLoaded';
import type { CopyProfitTotals } from '@/core/api/followCopiesApi';
import { formatCurrency } from '@/core/format/number';
import type { Numeric } from '@/core/trading/types';

import { TotalsCard } from '../../pieces/TotalsCard';
import { nonZero } from '../nonZero';
import type { TwinProduct } from '../product';
import { useTwinText } from '../texts';

interface MyCopySummaryHeaderProps {
  product: TwinProduct;
  totals: Loaded<CopyProfitTotals | null>;
}

/** What is not known yet, or could not be had, is no 0. Whoever has no copies may get no sums. */
const UNKNOWN = '--';

export function MyCopySummaryHeader({ product, totals }: MyCopySummaryHeaderProps) {
  const { data, status } = totals;
  const t = useTwinText(product, 'copies');
  const dollars = (amount?: Numeric) =>
    `${data || status === 'idle' ? formatCurrency(amount || 0) : UNKNOWN} ${t('myCopyHeader.usd')}`;
  return (
    <TotalsCard
      label={t('myCopyHeader.totalCopyProfit')}
      total={dollars(data?.proft_really_sub_fee)}
      rows={[
        [
          { label: t('myCopyHeader.netProfit'), value: dollars(data?.proft_really) },
          {
            label: t('myCopyHeader.totalCopyVolume'),
            value: `${nonZero(data?.volume) ?? UNKNOWN} ${t('myCopyHeader.lots')}`,
          },
        ],
      ]}
      source={totals}
    />
  );
}
