import { useState } from 'react';

import { ChartCard } from '@/components/charts/ChartCard';
import { ChartSelect, ChartTabs } from '@/components/charts/ChartControls';
import { EquityChart } from '@/components/charts/EquityChart';
import { useLoaded } from '@/components/lists/useLoaded';
import type { Id } from '@/core/api/shapes';
import { toNumber } from '@/core/format/amount';
import { formatDates } from '@/core/format/date';
import type { Numeric } from '@/core/trading/types';

import { windowOf, type Period, type Window } from './periods';
import { TogglePointerEventsWrapper } from './TogglePointerEventsWrapper';

interface ReturnDay {
  /** Unix seconds. */
  dateh: Numeric;
  value?: Numeric;
}

interface Kind<Value> {
  value: Value;
  label: string;
  /** "%" or a currency. */
  unit: string;
}

interface ReturnChartProps<KindName extends string> {
  productId: Id;
  /** What the curve can show; the first one shows at the start. */
  kinds: readonly [Kind<KindName>, ...Kind<KindName>[]];
  periodTitle: string;
  periods: readonly { value: Period; label: string }[];
  load: (kind: KindName, window: Window) => Promise<{ data: readonly ReturnDay[] }>;
  /** Another number asks anew. */
  renewals: number;
}

/** What a product has earned day by day. */
export function ReturnChart<KindName extends string>({
  productId,
  kinds,
  periodTitle,
  periods,
  load,
  renewals,
}: ReturnChartProps<KindName>) {
  const [kindName, setKindName] = useState(kinds[0].value);
  const [period, setPeriod] = useState<Period>('30');
  const days = useLoaded([productId, kindName, period, renewals], () =>
    load(kindName, windowOf(period)),
  );
  const { unit } = kinds.find(({ value }) => value === kindName) ?? kinds[0];
  const points = (days.data ?? []).map(({ dateh, value }) => ({
    label: formatDates(dateh),
    value: toNumber(value).toFixed(2),
  }));
  return (
    <ChartCard
      right={
        <>
          <ChartTabs options={kinds} value={kindName} onChange={setKindName} />
          <ChartSelect title={periodTitle} options={periods} value={period} onChange={setPeriod} />
        </>
      }
      source={days}
      isEmpty={points.length === 0}
    >
      <TogglePointerEventsWrapper>
        <EquityChart
          chartData={points}
          currency={unit}
          showPercentage={unit === '%'}
          maxLabels={3}
        />
      </TogglePointerEventsWrapper>
    </ChartCard>
  );
}
