import { useTranslation } from 'react-i18next';

import { InfoList } from '@/components/lists/InfoList';
import { Card } from '@/components/widgets/Card';
import type { IbTradeSummary } from '@/core/api/ibReportsApi';
import { readAmount } from '@/core/format/amount';
import { figuresInOrder } from '@/core/format/figuresInOrder';
import { asSent } from '@/core/format/money';
import type { Numeric } from '@/core/trading/types';

type Figure = Numeric | null | undefined;

const isGiven = (figure: Figure): figure is Numeric =>
  figure !== undefined && figure !== null && figure !== '';

function inkOf(profit: Numeric): string {
  const amount = readAmount(profit);
  if (amount?.gt(0)) return 'text-success-500';
  return amount?.lt(0) ? 'text-error-500' : 'text-text-900';
}

/** The sums of all orders that the filters find; unknown until they have been loaded. */
export function TradeSummary({ summary }: { summary: IbTradeSummary | undefined }) {
  const { t } = useTranslation('ibReport', { keyPrefix: 'tradeReport.stats' });
  /** The first figure that the server gives; it leaves out zeros. */
  const figure = (...names: (keyof IbTradeSummary)[]): Numeric =>
    names.map((name) => summary?.[name]).find(isGiven) ?? 0;
  const text = (value: Numeric) => (summary ? figuresInOrder(asSent(value)) : '--');

  const profit = figure('trade_profit', 'profit_amount');
  return (
    <Card size="sm">
      <InfoList
        titleClassName="text-xs text-text-600"
        valueClassName="text-sm font-semibold text-text-900"
        contentClassName="items-center"
        data={[
          {
            title: t('tradeProfitUsd'),
            value: text(profit),
            valueClassName: `text-sm font-semibold ${inkOf(profit)}`,
          },
          { title: t('totalTradeVolumeLots'), value: text(figure('trade_volume', 'volume_count')) },
          { title: t('usdLots'), value: text(figure('volume_count_usd')) },
          { title: t('uscLots'), value: text(figure('volume_count_usc')) },
        ]}
      />
    </Card>
  );
}
