import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import type { InfoListRow } from '@/components/lists/InfoList';
import { cn } from '@/components/ui/cn';
import { StatusBadge } from '@/components/widgets/StatusBadge';
import { SymbolIcon } from '@/components/widgets/SymbolIcon';
import type { IbTradeRecord, IbTradeSummary } from '@/core/api/ibReportsApi';
import { figuresInOrder } from '@/core/format/figuresInOrder';
import { asSent, withCode } from '@/core/format/money';
import { inFull } from '@/core/format/number';
import { orDash } from '@/core/format/orDash';

import { DetailCard } from './DetailSheet';
import { RevealedEmail } from './RevealedEmail';
import { commandOf, dealOf, isGain, tradeTime, type OrderType } from './trades';
import { CommandTag } from './TradeTags';

const INK = { buy: 'text-success-500', sell: 'text-error-500' } as const;

interface TradeCardsProps {
  orderType: OrderType;
  trade: IbTradeRecord;
  summary?: IbTradeSummary;
}

/** Everything about one order, and whose it is. */
export function TradeCards({ orderType, trade, summary }: TradeCardsProps) {
  const { t } = useTranslation('ibReport', { keyPrefix: 'tradeReport.trade' });
  const deal = dealOf(orderType, trade, summary);
  const hasGained = isGain(trade);

  const courses: Record<OrderType, InfoListRow[]> = {
    stopOrder: [
      ...(deal
        ? [
            {
              title: t('trend'),
              value: t(deal),
              valueClassName: cn('text-sm', INK[deal === 'out' ? 'sell' : 'buy']),
            },
          ]
        : []),
      { title: t('openPriceValue'), value: trade.open_price || '--' },
      { title: t('closePrice'), value: trade.close_price || '--' },
      { title: t('openTimeValue'), value: tradeTime(trade.open_time) },
      { title: t('closeTimeValue'), value: tradeTime(trade.close_time) },
    ],
    position: [
      { title: t('openPriceValue'), value: trade.open_price || '--' },
      { title: t('currentPriceValue'), value: trade.current_price || '--' },
      { title: t('openTimeValue'), value: tradeTime(trade.create_time) },
    ],
    pend: [{ title: t('upOrderTimeValue'), value: tradeTime(trade.order_time) }],
  };

  return (
    <>
      <DetailCard
        rows={[
          { title: t('orderNo'), value: trade.ticket },
          {
            title: t('profitLoss'),
            value: (
              <Text className="shrink text-end text-sm text-text-900">
                <Text className={hasGained ? INK.buy : INK.sell}>
                  {figuresInOrder(`${hasGained ? '+' : ''}${trade.profit_amount ?? '--'}`)}
                </Text>
                {` ${trade.currency ?? ''}`}
              </Text>
            ),
          },
          ...courses[orderType],
        ]}
      >
        <View className="flex-row flex-wrap items-center gap-2">
          <SymbolIcon symbol={trade.symbol} />
          <Text className="me-auto shrink text-base font-semibold text-text-900">
            {trade.symbol}
          </Text>
          <StatusBadge tone="primary" text={trade.symbol_type} />
        </View>
        <View className="flex-row flex-wrap items-center justify-between gap-2 border-b border-border-100 pb-3">
          <View className="flex-row items-center gap-2">
            <CommandTag orderType={orderType} trade={trade} />
            <Text className="text-sm text-text-900">{orDash`${trade.volume} ${t('volume')}`}</Text>
          </View>
          {orderType === 'pend' && (
            <Text className={cn('text-sm', INK[commandOf(orderType, trade).tone])}>
              {inFull(trade.order_price)}
            </Text>
          )}
        </View>
      </DetailCard>
      <DetailCard
        rows={[
          { title: t('stopProfitValue'), value: trade.price_tp || '--' },
          { title: t('stopLossValue'), value: trade.price_sl || '--' },
          {
            title: t('tradeFeeValue'),
            value: figuresInOrder(
              trade.commission_amount === undefined || trade.commission_amount === null
                ? '--'
                : withCode(asSent(trade.commission_amount), trade.currency),
            ),
          },
        ]}
      />
      <DetailCard
        rows={[
          { title: t('customerId'), value: trade.member_id },
          { title: t('nickname'), value: trade.nickname },
          {
            title: t('email'),
            value: (
              <RevealedEmail
                memberId={trade.member_id}
                email={trade.email}
                email_show={trade.email_show}
              />
            ),
          },
          { title: t('mtAccount'), value: trade.loginid },
        ]}
      />
    </>
  );
}
