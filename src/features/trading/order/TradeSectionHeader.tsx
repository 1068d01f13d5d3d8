import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { SubtractPlus } from '@/components/forms/DecimalStepper';
import { MySwitch } from '@/components/forms/MySwitch';
import { Divider } from '@/components/ui/Divider';
import { Card } from '@/components/widgets/Card';
import { PAGE_SOURCE, SELL_BUY } from '@/core/trading/constants';
import { calcPoint } from '@/core/trading/stops';
import { useMarketTime } from '@/core/trading/useMarketTime';
import { NextPress } from '@/platform/keyboard';
import { LevelFields } from '@/shared/orders/LevelFields';
import { UnitBox } from '@/shared/orders/UnitBox';
import { useQuoteField } from '@/shared/trading/liveFigures';
import { PriceButton } from '@/shared/trading/PriceButton';
import { useAppSelector } from '@/store/hooks';
import {
  selectAccountCurrency,
  selectAccountServerOffsetSeconds,
} from '@/store/slice/AccountSlice';

import { LotsNumber } from './LotsNumber';
import { PeddingSwitch } from './PeddingSwitch';
import { useOrderForm, type OrderFormOptions } from './useOrderForm';
import { useSubmitOrder } from './useSubmitOrder';

const SOURCE = PAGE_SOURCE.TRADE;
const SIDES = { sell: SELL_BUY.SELL, buy: SELL_BUY.BUY } as const;

interface TradeSectionHeaderProps extends OrderFormOptions {
  tradeAllowed: boolean;
}

/** Places a market or a pending order with one press. */
export function TradeSectionHeader(props: TradeSectionHeaderProps) {
  const { currentSymbol, info, digits, tradeAllowed } = props;
  const { t } = useTranslation(['trade', 'order']);
  const order = useOrderForm(props);
  const { form, change, rules } = order;
  const { submit, isBusy } = useSubmitOrder(order, tradeAllowed);
  const currency = useAppSelector(selectAccountCurrency);
  const offset = useAppSelector(selectAccountServerOffsetSeconds);
  const { isMarketOpen } = useMarketTime(info?.sessions_quote, offset);
  // Nobody trades at a price that is not known.
  const hasQuote = useQuoteField({ symbol: currentSymbol, source: SOURCE }, 'symbol') !== undefined;
  const isReady = info && hasQuote && isMarketOpen && !isBusy;

  const price = { symbol: currentSymbol, source: SOURCE, digits };
  return (
    <Card className="gap-3">
      <View role="radiogroup" className="flex-row gap-2">
        {(['sell', 'buy'] as const).map((side) => (
          <PriceButton
            key={side}
            side={side}
            {...price}
            isChoice
            state={form.side === SIDES[side] ? 'ready' : 'other'}
            onPress={() => order.chooseSide(SIDES[side])}
            className="flex-1"
          />
        ))}
      </View>
      <PeddingSwitch isPending={form.isPending} onChange={order.choosePending} />
      {form.isPending && (
        <View className="flex-row gap-2">
          <View className="flex-1">
            <SubtractPlus
              aria-label={t('order:pendingPrice')}
              value={form.price}
              digits={digits}
              step={calcPoint(digits)}
              onChange={(price) => change({ price })}
            />
          </View>
          <UnitBox text={t('price')} />
        </View>
      )}
      <LotsNumber
        lotsValue={order.lots}
        setLotsValue={order.setLots}
        {...order.limits}
        currency={currency}
        pageSource={SOURCE}
      />
      <Divider />
      <View className="flex-row">
        <MySwitch
          value={form.hasLevels}
          onValueChange={(hasLevels) => change({ hasLevels })}
          label={`${t('takeProfit')} & ${t('stopLoss')}`}
        />
      </View>
      {form.hasLevels && rules && <LevelFields levels={form} onChange={change} rules={rules} />}
      <NextPress>
        <PriceButton
          side={form.side === SELL_BUY.BUY ? 'buy' : 'sell'}
          {...price}
          state={!tradeAllowed ? 'barred' : isReady ? 'ready' : 'paused'}
          glyph="a-kline_down1"
          onPress={submit}
        />
      </NextPress>
    </Card>
  );
}
