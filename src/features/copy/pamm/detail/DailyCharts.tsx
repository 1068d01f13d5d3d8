import { useState, type ReactElement } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { BarChart } from '@/components/charts/BarChart';
import { ChartCard } from '@/components/charts/ChartCard';
import { ChartTabs } from '@/components/charts/ChartControls';
import { LineChart } from '@/components/charts/LineChart';
import { useLoaded } from '@/components/lists/useLoaded';
import { useColors } from '@/components/theme/ColorMode';
import {
  getPammDailyMaxDrawdown,
  getPammDailyNetValue,
  getPammDailyProfit,
  type PammProduct,
} from '@/core/api/pammProductsApi';
import { toNumber } from '@/core/format/amount';
import { formatDates, getAlignedRangePastFuture } from '@/core/format/date';
import { rounded } from '@/core/format/money';

import { TogglePointerEventsWrapper } from '../../pieces/overview/TogglePointerEventsWrapper';

import { lastDrawdowns, netValueWindow } from './dailyFigures';
import { percentText } from './PammHead';

const PERIODS = ['7', '14', '30'] as const;

const axisOf = (formatter: (value: number) => string) => ({
  show: true,
  splitLine: { show: false },
  axisLabel: { fontSize: 10, formatter },
});

interface ChartProps {
  product: PammProduct;
  /** Another number asks anew. */
  renewals: number;
}

interface DailyChartProps<Point> extends ChartProps {
  title: string;
  load: (days: number) => Promise<{ data: Point[] }>;
  draw: (points: Point[]) => ReactElement;
}

/** What a product has come to, day by day. */
function DailyChart<Point>({ product, renewals, title, load, draw }: DailyChartProps<Point>) {
  const { t } = useTranslation('pamm', { keyPrefix: 'overview.timePeriods' });
  const [period, setPeriod] = useState<(typeof PERIODS)[number]>('7');
  const points = useLoaded([product.uuid, period, renewals], () => load(Number(period)));
  return (
    <ChartCard
      title={title}
      right={
        <View className="ms-auto shrink">
          <ChartTabs
            options={PERIODS.map((value) => ({
              value,
              label: t('daysWithPeriod', { period: value }),
            }))}
            value={period}
            onChange={setPeriod}
          />
        </View>
      }
      source={points}
      isEmpty={!points.data?.length}
    >
      <TogglePointerEventsWrapper>{draw(points.data ?? [])}</TogglePointerEventsWrapper>
    </ChartCard>
  );
}

export function NetValueChart({ product, ...chart }: ChartProps) {
  const { t } = useTranslation('pamm', { keyPrefix: 'overview.charts' });
  const { uuid, created_at, currency_symbol } = product;
  return (
    <DailyChart
      {...chart}
      product={product}
      title={t('netValueCurve')}
      load={async (days) => {
        const { data } = await getPammDailyNetValue({ uuid, ...netValueWindow(days, created_at) });
        return {
          data: data.map(({ dateh, equity }) => ({
            label: formatDates(dateh),
            value: toNumber(equity),
          })),
        };
      }}
      draw={(points) => (
        <LineChart chartData={points} xLableShow={false} maxLabels={3} currency={currency_symbol} />
      )}
    />
  );
}

export function DrawdownChart({ product, ...chart }: ChartProps) {
  const { t } = useTranslation('pamm', { keyPrefix: 'overview.charts' });
  const { error500 } = useColors();
  const { uuid } = product;
  return (
    <DailyChart
      {...chart}
      product={product}
      title={t('maxDrawdown')}
      load={async (days) => {
        const window = getAlignedRangePastFuture(days);
        const { data } = await getPammDailyMaxDrawdown({ uuid, ...window });
        return { data: lastDrawdowns(data, days) };
      }}
      draw={(bars) => (
        <BarChart
          chartData={bars}
          showTooltip
          barColorRules={() => error500}
          labelFormatter={() => ''}
          valueFormatter={percentText}
          yAxisOptions={axisOf(percentText)}
        />
      )}
    />
  );
}

export function ProfitChart({ product, ...chart }: ChartProps) {
  const { t } = useTranslation('pamm', { keyPrefix: 'overview.charts' });
  const { uuid, currency_symbol } = product;
  return (
    <DailyChart
      {...chart}
      product={product}
      title={t('profitAnalysis')}
      load={async (days) => {
        const { data } = await getPammDailyProfit({ uuid, ...getAlignedRangePastFuture(days) });
        return {
          data: data.map(({ dateh, profit }) => ({
            name: formatDates(dateh),
            value: toNumber(profit),
          })),
        };
      }}
      draw={(bars) => (
        <BarChart
          chartData={bars}
          showTooltip
          currency={currency_symbol}
          valueFormatter={rounded}
          labelFormatter={() => ''}
          symmetricZero="exact"
          yAxisOptions={axisOf(rounded)}
        />
      )}
    />
  );
}
