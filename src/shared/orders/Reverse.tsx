import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { Divider } from '@/components/ui/Divider';
import { pairOrDash } from '@/core/format/orDash';
import { SELL_BUY } from '@/core/trading/constants';
import { Profit } from '@/shared/trading/liveFigures';
import { reversePosition } from '@/shared/trading/orderCommands';
import { useTradePress } from '@/shared/trading/useTradePress';

import { Fact, FactLine, FactPanel, SymbolName } from './OrderFacts';
import { OrderSheetFrame } from './OrderSheetFrame';
import type { OneOrderProps } from './orderSheets';
import { SellIcon } from './OrderTags';

/** Asks before a position is closed and the opposite one opened. */
export function Reverse(sheet: OneOrderProps<'reverse'>) {
  const { order, ticket, isOpen, onClose } = sheet;
  const { t } = useTranslation('order', { keyPrefix: 'reverse' });
  const { press, isBusy } = useTradePress({ tickets: [ticket], isOpen });
  const reverse = () =>
    press({
      aim: 'change',
      isOrder: true,
      // Done before this sheet opened.
      asks: [],
      act(account) {
        onClose();
        return reversePosition(account, sheet);
      },
    });

  const symbol = <SymbolName symbol={order.SYMBOL} svg={order.symbol_svg} />;
  const volume = (cmd: number, end: ReactNode) => (
    <FactLine
      start={
        <>
          <SellIcon methond={cmd} />
          <Text className="text-sm text-text-900">{pairOrDash(order.VOLUME, t('lot'))}</Text>
        </>
      }
      end={end}
    />
  );
  return (
    <OrderSheetFrame
      isOpen={isOpen}
      onClose={onClose}
      title={t('title')}
      button={{ text: t('confirmReverse'), isBusy, onPress: reverse }}
    >
      <FactPanel>
        <FactLine
          start={symbol}
          end={<Text className="text-sm text-text-500">{`#${order.TICKET}`}</Text>}
        />
        {volume(
          order.CMD,
          <Text className="text-sm font-semibold">
            <Profit TICKET={order.TICKET} />
          </Text>,
        )}
        <Divider />
        <Fact label={t('openPrice')} value={order.OPEN_PRICE} />
      </FactPanel>
      <View className="mx-3 mt-3 flex-row items-center gap-3">
        <Divider className="w-auto flex-1" />
        <Text className="text-xs text-text-500">{t('closeAndReverse')}</Text>
        <Divider className="w-auto flex-1" />
      </View>
      <FactPanel>
        <FactLine
          start={symbol}
          end={<Text className="text-sm text-text-700">{t('openPrice')}</Text>}
        />
        {volume(
          order.CMD === SELL_BUY.BUY ? SELL_BUY.SELL : SELL_BUY.BUY,
          <Text className="text-sm text-text-900">{t('marketPrice')}</Text>,
        )}
      </FactPanel>
      <View className="mx-3 my-4 gap-1">
        <Text className="text-sm font-medium text-text-900">{t('hint')}</Text>
        <Text className="text-xs leading-5 text-text-700">{t('description')}</Text>
      </View>
    </OrderSheetFrame>
  );
}
