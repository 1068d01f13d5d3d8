import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import type { PageSource } from '@/core/trading/constants';
import type { OrderPages } from '@/shared/trading/useOrderPages';
import { useAppSelector } from '@/store/hooks';
import { selectOrderListBySource } from '@/store/slice/OrderSlice';

import { OrderList } from './OrderList';
import type { OrderSheets } from './orderSheets';
import { PeddingItem } from './PeddingItem';
import { PositonItem } from './PositonItem';
import { useStoredOrders } from './useStoredOrders';

interface ListProps {
  /** What `useTradingView` loads of these orders. */
  pages: OrderPages;
  pageSource: PageSource;
  header?: ReactNode;
  sheets: OrderSheets;
  tradeAllowed: boolean;
}

/** Leads to the sheet that closes many positions at once, while there are any. */
export function CloseAllRow({ pageSource, sheets }: Pick<ListProps, 'pageSource' | 'sheets'>) {
  const { t } = useTranslation('order');
  const hasPositions = useAppSelector(
    (state) => selectOrderListBySource(pageSource)(state).length > 0,
  );
  if (!hasPositions) return null;
  return (
    <Pressable
      role="button"
      hitSlop={6}
      onPress={() => sheets.open({ kind: 'closeAll', source: pageSource })}
      className="mb-3 flex-row items-center gap-1 self-end active:opacity-60"
    >
      <Text className="text-xs text-text-700">{t('tabs.closeAll')}</Text>
      <Icon name="Arrow-down" size={14} className="text-text-700" />
    </Pressable>
  );
}

/** The open positions of a trading view, with their live profit. */
export function PositionList({ pages, header, ...card }: ListProps) {
  return (
    <OrderList
      list={useStoredOrders('positions', card.pageSource, pages)}
      header={
        <>
          {header}
          <CloseAllRow {...card} />
        </>
      }
      renderItem={(item) => <PositonItem item={item} {...card} />}
    />
  );
}

/** The orders of a trading view that wait for their price. */
export function PendingOrderList({ pages, header, ...card }: ListProps) {
  return (
    <OrderList
      list={useStoredOrders('pending', card.pageSource, pages)}
      header={header}
      renderItem={(item) => <PeddingItem item={item} {...card} />}
    />
  );
}
