import { ReturnChart } from '../../pieces/overview/ReturnChart';
import { useTwinText } from '../texts';

import type { OverviewProps } from './Overview';
import { usePeriods } from './usePeriods';

/** What the signal has earned day by day, in percent or money. */
export function EarningsChartCard({ product, detail, renewals }: OverviewProps) {
  const t = useTwinText(product, 'tabs');
  const { signal_id, currency } = detail;
  return (
    <ReturnChart
      productId={signal_id}
      kinds={[
        { value: 'rate', label: t('overview.charts.returnRate'), unit: '%' },
        { value: 'amount', label: t('overview.charts.totalReturn'), unit: currency || '-' },
      ]}
      periodTitle={t('overview.charts.days')}
      periods={usePeriods(product)}
      load={async (type, window) => {
        const { data } = await product.api.getSignalSourceEarning({ signal_id, type, ...window });
        return {
          data: data.map(({ dateh, earning_rate, earning_amount }) => ({
            dateh,
            value: type === 'rate' ? earning_rate : earning_amount,
          })),
        };
      }}
      renewals={renewals}
    />
  );
}
