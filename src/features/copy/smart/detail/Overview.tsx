import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { Card } from '@/components/widgets/Card';
import { RiskGrade } from '@/components/widgets/RiskGrade';
import {
  getQelCopyDayEarning,
  getQelCopyDayNetValue,
  type SmartCopySignal,
} from '@/core/api/smartCopySignalsApi';
import { readAmount } from '@/core/format/amount';
import { formatDates } from '@/core/format/date';
import { calculateProfitLossRatio, formatCurrency } from '@/core/format/number';
import { orDash } from '@/core/format/orDash';
import { useDelayedRender } from '@/core/hooks/useDelayedRender';
import type { Numeric } from '@/core/trading/types';

import { Figures } from '../../pieces/Figures';
import { Introduction } from '../../pieces/overview/Introduction';
import type { Period } from '../../pieces/overview/periods';
import { ReturnChart } from '../../pieces/overview/ReturnChart';

import { MonthlyReturnChart, MonthlyRiskLevelChart } from './MonthlyCharts';
import { SettlementPeriodBar } from './SettlementPeriodBar';
import { TradingStatsCard } from './TradingStatsCard';

const PERIODS = [
  ['7', '7days'],
  ['30', '30days'],
  ['90', '3months'],
  ['180', '6months'],
  ['365', '1year'],
] as const satisfies [Period, string][];

interface OverviewProps {
  signal: SmartCopySignal;
  /** Another number asks for the charts anew. */
  renewals: number;
}

/** What has to be known of a signal before one copies it. */
export function Overview({ signal, renewals }: OverviewProps) {
  const { t } = useTranslation('qelDetail', { keyPrefix: 'overview' });
  const { t: detail } = useTranslation('qelDetail');
  const showsCharts = useDelayedRender();
  const { uuid, currency_symbol: currency = '-', available_amount: available } = signal;
  const money = (amount?: Numeric) => formatCurrency(amount ?? 0);
  const inCurrency = (label: string) => orDash`${label} (${currency})`;
  const chart = { uuid, renewals };

  return (
    <View className="gap-3 p-3">
      <Card className="gap-3">
        <Figures
          figures={[
            { label: inCurrency(t('stats.signalNetValue')), value: money(signal.equity) },
            {
              label: detail('stats.riskLevel'),
              value: <RiskGrade value={Number(signal.risk_level) || 0} />,
            },
          ]}
        />
        <Figures
          figures={[
            { label: inCurrency(t('stats.minInvestment')), value: money(signal.minimum_deposit) },
            {
              label: inCurrency(t('stats.availableAmount')),
              value: readAmount(available)?.isNegative() ? '0' : formatCurrency(available),
            },
          ]}
        />
        <Figures
          figures={[
            { label: t('stats.followers'), value: signal.total_copy_count ?? 0 },
            {
              label: t('stats.leverage'),
              value: Number(signal.leverage) ? `1:${signal.leverage}` : '-',
            },
          ]}
        />
        <Figures
          figures={[{ label: t('stats.releaseDate'), value: formatDates(signal.created_at) }]}
        />
      </Card>
      <SettlementPeriodBar signal={signal} />
      <Introduction
        title={t('stats.tradingIntro')}
        titleType={2}
        record={signal}
        translated={[signal.description_trans]}
        written={[signal.description]}
      />
      <Card className="gap-3">
        <Figures
          figures={[
            { label: inCurrency(t('stats.totalPnL')), value: money(signal.total_net_profit) },
            {
              label: t('stats.profitLossRatio'),
              value: calculateProfitLossRatio(signal.total_gain_amount, signal.total_loss_amount),
            },
          ]}
        />
        <Figures
          figures={[
            {
              label: inCurrency(t('stats.dailyMaxGain')),
              value: money(signal.day_max_gain_amount),
              tone: 'up',
            },
            {
              label: inCurrency(t('stats.dailyMaxLoss')),
              value: money(signal.day_max_loss_amount),
              tone: 'down',
            },
          ]}
        />
        <Figures
          figures={[
            {
              label: inCurrency(t('stats.profit')),
              value: money(signal.total_gain_amount),
              tone: 'up',
            },
            {
              label: inCurrency(t('stats.loss')),
              value: money(signal.total_loss_amount),
              tone: 'down',
            },
          ]}
        />
      </Card>
      {showsCharts && (
        <>
          <ReturnChart
            productId={uuid}
            kinds={[
              { value: 'rate', label: t('charts.returnRate'), unit: '%' },
              { value: 'equity', label: t('charts.netValue'), unit: currency },
            ]}
            periodTitle={t('charts.time')}
            periods={PERIODS.map(([value, name]) => ({
              value,
              label: t(`charts.timeOptions.${name}`),
            }))}
            load={async (kind, window) => {
              const query = { uuid, ...window };
              if (kind === 'rate') {
                const { data } = await getQelCopyDayEarning(query);
                return { data: data.map(({ dateh, earning_rate: value }) => ({ dateh, value })) };
              }
              const { data } = await getQelCopyDayNetValue(query);
              return { data: data.map(({ dateh, equity: value }) => ({ dateh, value })) };
            }}
            renewals={renewals}
          />
          <MonthlyReturnChart {...chart} />
          <MonthlyRiskLevelChart {...chart} />
          <TradingStatsCard signal={signal} />
        </>
      )}
    </View>
  );
}
