import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { cn } from '@/components/ui/cn';
import { SymbolIcon } from '@/components/widgets/SymbolIcon';
import type { IbTradeRecord, IbTradeSummary } from '@/core/api/ibReportsApi';
import { figuresInOrder } from '@/core/format/figuresInOrder';
import { asSent } from '@/core/format/money';
import { inFull } from '@/core/format/number';
import { orDash } from '@/core/format/orDash';

import { dealOf, isGain, tradeTime, type OrderType } from '../../pieces/trades';
import { CommandTag, DealTag } from '../../pieces/TradeTags';

interface TradeCardProps {
  orderType: OrderType;
  trade: IbTradeRecord;
  summary: IbTradeSummary | undefined;
  onPress: () => void;
}

/** An order of a customer. */
export function TradeCard({ orderType, trade, summary, onPress }: TradeCardProps) {
  const { t } = useTranslation('ibReport', { keyPrefix: 'tradeReport.trade' });
  const deal = dealOf(orderType, trade, summary);
  const levels = [
    [t('stopProfit'), trade.price_tp],
    [t('stopLoss'), trade.price_sl],
  ] as const;
  const facts = {
    stopOrder: {
      prices: [
        [t('openPrice'), trade.open_price],
        // Nothing is closed by the deal that opens a position.
        [t('pinPrice'), deal === 'in' ? '' : trade.close_price],
      ],
      times: [
        [t('openTime'), trade.open_time],
        [t('closeTime'), trade.close_time],
      ],
    },
    position: {
      prices: [[t('openPrice'), trade.open_price], ...levels],
      times: [[t('openTime'), trade.create_time]],
    },
    pend: { prices: levels, times: [[t('upOrderTimeValue'), trade.order_time]] },
  } as const;
  const { prices, times } = facts[orderType];

  return (
    <Pressable
      role="button"
      onPress={onPress}
      className="mb-3 gap-2.5 rounded-lg bg-background-0 p-4 active:opacity-70"
    >
      <View className="flex-row items-center gap-2">
        <SymbolIcon symbol={trade.symbol} />
        <Text className="me-auto shrink text-sm font-semibold text-text-900">{trade.symbol}</Text>
        <Text className="text-xs text-text-600">{orDash`#${trade.ticket}`}</Text>
      </View>
      <View className="flex-row flex-wrap items-center justify-between gap-2">
        <View className="flex-row items-center gap-2">
          <CommandTag orderType={orderType} trade={trade} />
          <DealTag deal={deal} />
          <Text className="text-xs text-text-900">{orDash`${trade.volume} ${t('volume')}`}</Text>
        </View>
        {orderType === 'pend' ? (
          <Text className="text-xs text-text-900">
            {`${t('gdj')} ${inFull(trade.order_price || '--')}`}
          </Text>
        ) : (
          <Profit trade={trade} />
        )}
      </View>
      <View className="flex-row flex-wrap justify-between gap-x-4 gap-y-1">
        {prices.map(([label, price]) => (
          <Text key={label} className="text-xs text-text-600">
            {`${label} `}
            <Text className="text-text-900">{inFull(price || '--')}</Text>
          </Text>
        ))}
      </View>
      <View className="flex-row flex-wrap justify-between gap-x-4 gap-y-1 border-t border-border-50 pt-2.5">
        {times.map(([label, time]) => (
          <View key={label} className="gap-0.5">
            <Text className="text-xs text-text-600">{label}</Text>
            <Text className="text-xs text-text-900">{tradeTime(time)}</Text>
          </View>
        ))}
      </View>
    </Pressable>
  );
}

/** In the account's currency, which is named where it is not that of the sums. */
function Profit({ trade }: { trade: IbTradeRecord }) {
  const { profit_amount, currency } = trade;
  const hasGained = isGain(trade);
  const unit = currency && currency !== 'USD' ? ` ${currency}` : '';
  return (
    <Text
      className={cn('text-sm font-semibold', hasGained ? 'text-success-500' : 'text-error-500')}
    >
      {figuresInOrder(`${hasGained ? '+' : ''}${asSent(profit_amount)}${unit}`)}
    </Text>
  );
}
