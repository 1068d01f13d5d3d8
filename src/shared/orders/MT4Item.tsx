import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { Divider } from '@/components/ui/Divider';
import { figuresInOrder } from '@/core/format/figuresInOrder';
import { cautious, rounded, withCode } from '@/core/format/money';
import type { PageSource } from '@/core/trading/constants';
import { formatAmount } from '@/core/trading/format';
import type { ClosedOrder } from '@/core/trading/types';
import { useAppSelector } from '@/store/hooks';
import { selectAccountCurrency } from '@/store/slice/AccountSlice';

import { ClosedSide, Column, Result } from './ClosedFacts';
import { OrderCard } from './OrderCard';
import { FactLine } from './OrderFacts';
import type { OrderSheets } from './orderSheets';

interface MT4ItemProps {
  item: ClosedOrder;
  pageSource: PageSource;
  sheets: OrderSheets;
}

/** The card of a closed order. */
export function MT4Item({ item, pageSource, sheets }: MT4ItemProps) {
  const { t } = useTranslation('order', { keyPrefix: 'mt4Item' });
  const currency = useAppSelector(selectAccountCurrency);
  const line = (label: string, value: string) => (
    <Text className="text-xs text-text-700">{figuresInOrder(`${label} ${value}`)}</Text>
  );
  return (
    <OrderCard
      symbol={item.symbol}
      svg={item.symbol_svg}
      digits={item.digits}
      source={pageSource}
      corner={`#${item.ticket}`}
      onPress={() => sheets.open({ kind: 'closed', type: 'MT4', record: item })}
    >
      <FactLine
        start={<ClosedSide cmd={item.cmd} volume={item.volume} />}
        end={<Result sign={item.profit}>{withCode(rounded(item.profit), currency)}</Result>}
      />
      <View className="flex-row flex-wrap justify-between gap-x-3 gap-y-1">
        <View className="gap-1">
          {line(t('openPrice'), formatAmount(item.open_price, item.digits))}
          {line(t('closePrice'), formatAmount(item.close_price, item.digits))}
        </View>
        <View className="gap-1">
          {line(t('interest'), withCode(cautious(item.swaps), currency))}
          {line(t('commission'), withCode(cautious(item.commission), currency))}
        </View>
      </View>
      <Divider />
      <View className="flex-row flex-wrap gap-x-3 gap-y-1">
        <Column label={t('openTime')} value={item.open_time} />
        <Column label={t('closeTime')} value={item.close_time} isAtEnd />
      </View>
    </OrderCard>
  );
}
