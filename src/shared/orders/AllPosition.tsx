import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { Checkbox } from '@/components/widgets/Checkbox';
import { Toast } from '@/core/toast';
import { closeAllPositions } from '@/shared/trading/orderCommands';
import { useTradePress } from '@/shared/trading/useTradePress';
import { useAppSelector } from '@/store/hooks';
import { selectMarketDataByPage, selectTicketToPnl } from '@/store/slice/MarketDataSlice';
import { selectOrderListBySource } from '@/store/slice/OrderSlice';
import { useLiveSelector } from '@/store/useLiveSelector';

import { OrderTypeOption, SymbolButton } from './closeAllChoices';
import { FactPanel } from './OrderFacts';
import { OrderSheetFrame } from './OrderSheetFrame';
import type { OrderSheetProps } from './orderSheets';
import { GROUPS, groupPositions, symbolsOf, type Group } from './positionGroups';

/** Closes many positions at once: those of some symbols, and of these all or one group. */
export function AllPosition(sheet: OrderSheetProps<'closeAll'>) {
  const { source, isOpen, onClose } = sheet;
  const { t } = useTranslation('order', { keyPrefix: 'allPosition' });
  const positions = useAppSelector(selectOrderListBySource(source));
  const quotes = useLiveSelector(selectMarketDataByPage(source));
  const profits = useLiveSelector(selectTicketToPnl);
  /** Undefined is all of them, with those that are yet to come. */
  const [chosen, setChosen] = useState<string[]>();
  const [group, setGroup] = useState<Group>('all');

  const symbols = symbolsOf(positions);
  const selected = chosen ?? symbols;
  const groups = groupPositions(positions, selected, { quotes, profits });

  function toggle(symbol: string): void {
    const next = selected.includes(symbol)
      ? selected.filter((other) => other !== symbol)
      : [...selected, symbol];
    setChosen(symbols.every((one) => next.includes(one)) ? undefined : next);
  }

  const { tickets } = groups[group];
  const { press, isBusy } = useTradePress({ tickets, isOpen });
  const close = () =>
    press({
      aim: 'close',
      isOrder: true,
      asks: ['restriction'],
      act(account) {
        onClose();
        const wanted = tickets.map((ticket) => ({ source, ticket }));
        // All may have been closed while the server was asked.
        return closeAllPositions(account, wanted) ?? Toast.error(t('noOrdersToClose'));
      },
    });

  const names: Record<Group, string> = {
    all: t('allOrders'),
    profit: t('allProfitOrders'),
    loss: t('allLossOrders'),
    buy: t('allBuyOrders'),
    sell: t('allSellOrders'),
  };
  return (
    <OrderSheetFrame
      isOpen={isOpen}
      onClose={onClose}
      title={t('title')}
      button={{ text: t('confirm'), isBusy, onPress: close }}
    >
      <FactPanel>
        <View className="flex-row items-center justify-between gap-3">
          <Text className="shrink text-sm font-medium text-text-900">{t('symbol')}</Text>
          <View className="-me-2">
            <Checkbox checked={!chosen} onPress={() => setChosen(chosen ? undefined : [])}>
              <Text className="text-xs text-text-700">{t('selectAll')}</Text>
            </Checkbox>
          </View>
        </View>
        <View className="flex-row flex-wrap gap-2">
          {symbols.map((symbol) => (
            <SymbolButton
              key={symbol}
              symbol={symbol}
              isSelected={selected.includes(symbol)}
              onPress={() => toggle(symbol)}
            />
          ))}
        </View>
      </FactPanel>
      <View role="radiogroup" className="mx-3 my-3 gap-1 rounded-lg bg-background-50 p-1.5">
        {GROUPS.map((one) => (
          <OrderTypeOption
            key={one}
            label={names[one]}
            count={groups[one].tickets.length}
            profit={groups[one].profit}
            isChosen={one === group}
            disabled={one !== 'all' && groups[one].tickets.length === 0}
            onPress={() => setGroup(one)}
          />
        ))}
      </View>
    </OrderSheetFrame>
  );
}
