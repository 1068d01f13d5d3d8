import { Decimal } from 'decimal.js';
import { useTranslation } from 'react-i18next';

import type { ReleaseSummary } from '@/core/api/smartCopyPublisherApi';
import { formatCurrency } from '@/core/format/number';
import type { Numeric } from '@/core/trading/types';

import { TotalsCard } from '../../pieces/TotalsCard';

import type { RELEASES } from './release';

interface ReleaseTotalsProps {
  kind: keyof typeof RELEASES;
  /** Nothing until it has come. */
  summary?: ReleaseSummary;
}

const dollars = (amount?: Numeric, decimals?: number): string =>
  `${formatCurrency(amount, '', decimals)} USD`;

/** What all signals of a list hold, or have brought. */
export function ReleaseTotals({ kind, summary }: ReleaseTotalsProps) {
  const { t } = useTranslation('qelRelease', { keyPrefix: 'myRelease.summary' });
  if (kind === 'archived') {
    return (
      <TotalsCard
        label={t('totalProfitAmount')}
        total={dollars(summary?.total_performace_fee, 2)}
        rows={[
          [
            { label: t('totalInvestmentAmount'), value: dollars(summary?.total_copy_amount) },
            { label: t('totalFollowCount'), value: summary?.total_copy_count ?? '-' },
          ],
        ]}
      />
    );
  }
  const total =
    summary && Decimal.sum(summary.strategy_equity || 0, summary.copy_equity || 0).toFixed();
  return (
    <TotalsCard
      label={t('totalNetValue')}
      total={dollars(total, 2)}
      rows={[
        [
          { label: t('totalSignalNetValue'), value: dollars(summary?.strategy_equity) },
          { label: t('totalFollowAmount'), value: dollars(summary?.total_copy_amount) },
        ],
      ]}
    />
  );
}
