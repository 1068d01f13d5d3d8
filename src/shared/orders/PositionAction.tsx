import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import { ListItem } from '@/components/lists/ListItem';
import { cn } from '@/components/ui/cn';
import { Spinner } from '@/components/ui/Spinner';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { PAGE_SOURCE } from '@/core/trading/constants';
import { volumeOf } from '@/core/trading/lots';
import { useTradePress } from '@/shared/trading/useTradePress';

import { OrderSheetFrame } from './OrderSheetFrame';
import type { OneOrderProps } from './orderSheets';
import { useTradeAllowed } from './tradeAllowed';

/** What else can be done with an open position. */
export function PositionAction(sheet: OneOrderProps<'actions'>) {
  const { order, ticket, source, isOpen, onClose, sheets } = sheet;
  const { t } = useTranslation('order', { keyPrefix: 'positionAction' });
  const { navigate, replace } = useAppNavigation();
  const isAllowed = useTradeAllowed();
  const { press, isBusy } = useTradePress({ tickets: [ticket], isAllowed, isOpen });

  const reverse = () =>
    press({
      aim: 'change',
      isOrder: false,
      asks: ['restriction'],
      act() {
        onClose();
        sheets.open({ kind: 'reverse', ticket, source });
      },
    });

  function openAnother(): void {
    // The order form comes over the orders tab, and in place of the screen about another symbol.
    const open = source === PAGE_SOURCE.ACCOUNTS ? navigate : replace;
    open('trade', {
      SellBuy: order.CMD,
      symbolName: order.SYMBOL,
      volume: volumeOf(order) || undefined,
    });
    onClose();
  }

  const entry = (text: string) => ({
    leftSlot: (
      <Text className={cn('text-sm', isAllowed ? 'text-text-900' : 'text-text-300')}>{text}</Text>
    ),
    disabled: !isAllowed,
  });
  return (
    <OrderSheetFrame isOpen={isOpen} onClose={onClose} title={t('title')}>
      <ListItem
        {...entry(t('reverseOrder'))}
        onPress={reverse}
        rightSlot={isBusy ? <Spinner /> : undefined}
      />
      <ListItem {...entry(t('newOrder'))} onPress={openAnother} showBorder={false} />
    </OrderSheetFrame>
  );
}
