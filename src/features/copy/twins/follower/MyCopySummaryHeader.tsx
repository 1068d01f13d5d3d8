import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { RetryButton } from '@/components/forms/RetryButton';
import type { Loaded } from '@/components/lists/useLoaded';
import { Card } from '@/components/widgets/Card';
import type { CopyProfitTotals } from '@/core/api/followCopiesApi';
import { formatCurrency } from '@/core/format/number';
import type { Numeric } from '@/core/trading/types';

import { Figures } from '../../pieces/Figures';

interface MyCopySummaryHeaderProps {
  totals: Loaded<CopyProfitTotals | null>;
}

/** What is not known yet, or could not be had, is no 0. */
const UNKNOWN = '--';

export function MyCopySummaryHeader({
  totals: { data, status, reload },
}: MyCopySummaryHeaderProps) {
  const { t } = useTranslation('originMyCopy', { keyPrefix: 'myCopyHeader' });
  const dollars = (amount?: Numeric) =>
    `${data ? formatCurrency(amount || 0) : UNKNOWN} ${t('usd')}`;
  return (
    <Card size="sm" className="gap-3">
      <View className="items-center gap-0.5">
        <Text className="text-center text-xs text-text-500">{t('totalCopyProfit')}</Text>
        <Text className="text-center text-2xl font-bold text-text-950">
          {dollars(data?.proft_really_sub_fee)}
        </Text>
      </View>
      <Figures
        figures={[
          { label: t('netProfit'), value: dollars(data?.proft_really) },
          {
            label: t('totalCopyVolume'),
            value: `${Number(data?.volume) ? data?.volume : UNKNOWN} ${t('lots')}`,
          },
        ]}
      />
      {status === 'failed' && !data && <RetryButton onPress={reload} />}
    </Card>
  );
}
