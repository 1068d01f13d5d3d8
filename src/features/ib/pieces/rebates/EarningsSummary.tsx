import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { Card } from '@/components/widgets/Card';
import type { CommissionReportSummary } from '@/core/api/ibReportsApi';
import { readAmount } from '@/core/format/amount';
import { asSent } from '@/core/format/money';
import type { Numeric } from '@/core/trading/types';

/** The sums of all that was found; "--" as long as they are not known. */
export function EarningsSummary({ summary }: { summary: CommissionReportSummary | undefined }) {
  const { t } = useTranslation('ibReport');
  /** With so many decimals at most. */
  const rounded = (figure: Numeric, decimals: number) =>
    readAmount(figure || 0)
      ?.toDecimalPlaces(decimals)
      .toFixed() ?? '--';
  const lines = [
    [t('commissionReport.stats.customers'), summary && rounded(summary.member_count, 0)],
    [
      t('commissionReport.stats.totalVolume'),
      summary && `${summary.total_volume_nums || 0} / ${rounded(summary.total_usd_amount, 4)}`,
    ],
    [
      t('commissionReport.stats.totalCommissionEarnings'),
      summary && asSent(summary.commission_all ?? 0),
      'text-success-500',
    ],
  ] as const;
  return (
    <Card size="sm" className="mb-3 gap-2.5">
      {lines.map(([label, value, tone = 'text-text-950']) => (
        <View key={label} className="flex-row items-start justify-between gap-3">
          <Text className="shrink text-sm text-text-700">{label}</Text>
          <Text className={`shrink-0 text-sm font-semibold ${tone}`}>{value ?? '--'}</Text>
        </View>
      ))}
    </Card>
  );
}
