import { useTranslation } from 'react-i18next';

import { NoDataView } from '@/components/lists/NoDataView';
import { Card, CardHeader } from '@/components/widgets/Card';
import type { SmartCopySignal } from '@/core/api/smartCopySignalsApi';

import { Figures } from '../../pieces/Figures';
import { SymbolRing } from '../../pieces/overview/SymbolRing';

import { RatioBar } from './RatioBar';

const HOUR = 3600;

/** What the signal trades, how often and how well. */
export function TradingStatsCard({ signal }: { signal: SmartCopySignal }) {
  const { t } = useTranslation('qelDetail', { keyPrefix: 'overview' });
  const symbols = signal.total_trade_symbol ?? [];
  const held = Number(signal.trade_postion_second) || 0;
  return (
    <Card size="sm" className="gap-4">
      <CardHeader title={t('charts.tradingStats')} showBorder={false} className="mb-0 pb-0" />
      {symbols.length > 0 ? (
        <SymbolRing
          title={t('charts.tradingStats')}
          unit={t('trading.varieties')}
          shares={symbols.map(({ symbol, percent }) => ({ symbol, share: percent }))}
        />
      ) : (
        <NoDataView className="py-10" />
      )}
      <Figures
        figures={[{ label: t('trading.tradeCount'), value: signal.total_trade_nums ?? 0 }]}
      />
      <Figures
        figures={[
          { label: t('trading.avgWeeklyTrades'), value: signal.trade_num_percent_week ?? 0 },
          { label: t('trading.avgTradeTime'), value: held ? (held / HOUR).toFixed(2) : '0' },
        ]}
      />
      <Figures
        figures={[
          {
            label: t('trading.consecutiveGains'),
            value: signal.total_continue_gain_nums || '-',
          },
          {
            label: t('trading.consecutiveLosses'),
            value: signal.total_continue_loss_nums || '-',
          },
        ]}
      />
      <RatioBar
        title={t('trading.profitLossTrades')}
        positive={signal.total_gain_nums}
        negative={signal.total_loss_nums}
      />
      <RatioBar
        title={t('trading.buySellTrades')}
        positive={signal.total_trade_open_nums}
        negative={signal.total_trade_close_nums}
      />
      <RatioBar
        title={t('trading.profitLossWeeks')}
        positive={signal.week_gain_nums}
        negative={signal.week_loss_nums}
      />
    </Card>
  );
}
