import type { ReactNode } from 'react';
import { Pressable, Text, View, type PressableProps } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';
import { SymbolIcon } from '@/components/widgets/SymbolIcon';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { PAGE_SOURCE, type PageSource } from '@/core/trading/constants';
import type { SymbolSvg } from '@/core/trading/types';

interface CardButtonProps extends PressableProps {
  /** An inert one still takes its presses: they are not for the card. */
  isInert?: boolean;
}

/** What can be pressed on a card beside the card itself. */
export const CardButton = ({ isInert = false, onPress, className, ...rest }: CardButtonProps) => (
  <Pressable
    role="button"
    aria-disabled={isInert}
    onPress={isInert ? () => {} : onPress}
    className={cn(!isInert && 'active:opacity-60', className)}
    {...rest}
  />
);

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
    <CardButton
      hitSlop={10}
      onPress={() => open('kline', { symbolName: symbol, digits })}
      className="shrink flex-row items-center gap-1.5"
    >
      <SymbolIcon symbol={symbol} svg={svg} />
      <Text numberOfLines={1} className="shrink text-sm font-semibold text-text-900">
        {symbol}
      </Text>
      {children}
      <Icon name="a-Frame1" size={16} className="text-text-500" />
    </CardButton>
  );
}

/**
 * What an order is, and the figure that counts, which has a line of its own where the rest would
 * become too narrow. Both parts shrink: phones never break a line whose only such child also grows.
 */
export const OrderLine = ({ figure, children }: { figure: ReactNode; children: ReactNode }) => (
  <View className="flex-row flex-wrap items-center justify-end gap-x-1.5 gap-y-1">
    <View className="shrink grow basis-45 flex-row flex-wrap items-center gap-x-1.5 gap-y-1">
      {children}
    </View>
    <View className="shrink">{figure}</View>
  </View>
);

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
      <View className="flex-row flex-wrap items-center gap-x-3 gap-y-1">
        <ChartLink {...chart}>{badge}</ChartLink>
        {typeof corner === 'string' ? (
          <CardButton hitSlop={10} onPress={onPress} className="ms-auto">
            <Text className="text-xs text-text-500">{corner}</Text>
          </CardButton>
        ) : (
          corner
        )}
      </View>
      {children}
    </Pressable>
  );
}
