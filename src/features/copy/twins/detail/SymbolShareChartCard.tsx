import { ChartCard } from '@/components/charts/ChartCard';
import { useLoaded } from '@/components/lists/useLoaded';

import { SymbolRing } from '../../pieces/overview/SymbolRing';
import { useTwinText } from '../texts';

import type { OverviewProps } from './Overview';

/** What the signal trades. */
export function SymbolShareChartCard({ product, detail, renewals }: OverviewProps) {
  const t = useTwinText(product, 'tabs');
  const { signal_id } = detail;
  const symbols = useLoaded([signal_id, renewals], () =>
    product.api.getSignalSourceHistoryTrade({ signal_id }),
  );
  const shares = symbols.data ?? [];
  const title = t('overview.charts.tradingStats');
  return (
    <ChartCard title={title} source={symbols} isEmpty={shares.length === 0}>
      <SymbolRing
        title={title}
        unit={t('overview.charts.varieties')}
        shares={shares.map(({ symbol, percentage }) => ({ symbol, share: percentage }))}
      />
    </ChartCard>
  );
}
