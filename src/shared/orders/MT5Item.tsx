import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { cautious, withCode } from '@/core/format/money';
import type { PageSource } from '@/core/trading/constants';
import { formatAmount } from '@/core/trading/format';
import type { ClosedPosition } from '@/core/trading/types';
import { useAppSelector } from '@/store/hooks';
import { selectAccountCurrency } from '@/store/slice/AccountSlice';

import { ClosedSide, Column, Result } from './ClosedFacts';
import { MT5ItemExpandedChildList } from './MT5ItemExpandedChildList';
import { OrderCard, OrderLine } from './OrderCard';
import type { OrderSheets } from './orderSheets';
import { OrderTag } from './OrderTags';

interface MT5ItemProps {
  item: ClosedPosition;
  pageSource: PageSource;
  sheets: OrderSheets;
}

/** The card of a closed position, under which its exits unfold. */
export function MT5Item({ item, pageSource, sheets }: MT5ItemProps) {
  const { t } = useTranslation('order');
  const currency = useAppSelector(selectAccountCurrency);
  const [isExpanded, setIsExpanded] = useState(false);
  const open = () => sheets.open({ kind: 'closed', type: 'MT5', record: item });
  return (
    <OrderCard
      symbol={item.symbol}
      svg={item.symbol_svg}
      digits={item.digits}
      source={pageSource}
      badge={<OrderTag tone="plain">{item.close_count}</OrderTag>}
      corner={
        item.close_count > 0 && (
          <Pressable
            role="button"
            aria-label={t('closedDetails.exitDetails')}
            aria-expanded={isExpanded}
            hitSlop={10}
            onPress={() => setIsExpanded(!isExpanded)}
            className="ms-auto active:opacity-60"
          >
            <Icon
              name={isExpanded ? 'Arrow-up' : 'Arrow-down'}
              size={16}
              className="text-text-700"
            />
          </Pressable>
        )
      }
      onPress={open}
    >
      <OrderLine
        figure={
          <Result sign={item.profit}>{withCode(cautious(item.close_profit), currency)}</Result>
        }
      >
        <ClosedSide cmd={item.cmd} volume={item.volume} closed={item.close_volume} way="in" />
        <Pressable role="button" hitSlop={10} onPress={open} className="active:opacity-60">
          <Text className="text-xs text-text-500">{item.position_id}</Text>
        </Pressable>
      </OrderLine>
      <View className="flex-row flex-wrap gap-x-3 gap-y-1">
        <Column label={t('mt5Item.openPrice')} value={formatAmount(item.open_price, item.digits)} />
        <Column label={t('mt5Item.openTime')} value={item.open_time} isAtEnd />
      </View>
      {isExpanded && (
        // Another exit has them loaded anew.
        <MT5ItemExpandedChildList key={item.close_count} positionId={item.position_id} />
      )}
    </OrderCard>
  );
}
