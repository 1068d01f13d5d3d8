import { StatusBadge } from '@/components/widgets/StatusBadge';
import { getAlignedRangePastFuture } from '@/core/format/date';
import { formatCurrency, signValue } from '@/core/format/number';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { Followers } from '../../pieces/square/Followers';
import { SignalList, type SortTab } from '../../pieces/square/SignalList';
import { TradingInvestorItem } from '../../pieces/square/TradingInvestorItem';
import type { TwinProduct } from '../product';
import { useTwinText } from '../texts';

import { signalIdOf, squareItemOf } from './squareItem';

interface TwinSignalListProps {
  product: TwinProduct;
  /** Whether the member's country allows copying. */
  tradeAllowed?: boolean;
}

type Sort = Pick<
  Parameters<TwinProduct['api']['getPlatformCopyIndexData']>[0],
  'type' | 'is_recommand'
>;

/** The days over which the signals are compared. */
const DAYS = 8;

/** The signals of a product to copy between accounts. */
export function TwinSignalList({ product, tradeAllowed = true }: TwinSignalListProps) {
  const t = useTwinText(product, 'list');
  const { navigate } = useAppNavigation();
  const tabs: SortTab<Sort>[] = [
    { key: 'highYield', title: t('tabs.highYield'), sort: { type: 'earning_amount' } },
    { key: 'recommended', title: t('tabs.recommended'), sort: { is_recommand: 1 } },
    { key: 'lowDrawdown', title: t('tabs.lowDrawdown'), sort: { type: 'max_drawdown' } },
    { key: 'lowManagementFee', title: t('tabs.lowManagementFee'), sort: { type: 'fee' } },
    { key: 'all', title: t('tabs.all'), sort: {} },
  ];
  return (
    <SignalList
      tabs={tabs}
      load={(query) =>
        product.api.getPlatformCopyIndexData({ ...query, ...getAlignedRangePastFuture(DAYS) })
      }
      idOf={signalIdOf}
      endThreshold={product.square.endThreshold}
      renderItem={(signal, { key }) => (
        <TradingInvestorItem
          item={squareItemOf(signal)}
          onPress={(id) => navigate(product.routes.signal, { id })}
          action={t('labels.follow')}
          actionDisabled={!tradeAllowed}
          titleSlot={
            key === 'all' &&
            product.square.marksRecommended &&
            Number(signal.is_recommand) === 1 && (
              <StatusBadge text={t('tabs.recommended')} tone="success" />
            )
          }
          subtitle={<Followers {...signal} count={product.square.followers(signal)} />}
          footerItems={[
            { label: t('labels.maxDrawdown'), value: signValue(signal.max_drawdown) },
            {
              label: t('labels.followProfit'),
              value: `${formatCurrency(signal.follow_profit_amount ?? 0)} USD`,
            },
          ]}
        />
      )}
    />
  );
}
