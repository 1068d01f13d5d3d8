import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { Card } from '@/components/widgets/Card';
import { Copy } from '@/components/widgets/Copy';
import { SymbolIcon } from '@/components/widgets/SymbolIcon';
import type { Id } from '@/core/api/shapes';
import { Toast } from '@/core/toast';
import type { Numeric } from '@/core/trading/types';
import { OrderTag } from '@/shared/orders/OrderTags';

import { paddedLots } from './trades';
import type { TradeWords } from './words';

interface TradeCardProps {
  words: TradeWords;
  symbol: string;
  /** 0 is buy. */
  cmd: Numeric;
  /** Hundredths of a lot. */
  volume: Numeric;
  /** How many positions the card stands for. */
  count?: Numeric;
  /** A further word beside the side. */
  tag?: string;
  /** Behind the lots. */
  note?: string;
  /** At the end of the second line. */
  result?: ReactNode;
  isOpen: boolean;
  onToggle: () => void;
  /** Shows below while the card is open. */
  children: ReactNode;
}

/** What a trader holds or has closed, in two lines that open onto more. */
export function TradeCard({
  words,
  symbol,
  cmd,
  volume,
  count,
  tag,
  note,
  result,
  isOpen,
  onToggle,
  children,
}: TradeCardProps) {
  const isBuy = Number(cmd) === 0;
  return (
    <Card className="mx-3 mb-2">
      <Pressable
        role="button"
        aria-expanded={isOpen}
        onPress={onToggle}
        className="gap-2 active:opacity-70"
      >
        <View className="flex-row items-center gap-1.5">
          <SymbolIcon symbol={symbol} />
          <Text numberOfLines={1} className="shrink text-sm font-semibold text-text-950">
            {symbol}
          </Text>
          {count !== undefined && (
            <View className="rounded-full bg-background-100 px-1.5">
              <Text className="text-[10px] leading-4 text-text-700">{count}</Text>
            </View>
          )}
          <View className="flex-1 items-end">
            <Icon name={isOpen ? 'Arrow-up' : 'Arrow-down'} size={16} className="text-text-700" />
          </View>
        </View>
        <View className="flex-row items-center justify-between gap-2">
          <View className="shrink flex-row flex-wrap items-center gap-x-1.5 gap-y-1">
            <OrderTag tone={isBuy ? 'buy' : 'sell'}>{isBuy ? words.buy : words.sell}</OrderTag>
            {tag && <OrderTag tone="plain">{tag}</OrderTag>}
            <Text className="text-xs text-text-900">{`${paddedLots(volume)} ${words.volume}`}</Text>
            {note && <Text className="shrink text-xs text-text-700">{note}</Text>}
          </View>
          <View className="shrink-0">{result}</View>
        </View>
      </Pressable>
      {isOpen && <View className="mt-3 gap-2">{children}</View>}
    </Card>
  );
}

/** An order's number, to take along. */
export const orderNumberRow = (
  { orderId, orderIdCopied }: TradeWords,
  ticket: Id | undefined = '',
) => ({
  title: orderId,
  value: (
    <Copy
      value={String(ticket)}
      onCopy={() => Toast.success(orderIdCopied)}
      className="flex-row items-center gap-1"
    >
      <Text className="text-xs text-text-900">{`#${ticket}`}</Text>
      <Icon name="copy" size={12} className="text-text-500" />
    </Copy>
  ),
});
