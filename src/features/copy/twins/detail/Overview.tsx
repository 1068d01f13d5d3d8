import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { Card } from '@/components/widgets/Card';
import type { CopySignalDetail } from '@/core/api/followSignalsApi';
import { formatCurrency } from '@/core/format/number';
import { orDash } from '@/core/format/orDash';
import { useDelayedRender } from '@/core/hooks/useDelayedRender';

import { Figures } from '../../pieces/Figures';
import { Introduction } from '../../pieces/overview/Introduction';
import type { TwinProduct } from '../product';
import { useTwinText } from '../texts';

import { EarningsChartCard } from './EarningsChartCard';
import { ProfitAnalysisChartCard } from './ProfitAnalysisChartCard';
import { ProfitShareModal } from './ProfitShareModal';
import { SubscriptionFeeModal } from './SubscriptionFeeModal';
import { SymbolShareChartCard } from './SymbolShareChartCard';
import { TradingVolumeChartCard } from './TradingVolumeChartCard';

export interface OverviewProps {
  product: TwinProduct;
  detail: CopySignalDetail;
  /** Another number asks for the charts anew. */
  renewals: number;
}

/** A signal's figures and charts. */
export function Overview(props: OverviewProps) {
  const { product, detail } = props;
  const t = useTwinText(product, 'tabs');
  // Only standard signals can earn a share.
  const { t: standard } = useTranslation('originDetail');
  const showsCharts = useDelayedRender();
  const [isFeeOpen, setFeeOpen] = useState(false);
  const closeFee = () => setFeeOpen(false);
  const { currency, copy_count_ing = 0, copy_count = 0, trade_nums_day } = detail;
  const isSubscribed = product.detail.isSubscribed(detail);

  return (
    <View className="gap-3 p-3">
      <Card className="gap-3">
        <Figures
          figures={[
            {
              label: `${t('overview.stats.netValue')} (${currency || '-'})`,
              value: formatCurrency(detail.signal_equity ?? 0),
            },
            {
              label: t('overview.stats.followers'),
              value: orDash`${copy_count_ing} / ${copy_count}`,
            },
          ]}
        />
        <Figures
          figures={[
            {
              label: `${t('overview.stats.followProfitLoss')} (USD)`,
              value: formatCurrency(detail.follow_profit_amount ?? 0),
            },
            { label: t('overview.stats.tradeCount'), value: detail.total_trade_nums ?? 0 },
          ]}
        />
      </Card>
      <Card>
        <Figures
          figures={[
            isSubscribed
              ? {
                  label: t('overview.stats.subscriptionFee'),
                  value: `${detail.fee ?? '-'} ${t('overview.units.usdPerMonth')}`,
                  onPress: () => setFeeOpen(true),
                }
              : {
                  label: standard('overview.stats.profitShare'),
                  value: `${detail.profit_fee ?? '0.00'}%`,
                  onPress: () => setFeeOpen(true),
                },
            {
              label: t('overview.stats.leverage'),
              value: Number(detail.balance_leverage) ? `1:${detail.balance_leverage}` : '-',
            },
          ]}
        />
      </Card>
      <Card>
        <Figures
          figures={[
            { label: t('overview.stats.joinDays'), value: detail.join_days ?? 0 },
            {
              label: t('overview.stats.tradeFrequency'),
              value: (Number(trade_nums_day) || 0).toFixed(2),
            },
          ]}
        />
      </Card>
      <Introduction
        title={t('overview.stats.signalIntro')}
        titleType={3}
        record={detail}
        translated={[detail.description_trans, detail.desc_trans]}
        written={[detail.description, detail.desc]}
      />
      {showsCharts && (
        <>
          <EarningsChartCard {...props} />
          <ProfitAnalysisChartCard {...props} />
          <TradingVolumeChartCard {...props} />
          <SymbolShareChartCard {...props} />
        </>
      )}
      {isSubscribed ? (
        <SubscriptionFeeModal isOpen={isFeeOpen} onClose={closeFee} prices={detail} />
      ) : (
        <ProfitShareModal isOpen={isFeeOpen} onClose={closeFee} period={detail.period} />
      )}
    </View>
  );
}
