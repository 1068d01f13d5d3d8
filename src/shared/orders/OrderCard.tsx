import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { SymbolIcon } from '@/components/widgets/SymbolIcon';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { PAGE_SOURCE, type PageSource } from '@/core/trading/constants';
import type { SymbolSvg } from '@/core/trading/types';

interface ChartLinkProps {
  symbol: string;
  svg?: SymbolSvg | '';
  digits?: number;
  /** The trading view that the card lies in. */
  source: PageSource;
  /** Stands behind the name. */
  children?: ReactNode;
}

/** The symbol of an order, and the way to its chart. */
export function ChartLink({ symbol, svg, digits, source, children }: ChartLinkProps) {
  const { navigate, replace } = useAppNavigation();
  // The chart of one symbol gives way to that of another.
  const open = source === PAGE_SOURCE.QUOTECHAT ? replace : navigate;
  return (
    <Pressable
      role="button"
      hitSlop={10}
      onPress={() => open('kline', { symbolName: symbol, digits })}
      className="shrink flex-row items-center gap-1.5 active:opacity-60"
    >
      <SymbolIcon symbol={symbol} svg={svg} />
      <Text numberOfLines={1} className="shrink text-sm font-semibold text-text-900">
        {symbol}
      </Text>
      {children}
      <Icon name="a-Frame1" size={16} className="text-text-500" />
    </Pressable>
  );
}

interface OrderCardProps extends Omit<ChartLinkProps, 'children'> {
  /** Behind the symbol's name. */
  badge?: ReactNode;
  /** At the end of the first line. A text, such as the order's number, opens the details too. */
  corner?: ReactNode;
  /** Points; larger than usual texts need more. */
  height?: number;
  /** Opens the details. */
  onPress: () => void;
  children: ReactNode;
}

/** The frame of every card about an order. */
export function OrderCard({ badge, corner, height, onPress, children, ...chart }: OrderCardProps) {
  return (
    <Pressable
      onPress={onPress}
      // Screen readers could not reach the buttons inside of a button.
      accessible={false}
      tabIndex={-1}
      className="mb-3 justify-between gap-2 rounded-lg bg-background-0 p-3 active:opacity-80"
      style={{ minHeight: height }}
    >
      <View className="flex-row items-center justify-between gap-3">
        <ChartLink {...chart}>{badge}</ChartLink>
        {typeof corner === 'string' ? (
          <Pressable role="button" hitSlop={10} onPress={onPress} className="active:opacity-60">
            <Text className="text-xs text-text-500">{corner}</Text>
          </Pressable>
        ) : (
          corner
        )}
      </View>
      {children}
    </Pressable>
  );
}
