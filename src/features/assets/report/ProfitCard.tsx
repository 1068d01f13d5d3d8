import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { BarChart } from '@/components/charts/BarChart';
import { Select } from '@/components/forms/Select';
import { Icon } from '@/components/theme/Icon';
import { ChoicePressable } from '@/components/ui/ChoicePressable';
import { cn } from '@/components/ui/cn';

import { ChartCard } from '../ChartCard';

import type { useReport } from './useReport';

const TIME_TYPES = [
  { type: '1', label: 'day' },
  { type: '2', label: 'hour' },
] as const;

interface ProfitCardProps {
  report: ReturnType<typeof useReport>;
}

/** What each day or hour has brought, with all symbols or one. */
export function ProfitCard({ report }: ProfitCardProps) {
  const { t } = useTranslation('order', { keyPrefix: 'report' });
  const { profit, timeType, chooseTimeType, symbol, symbols, chooseSymbol } = report;
  return (
    <ChartCard
      title={t('profitLossAnalysis')}
      right={
        <>
          <View role="tablist" className="flex-row rounded-md bg-background-100 p-0.5">
            {TIME_TYPES.map(({ type, label }) => (
              <ChoicePressable
                key={type}
                role="tab"
                aria-selected={type === timeType}
                hitSlop={{ top: 10, bottom: 10 }}
                onPress={() => chooseTimeType(type)}
                className={cn('rounded px-2 py-1', type === timeType && 'bg-background-0')}
              >
                <Text
                  className={cn(
                    'text-xs',
                    type === timeType ? 'font-bold text-text-950' : 'text-text-700',
                  )}
                >
                  {t(label)}
                </Text>
              </ChoicePressable>
            ))}
          </View>
          <Select
            title={t('tradingSymbol')}
            options={[
              { label: t('allSymbols'), value: '' },
              ...symbols.map((name) => ({ label: name, value: name })),
            ]}
            value={symbol}
            onChange={({ value }) => chooseSymbol(String(value))}
            className="ms-auto shrink"
          >
            <View className="min-h-11 flex-row items-center gap-1">
              <Text numberOfLines={1} className="max-w-24 shrink text-xs text-text-900">
                {symbol || t('allSymbols')}
              </Text>
              <Icon name="triangle" size={10} className="text-text-700" />
            </View>
          </Select>
        </>
      }
      source={profit}
      isEmpty={profit.bars.length === 0}
    >
      <BarChart
        chartData={profit.bars}
        showTooltip
        labelFormatter={() => ''}
        yAxisOptions={{ show: true }}
        seriesOptions={{ barWidth: 7, showBackground: false }}
      />
    </ChartCard>
  );
}
