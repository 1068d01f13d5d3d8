import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { Card } from '@/components/widgets/Card';
import { SymbolIcon } from '@/components/widgets/SymbolIcon';
import { figuresInOrder } from '@/core/format/figuresInOrder';
import { orDash } from '@/core/format/orDash';
import { lotsOf } from '@/core/trading/lots';
import type { Numeric } from '@/core/trading/types';
import { OrderTag } from '@/shared/orders/OrderTags';

import { Figures, type Figure } from '../../pieces/Figures';
import { nonZero } from '../nonZero';

export const lotsOrDash = (volume: Numeric | undefined): string =>
  nonZero(volume) === undefined ? '--' : lotsOf(volume);

/** The side of an order: 0 is buy. */
export function SideTag({ cmd }: { cmd?: Numeric }) {
  const { t } = useTranslation('originMyCopy');
  const isBuy = cmd !== undefined && cmd !== '' && Number(cmd) === 0;
  return (
    <OrderTag tone={isBuy ? 'buy' : 'sell'}>
      {t(isBuy ? 'platformItems.buy' : 'platformItems.sell')}
    </OrderTag>
  );
}

interface PlatformItemsProps {
  symbol?: string;
  /** Stands behind the symbol: the signal, or the order's number. */
  name?: string;
  /** At the end of the first line. */
  right: ReactNode;
  /** The second line. */
  children: ReactNode;
  columns: readonly Figure[];
  footer?: ReactNode;
  onPress?: () => void;
  /** False leaves out the card, for sheets. */
  isCard?: boolean;
}

/** An order of a copy. */
export function PlatformItems({
  symbol = '',
  name = '',
  right,
  children,
  columns,
  footer,
  onPress,
  isCard = true,
}: PlatformItemsProps) {
  const content = (
    <View className="gap-2">
      <View className="flex-row items-center gap-1.5">
        <SymbolIcon symbol={symbol} />
        <Text numberOfLines={1} className="flex-1 text-sm font-semibold text-text-950">
          {orDash`${symbol}｜${name}`}
        </Text>
        {typeof right === 'string' ? <Text className="text-xs text-text-500">{right}</Text> : right}
      </View>
      <View className="flex-row items-center justify-between gap-2">{children}</View>
      <Figures figures={columns} />
      {footer}
    </View>
  );
  if (!isCard) return content;
  if (!onPress) return <Card>{content}</Card>;
  return (
    <Pressable role="button" onPress={onPress} className="active:opacity-70">
      <Card>{content}</Card>
    </Pressable>
  );
}

interface OpenedAtProps {
  /** Ready to show. */
  time: string;
  lots: string;
}

/** The line that says when an order was opened, and how large. */
export function OpenedAt({ time, lots }: OpenedAtProps) {
  const { t } = useTranslation('originMyCopy');
  return (
    <>
      <Text className="shrink text-xs text-text-700">
        {figuresInOrder(`${t('platformItems.openTime')}：${time}`)}
      </Text>
      <Text className="text-xs text-text-900">{`${lots} ${t('platformItems.lots')}`}</Text>
    </>
  );
}
