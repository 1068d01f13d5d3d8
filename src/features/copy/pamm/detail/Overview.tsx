import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { Card } from '@/components/widgets/Card';
import type { PammProduct } from '@/core/api/pammProductsApi';
import { formatDates } from '@/core/format/date';
import { calculateProfitLossRatio, formatCurrency } from '@/core/format/number';
import { useDelayedRender } from '@/core/hooks/useDelayedRender';
import type { Numeric } from '@/core/trading/types';

import { Figures } from '../../pieces/Figures';
import { Introduction } from '../../pieces/overview/Introduction';
import { SettlementIntervalSheet } from '../../pieces/overview/SettlementIntervalSheet';
import { TradingStatsCard } from '../../pieces/overview/TradingStatsCard';

import { DrawdownChart, NetValueChart, ProfitChart } from './DailyCharts';
import { percentText } from './PammHead';
import { settlementCycle } from './settlementCycle';

interface OverviewProps {
  product: PammProduct;
  /** Another number asks for the charts anew. */
  renewals: number;
}

/** What has to be known of a product before one invests in it. */
export function Overview({ product, renewals }: OverviewProps) {
  const { t } = useTranslation('pamm');
  const [isCycleExplained, setCycleExplained] = useState(false);
  const showsCharts = useDelayedRender();
  const { currency_symbol: currency = '-' } = product;
  const money = (amount?: Numeric) => formatCurrency(amount ?? 0);
  const label = (name: 'netValue' | 'totalProfitLoss' | 'profit' | 'loss') =>
    `${t(`overview.labels.${name}`)} (${currency})`;
  const chart = { product, renewals };

  return (
    <View className="gap-3 p-3">
      <Card className="gap-3">
        <Figures
          figures={[
            { label: label('netValue'), value: money(product.equity) },
            { label: t('overview.labels.subscribers'), value: product.total_copy_count ?? 0 },
          ]}
        />
        <Figures
          figures={[
            {
              label: t('overview.labels.settlementCycle'),
              value: settlementCycle(product, t),
              onPress: () => setCycleExplained(true),
            },
          ]}
        />
        <Figures
          figures={[
            {
              label: t('pammDetail.labels.managementFee'),
              value: percentText(product.management_fee),
            },
            { label: t('overview.labels.releaseDate'), value: formatDates(product.created_at) },
          ]}
        />
      </Card>
      <Introduction
        title={t('overview.labels.tradingIntroduction')}
        titleType={2}
        record={product}
        translated={[product.description_trans]}
        written={[product.description]}
      />
      <Card className="gap-3">
        <Figures
          figures={[{ label: label('totalProfitLoss'), value: money(product.strategy_profit) }]}
        />
        <Figures
          figures={[
            {
              label: t('overview.labels.dailyMaxProfit'),
              value: money(product.day_max_gain_amount),
              tone: 'up',
            },
            {
              label: t('overview.labels.dailyMaxLoss'),
              value: money(product.day_max_loss_amount),
              tone: 'down',
            },
          ]}
        />
      </Card>
      <Card className="gap-3">
        <Figures
          figures={[
            {
              label: t('overview.labels.profitLossRatio'),
              value: calculateProfitLossRatio(product.total_gain_amount, product.total_loss_amount),
            },
          ]}
        />
        <Figures
          figures={[
            { label: label('profit'), value: money(product.total_gain_amount), tone: 'up' },
            { label: label('loss'), value: money(product.total_loss_amount), tone: 'down' },
          ]}
        />
      </Card>
      {showsCharts && (
        <>
          <NetValueChart {...chart} />
          <DrawdownChart {...chart} />
          <ProfitChart {...chart} />
          <TradingStatsCard
            stats={product}
            noHours="0.00"
            texts={{
              title: t('overview.charts.tradingStats'),
              symbols: t('overview.values.varieties'),
              trades: t('overview.stats.tradingCount'),
              weekly: t('overview.stats.weeklyAvgTrading'),
              holding: t('overview.stats.avgTradingTime'),
              results: t('overview.stats.profitLossTrades'),
              sides: t('overview.stats.buySellTrades'),
              weeks: t('overview.stats.profitLossWeeks'),
            }}
          />
        </>
      )}
      <SettlementIntervalSheet isOpen={isCycleExplained} onClose={() => setCycleExplained(false)} />
    </View>
  );
}
