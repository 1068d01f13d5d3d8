import type { ReactNode } from 'react';

import { NoDataView } from '@/components/lists/NoDataView';
import { Card, CardHeader } from '@/components/widgets/Card';
import type { TradingStats } from '@/core/api/tradingStats';

import { Figures } from '../Figures';

import { RatioBar } from './RatioBar';
import { SymbolRing } from './SymbolRing';

const HOUR = 3600;

interface TradingStatsCardProps {
  stats: TradingStats;
  texts: Record<
    'title' | 'symbols' | 'trades' | 'weekly' | 'holding' | 'results' | 'sides' | 'weeks',
    string
  >;
  /** Stands for the hours of trades that were never held. */
  noHours?: string;
  /** Further figures of the product, above the ratios. */
  children?: ReactNode;
}

/** What a product trades, how often and how well. */
export function TradingStatsCard({ stats, texts, noHours = '0', children }: TradingStatsCardProps) {
  const symbols = stats.total_trade_symbol ?? [];
  const held = Number(stats.trade_postion_second) || 0;
  return (
    <Card size="sm" className="gap-4">
      <CardHeader title={texts.title} showBorder={false} className="mb-0 pb-0" />
      {symbols.length > 0 ? (
        <SymbolRing
          title={texts.title}
          unit={texts.symbols}
          shares={symbols.map(({ symbol, percent }) => ({ symbol, share: percent }))}
        />
      ) : (
        <NoDataView className="py-10" />
      )}
      <Figures figures={[{ label: texts.trades, value: stats.total_trade_nums ?? 0 }]} />
      <Figures
        figures={[
          { label: texts.weekly, value: stats.trade_num_percent_week ?? 0 },
          { label: texts.holding, value: held ? (held / HOUR).toFixed(2) : noHours },
        ]}
      />
      {children}
      <RatioBar
        title={texts.results}
        positive={stats.total_gain_nums}
        negative={stats.total_loss_nums}
      />
      <RatioBar
        title={texts.sides}
        positive={stats.total_trade_open_nums}
        negative={stats.total_trade_close_nums}
      />
      <RatioBar
        title={texts.weeks}
        positive={stats.week_gain_nums}
        negative={stats.week_loss_nums}
      />
    </Card>
  );
}
