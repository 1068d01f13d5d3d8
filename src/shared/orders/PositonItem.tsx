import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { useColors } from '@/components/theme/ColorMode';
import { Icon } from '@/components/theme/Icon';
import { CONTROL_TEXT_SCALE } from '@/components/theme/screenSize';
import { cn } from '@/components/ui/cn';
import { Divider } from '@/components/ui/Divider';
import { Spinner } from '@/components/ui/Spinner';
import { figuresInOrder } from '@/core/format/figuresInOrder';
import { cautious, withCode } from '@/core/format/money';
import { inFull } from '@/core/format/number';
import { pairOrDash } from '@/core/format/orDash';
import { OPEN_OPERATE, type PageSource } from '@/core/trading/constants';
import type { OpenOrderRecord } from '@/core/trading/types';
import { wishToClose } from '@/shared/trading/closeConfirmation';
import { Profit } from '@/shared/trading/liveFigures';
import type { Wish } from '@/shared/trading/tradePress';
import { useTradePress } from '@/shared/trading/useTradePress';
import { useAppSelector } from '@/store/hooks';
import { selectAccountCurrency } from '@/store/slice/AccountSlice';

import { LevelLink } from './LevelLink';
import { CardButton, OrderCard, OrderLine } from './OrderCard';
import type { OrderSheets } from './orderSheets';
import { SellIcon } from './OrderTags';
import { SentLots } from './SentLots';

interface TradeButtonProps {
  text: string;
  isPrimary?: boolean;
  tradeAllowed: boolean;
  ticket: number;
  /** What the member wants who presses now. */
  getWish: () => Wish;
}

function TradeButton(props: TradeButtonProps) {
  const { text, isPrimary = false, tradeAllowed, ticket, getWish } = props;
  const { press, isBusy, isPressed } = useTradePress({
    tickets: [ticket],
    isAllowed: tradeAllowed,
  });
  const colors = useColors();
  const isTinted = isPrimary && tradeAllowed;
  return (
    <CardButton
      aria-busy={isBusy}
      isInert={!tradeAllowed}
      hitSlop={{ top: 8, bottom: 8 }}
      onPress={() => press(getWish())}
      className={cn(
        'h-7 items-center justify-center rounded px-2.5',
        isTinted ? 'bg-primary-950' : 'bg-background-100',
      )}
    >
      <Text
        maxFontSizeMultiplier={CONTROL_TEXT_SCALE}
        className={cn(
          'text-xs',
          isTinted ? 'text-text-0' : tradeAllowed ? 'text-text-900' : 'text-text-300',
          isPressed ? 'opacity-0' : isBusy && 'opacity-50',
        )}
      >
        {text}
      </Text>
      {isPressed && (
        <View className="absolute inset-0 items-center justify-center">
          <Spinner size={14} color={isTinted ? colors.text0 : undefined} />
        </View>
      )}
    </CardButton>
  );
}

interface PositonItemProps {
  item: OpenOrderRecord;
  pageSource: PageSource;
  sheets: OrderSheets;
  tradeAllowed?: boolean;
}

/** The card of an open position. */
export function PositonItem({ item, pageSource, sheets, tradeAllowed = true }: PositonItemProps) {
  const { t } = useTranslation('order');
  const currency = useAppSelector(selectAccountCurrency);
  const about = { ticket: item.TICKET, source: pageSource };
  const level = {
    digits: item.DIGITS,
    isInert: !tradeAllowed,
    onPress: () => sheets.open({ kind: 'change', ...about, operate: OPEN_OPERATE.SLTP }),
  };
  const charge = (label: string, amount: unknown) => (
    <Text className="text-end text-xs leading-4 text-text-500">
      {figuresInOrder(`${label} ${withCode(cautious(amount || 0), currency)}`)}
    </Text>
  );

  return (
    <OrderCard
      symbol={item.SYMBOL}
      svg={item.symbol_svg}
      digits={item.DIGITS}
      source={pageSource}
      corner={`#${item.TICKET}`}
      height={184}
      onPress={() => sheets.open({ kind: 'position', ...about })}
    >
      <OrderLine
        figure={
          <Text className="text-sm font-semibold">
            <Profit TICKET={item.TICKET} />
          </Text>
        }
      >
        <SellIcon methond={item.CMD} />
        <Text className="text-xs text-text-900">{item.VOLUME}</Text>
        <Text className="text-xs text-text-500">
          {pairOrDash(t('position.openPrice'), inFull(item.OPEN_PRICE))}
        </Text>
      </OrderLine>
      <View className="flex-row flex-wrap gap-x-3 gap-y-1.5">
        <View className="gap-1.5">
          <LevelLink label={t('position.takeProfit')} price={item.TP} {...level} />
          <LevelLink label={t('position.stopLoss')} price={item.SL} {...level} />
        </View>
        <View className="grow items-end gap-1.5">
          {charge(t('position.interest'), item.SWAPS)}
          {charge(t('position.commission'), item.COMMISSION)}
        </View>
      </View>
      <SentLots position={item} />
      <Divider />
      {/* The buttons have a line of their own where the date would not stand whole beside them. */}
      <View className="flex-row flex-wrap items-center gap-1.5">
        <Text className="text-[10px] leading-3 text-text-500">{item.OPEN_TIME}</Text>
        <View className="ms-auto flex-row flex-wrap items-center justify-end gap-1.5">
          <CardButton
            aria-label={t('positionAction.title')}
            isInert={!tradeAllowed}
            hitSlop={{ top: 8, bottom: 8, left: 8 }}
            onPress={() => sheets.open({ kind: 'actions', ...about })}
            className="size-7 items-center justify-center rounded bg-background-100"
          >
            <Icon
              name="more"
              size={16}
              className={tradeAllowed ? 'text-text-900' : 'text-text-300'}
            />
          </CardButton>
          <TradeButton
            text={t('position.partialClose')}
            tradeAllowed={tradeAllowed}
            ticket={item.TICKET}
            getWish={() => ({
              aim: 'close',
              isOrder: false,
              asks: ['restriction'],
              act: () =>
                sheets.open({ kind: 'change', ...about, operate: OPEN_OPERATE.PART_CLOSE }),
            })}
          />
          <TradeButton
            text={t('position.closePosition')}
            isPrimary
            tradeAllowed={tradeAllowed}
            ticket={item.TICKET}
            getWish={() => wishToClose(about)}
          />
        </View>
      </View>
    </OrderCard>
  );
}
