import { useTranslation } from 'react-i18next';

import { BarChart } from '@/components/charts/BarChart';
import { ChartCard } from '@/components/charts/ChartCard';
import { ChartSelect, ChartTabs } from '@/components/charts/ChartControls';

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
          <ChartTabs
            options={TIME_TYPES.map(({ type, label }) => ({ value: type, label: t(label) }))}
            value={timeType}
            onChange={chooseTimeType}
          />
          <ChartSelect
            title={t('tradingSymbol')}
            options={[
              { label: t('allSymbols'), value: '' },
              ...symbols.map((name) => ({ label: name, value: name })),
            ]}
            value={symbol}
            onChange={chooseSymbol}
          />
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
