import { Decimal } from 'decimal.js';
import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import { Divider } from '@/components/ui/Divider';
import { cautious, withCode } from '@/core/format/money';
import { inFull } from '@/core/format/number';
import { pairOrDash } from '@/core/format/orDash';
import { tryDecimal } from '@/core/trading/decimal';
import { formatAmount } from '@/core/trading/format';
import { getBuySellType } from '@/core/trading/orderTexts';
import { useAppSelector } from '@/store/hooks';
import { selectAccountCurrency } from '@/store/slice/AccountSlice';
import { selectMarketDataBySymbol } from '@/store/slice/MarketDataSlice';
import { useLiveSelector } from '@/store/useLiveSelector';

import { ExecutionPrice } from './ExecutionPrice';
import { CopiedNumber, Fact, FactLine, FactPanel, SymbolName } from './OrderFacts';
import { OrderSheetFrame } from './OrderSheetFrame';
import type { OneOrderProps } from './orderSheets';
import { SellIcon } from './OrderTags';

type PendingProps = Pick<OneOrderProps<'pending'>, 'order' | 'source'>;

/** How far the market is above the price at which the order is carried out. */
function SuccessPrice({ order, source }: PendingProps) {
  const { SYMBOL, CMD, OPEN_PRICE, DIGITS } = order;
  const side = getBuySellType(CMD) ? 'bidPrice' : 'askPrice';
  const price = useLiveSelector((state) => selectMarketDataBySymbol(SYMBOL, source)(state)?.[side]);
  const distance = tryDecimal(() => new Decimal(price ?? NaN).minus(OPEN_PRICE));
  return (
    <Text className="text-sm text-text-900">{formatAmount(distance?.toNumber() ?? 0, DIGITS)}</Text>
  );
}

function Content({ order, source }: PendingProps) {
  const { t } = useTranslation('order', { keyPrefix: 'peddingDetail' });
  const currency = useAppSelector(selectAccountCurrency);
  const { SYMBOL, CMD = 0, DIGITS } = order;
  const level = (price: unknown) => formatAmount(price || 0, DIGITS);
  const charge = (amount: unknown) => withCode(cautious(amount || 0), currency);
  return (
    <>
      <FactPanel>
        <FactLine
          start={<SymbolName symbol={SYMBOL} svg={order.symbol_svg} />}
          end={<Text className="text-sm text-text-700">{t('currentPrice')}</Text>}
        />
        <FactLine
          start={
            <>
              <SellIcon methond={CMD} />
              <Text className="text-sm text-text-900">{pairOrDash(order.VOLUME, t('lots'))}</Text>
              <Text className="text-sm text-text-900">{inFull(order.OPEN_PRICE)}</Text>
            </>
          }
          end={
            <Text className="text-base font-semibold">
              <ExecutionPrice order={order} source={source} isColoured />
            </Text>
          }
        />
        <Divider />
        <Fact
          label={t('distanceToExecution')}
          value={<SuccessPrice order={order} source={source} />}
        />
        <Fact label={t('orderNumber')} value={<CopiedNumber value={order.TICKET} />} />
        <Fact label={t('pendingTime')} value={order.OPEN_TIME} />
      </FactPanel>
      <FactPanel>
        <Fact label={t('takeProfit')} value={level(order.TP)} />
        <Fact label={t('stopLoss')} value={level(order.SL)} />
      </FactPanel>
      <FactPanel>
        <Fact label={t('interest')} value={charge(order.SWAPS)} />
        <Fact label={t('commission')} value={charge(order.COMMISSION)} />
      </FactPanel>
    </>
  );
}

/** All that is known of a pending order. */
export function PeddingDetail({ isOpen, onClose, ...pending }: OneOrderProps<'pending'>) {
  const { t } = useTranslation('order', { keyPrefix: 'peddingDetail' });
  return (
    <OrderSheetFrame isOpen={isOpen} onClose={onClose} title={t('title')}>
      <Content {...pending} />
    </OrderSheetFrame>
  );
}
