import { useTranslation } from 'react-i18next';

import type { ReleaseSummary } from '@/core/api/smartCopyPublisherApi';
import { addAmounts } from '@/core/format/amount';
import { asSent, cut, withCode } from '@/core/format/money';
import type { Numeric } from '@/core/trading/types';

import { TotalsCard } from '../../pieces/TotalsCard';

import type { RELEASES } from './release';

interface ReleaseTotalsProps {
  kind: keyof typeof RELEASES;
  /** Nothing until it has come. */
  summary?: ReleaseSummary;
}

const dollars = (amount?: Numeric): string => withCode(asSent(amount), 'USD');
const total = (amount?: Numeric): string => withCode(cut(amount), 'USD');

/** What all signals of a list hold, or have brought. */
export function ReleaseTotals({ kind, summary }: ReleaseTotalsProps) {
  const { t } = useTranslation('qelRelease', { keyPrefix: 'myRelease.summary' });
  if (kind === 'archived') {
    return (
      <TotalsCard
        label={t('totalProfitAmount')}
        total={total(summary?.total_performace_fee)}
        rows={[
          [
            { label: t('totalInvestmentAmount'), value: dollars(summary?.total_copy_amount) },
            { label: t('totalFollowCount'), value: summary?.total_copy_count ?? '-' },
          ],
        ]}
      />
    );
  }
  const equity =
    summary &&
    (addAmounts(summary.strategy_equity || 0, summary.copy_equity || 0)?.toFixed() ?? '--');
  return (
    <TotalsCard
      label={t('totalNetValue')}
      total={total(equity)}
      rows={[
        [
          { label: t('totalSignalNetValue'), value: dollars(summary?.strategy_equity) },
          { label: t('totalFollowAmount'), value: dollars(summary?.total_copy_amount) },
        ],
      ]}
    />
  );
}
