import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { TURN, useNetworkReturn } from '@/components/hooks/useNetworkReturn';
import { Icon } from '@/components/theme/Icon';
import { Spinner } from '@/components/ui/Spinner';
import { rounded, withCode } from '@/core/format/money';
import { formatAmount } from '@/core/trading/format';
import type { PositionExit } from '@/core/trading/types';
import { useAppSelector } from '@/store/hooks';
import { selectAccountCurrency } from '@/store/slice/AccountSlice';

import { ClosedSide, Result } from './ClosedFacts';
import { usePositionExits } from './closedOrders';
import { Fact, FactLine } from './OrderFacts';

function SubTradeItem({ trade, currency }: { trade: PositionExit; currency: string }) {
  const { t } = useTranslation('order', { keyPrefix: 'mt5Item' });
  return (
    <View className="gap-2 rounded-lg bg-background-50 p-3">
      <FactLine
        start={<ClosedSide cmd={trade.cmd} volume={trade.volume} way="out" />}
        end={<Text className="text-xs text-text-500">{trade.ticket}</Text>}
      />
      <Fact
        label={t('profitLoss')}
        value={<Result sign={trade.profit}>{withCode(rounded(trade.profit), currency)}</Result>}
      />
      <Fact label={t('closePrice')} value={formatAmount(trade.close_price, trade.digits)} />
      <Fact label={t('closeTime')} value={trade.close_time} />
    </View>
  );
}

/** The exits of a position, in its card. */
export function MT5ItemExpandedChildList({ positionId }: { positionId: number }) {
  const { t } = useTranslation(['order', 'common']);
  const currency = useAppSelector(selectAccountCurrency);
  const { status, rows, hasMore, retry, loadMore } = usePositionExits(positionId);
  useNetworkReturn(() => retry?.(), TURN.button);
  const isLoadingMore = status === 'loadingMore';
  if (status === 'loading') return <Spinner />;
  return (
    <View className="gap-2">
      {rows.map((trade, index) => (
        <SubTradeItem key={index} trade={trade} currency={currency} />
      ))}
      {(hasMore || retry) && (
        <Pressable
          role="button"
          disabled={isLoadingMore}
          aria-busy={isLoadingMore}
          onPress={retry ?? loadMore}
          className="h-9 flex-row items-center justify-center gap-1 active:opacity-60"
        >
          {isLoadingMore ? (
            <Spinner size={16} />
          ) : (
            <>
              <Icon name="refresh-ccw-05" size={14} className="text-text-700" />
              <Text className="text-xs text-text-700">
                {rows.length > 0 ? t('mt5Item.loadMore') : t('common:retry')}
              </Text>
            </>
          )}
        </Pressable>
      )}
    </View>
  );
}
