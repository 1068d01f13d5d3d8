import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import type { DateRange } from '@/components/forms/dateRange';
import { DateRangeButton } from '@/components/forms/DateRangeButton';
import { Card } from '@/components/widgets/Card';
import type { ClosedTradeSummary } from '@/core/api/followSignalsApi';
import { figuresInOrder } from '@/core/format/figuresInOrder';
import { formatCurrency } from '@/core/format/number';

import type { OrderWords } from './words';

interface OrderStatisticsProps {
  words: OrderWords['sums'];
  /** Missing while the figures of the range are on their way. */
  summary?: ClosedTradeSummary;
  range: DateRange;
  onRangeChange: (range: DateRange) => void;
}

/** What the closed trades have brought, and the days that they are from. */
export function OrderStatistics({ words, summary, range, onRangeChange }: OrderStatisticsProps) {
  const { t } = useTranslation('pamm', { keyPrefix: 'closePosition.labels' });
  const rows = [
    [
      [words.total, summary?.earn_amount],
      [words.swaps, summary?.swaps],
    ],
    [
      [words.orders, summary?.profit],
      [words.commission, summary?.commission],
    ],
  ] as const;
  return (
    <Card className="gap-2">
      <View className="flex-row items-center justify-between gap-3">
        <Text className="text-sm font-semibold text-text-950">{words.title}</Text>
        <DateRangeButton range={range} onChange={onRangeChange} placeholder={t('all')} />
      </View>
      {rows.map((figures, index) => (
        <View key={index} className="flex-row flex-wrap justify-between gap-x-3">
          {figures.map(([label, value]) => (
            <Text key={label} className="text-xs text-text-700">
              {figuresInOrder(`${label}: ${formatCurrency(value)}`)}
            </Text>
          ))}
        </View>
      ))}
    </Card>
  );
}
