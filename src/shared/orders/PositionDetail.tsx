import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import { Divider } from '@/components/ui/Divider';
import { cautious, withCode } from '@/core/format/money';
import { pairOrDash } from '@/core/format/orDash';
import { SELL_BUY } from '@/core/trading/constants';
import { formatAmount } from '@/core/trading/format';
import { Profit } from '@/shared/trading/liveFigures';
import { useAppSelector } from '@/store/hooks';
import { selectAccountCurrency } from '@/store/slice/AccountSlice';

import { ExecutionPrice } from './ExecutionPrice';
import { CopiedNumber, Fact, FactLine, FactPanel, SymbolName } from './OrderFacts';
import { OrderSheetFrame } from './OrderSheetFrame';
import type { OneOrderProps } from './orderSheets';
import { SellIcon } from './OrderTags';

/** Everything about an open position. */
export function PositionDetail({ order, source, isOpen, onClose }: OneOrderProps<'position'>) {
  const { t } = useTranslation('order', { keyPrefix: 'positionDetail' });
  const currency = useAppSelector(selectAccountCurrency);
  const { TICKET, SYMBOL, CMD = SELL_BUY.BUY, DIGITS } = order;
  const price = (amount: unknown) => formatAmount(amount || 0, DIGITS);
  const money = (amount: unknown) => withCode(cautious(amount || 0), currency);

  return (
    <OrderSheetFrame isOpen={isOpen} onClose={onClose} title={t('title')}>
      <FactPanel>
        <FactLine
          start={<SymbolName symbol={SYMBOL} svg={order.symbol_svg} />}
          end={<Text className="text-sm text-text-700">{`${t('profitLoss')} (${currency})`}</Text>}
        />
        <FactLine
          start={
            <>
              <SellIcon methond={CMD} />
              <Text className="text-sm text-text-900">{pairOrDash(order.VOLUME, t('lots'))}</Text>
            </>
          }
          end={
            <Text className="text-base font-semibold">
              <Profit TICKET={TICKET} />
            </Text>
          }
        />
        <Divider />
        <Fact label={t('orderNumber')} value={<CopiedNumber value={TICKET} />} />
        <Fact label={t('openPrice')} value={price(order.OPEN_PRICE)} />
        <Fact
          label={t('currentPrice')}
          value={
            <Text className="text-sm text-text-900">
              <ExecutionPrice order={order} source={source} />
            </Text>
          }
        />
        <Fact label={t('openTime')} value={order.OPEN_TIME} />
      </FactPanel>
      <FactPanel>
        <Fact label={t('takeProfit')} value={price(order.TP)} />
        <Fact label={t('stopLoss')} value={price(order.SL)} />
      </FactPanel>
      <FactPanel>
        <Fact label={t('interest')} value={money(order.SWAPS)} />
        <Fact label={t('commission')} value={money(order.COMMISSION)} />
      </FactPanel>
    </OrderSheetFrame>
  );
}
