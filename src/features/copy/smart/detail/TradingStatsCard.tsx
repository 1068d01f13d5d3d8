import { useTranslation } from 'react-i18next';

import type { SmartCopySignal } from '@/core/api/smartCopySignalsApi';

import { Figures } from '../../pieces/Figures';
import { TradingStatsCard as StatsCard } from '../../pieces/overview/TradingStatsCard';

/** What the signal trades, how often and how well. */
export function TradingStatsCard({ signal }: { signal: SmartCopySignal }) {
  const { t } = useTranslation('qelDetail', { keyPrefix: 'overview' });
  return (
    <StatsCard
      stats={signal}
      texts={{
        title: t('charts.tradingStats'),
        symbols: t('trading.varieties'),
        trades: t('trading.tradeCount'),
        weekly: t('trading.avgWeeklyTrades'),
        holding: t('trading.avgTradeTime'),
        results: t('trading.profitLossTrades'),
        sides: t('trading.buySellTrades'),
        weeks: t('trading.profitLossWeeks'),
      }}
    >
      <Figures
        figures={[
          {
            label: t('trading.consecutiveGains'),
            value: Number(signal.total_continue_gain_nums) || '-',
          },
          {
            label: t('trading.consecutiveLosses'),
            value: Number(signal.total_continue_loss_nums) || '-',
          },
        ]}
      />
    </StatsCard>
  );
}
