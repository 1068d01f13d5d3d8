import { useState } from 'react';
import { Text } from 'react-native';

import { BarChart } from '@/components/charts/BarChart';
import { ChartCard } from '@/components/charts/ChartCard';
import { ChartSelect } from '@/components/charts/ChartControls';
import { useLoaded } from '@/components/lists/useLoaded';
import { useColors } from '@/components/theme/ColorMode';
import { formatDate, getAlignedRangePastFuture } from '@/core/format/date';
import { rounded } from '@/core/format/money';

import type { Period } from '../../pieces/overview/periods';
import { TogglePointerEventsWrapper } from '../../pieces/overview/TogglePointerEventsWrapper';
import { useTwinText } from '../texts';

import type { OverviewProps } from './Overview';
import { usePeriods } from './usePeriods';

/** The server's bars for long periods stand for more than a day. */
const LONG = 90;

/** How much the signal has traded. */
export function TradingVolumeChartCard({ product, detail, renewals }: OverviewProps) {
  const t = useTwinText(product, 'tabs');
  const { primary500 } = useColors();
  const [period, setPeriod] = useState<Period>('30');
  const periods = usePeriods(product);
  const { signal_id } = detail;
  const volumes = useLoaded([signal_id, period, renewals], () =>
    product.api.getDailyTradeUsd({
      signal_id,
      type: Number(period) >= LONG ? 2 : 1,
      ...getAlignedRangePastFuture(Number(period)),
      zone: 8,
    }),
  );
  const bars = (volumes.data ?? []).map(({ dateh, trade_usd_amount }) => ({
    name: formatDate(dateh, 'MM-DD'),
    value: trade_usd_amount,
  }));
  return (
    <ChartCard
      title={t('overview.charts.tradingVolume')}
      right={
        <>
          <Text className="shrink text-xs text-text-700">
            {t('overview.charts.tradingVolumeUnit')}
          </Text>
          <ChartSelect
            title={t('overview.charts.time')}
            options={periods.filter(({ value }) => value !== '14')}
            value={period}
            onChange={setPeriod}
          />
        </>
      }
      source={volumes}
      isEmpty={bars.length === 0}
    >
      <TogglePointerEventsWrapper>
        <BarChart
          chartData={bars}
          valueFormatter={rounded}
          labelFormatter={rounded}
          barColorRules={() => primary500}
        />
      </TogglePointerEventsWrapper>
    </ChartCard>
  );
}
