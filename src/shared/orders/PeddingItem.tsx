import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { cn } from '@/components/ui/cn';
import { Divider } from '@/components/ui/Divider';
import { pairOrDash } from '@/core/format/orDash';
import { withColon } from '@/core/format/withColon';
import type { PageSource } from '@/core/trading/constants';
import type { OpenOrderRecord } from '@/core/trading/types';

import { ExecutionPrice } from './ExecutionPrice';
import { LevelLink } from './LevelLink';
import { CardButton, OrderCard, OrderLine } from './OrderCard';
import type { OrderSheets } from './orderSheets';
import { SellIcon } from './OrderTags';
import { SentDeletion } from './SentDeletion';

interface PeddingItemProps {
  item: OpenOrderRecord;
  pageSource: PageSource;
  sheets: OrderSheets;
  tradeAllowed?: boolean;
}

/** The card of a pending order. */
export function PeddingItem({ item, pageSource, sheets, tradeAllowed = true }: PeddingItemProps) {
  const { t } = useTranslation('order', { keyPrefix: 'pending' });
  const about = { ticket: item.TICKET, source: pageSource };
  const level = {
    digits: item.DIGITS,
    isInert: !tradeAllowed,
    onPress: () => sheets.open({ kind: 'changePending', ...about }),
  };

  return (
    <OrderCard
      symbol={item.SYMBOL}
      svg={item.symbol_svg}
      digits={item.DIGITS}
      source={pageSource}
      corner={`#${item.TICKET}`}
      height={146}
      onPress={() => sheets.open({ kind: 'pending', ...about })}
    >
      <OrderLine
        figure={
          <Text className="text-sm font-semibold text-text-900">
            <ExecutionPrice order={item} source={pageSource} />
          </Text>
        }
      >
        <SellIcon methond={item.CMD} />
        <Text className="text-xs text-text-900">{pairOrDash(item.VOLUME, t('lots'))}</Text>
        <LevelLink
          label={withColon(t('pendingPrice'))}
          price={item.OPEN_PRICE}
          isMuted={!tradeAllowed}
          {...level}
        />
      </OrderLine>
      <View className="flex-row justify-between gap-3">
        <LevelLink label={withColon(t('takeProfit'))} price={item.TP} {...level} />
        <LevelLink label={withColon(t('stopLoss'))} price={item.SL} {...level} />
      </View>
      <SentDeletion order={item} />
      <Divider />
      <View className="flex-row flex-wrap items-center gap-x-3 gap-y-1">
        <Text className="text-[10px] leading-3 text-text-500">{item.OPEN_TIME}</Text>
        <CardButton
          isInert={!tradeAllowed}
          hitSlop={10}
          onPress={() => sheets.open({ kind: 'deletePending', ...about })}
          className="ms-auto"
        >
          <Text className={cn('text-xs', tradeAllowed ? 'text-text-900' : 'text-text-300')}>
            {t('delete')}
          </Text>
        </CardButton>
      </View>
    </OrderCard>
  );
}
