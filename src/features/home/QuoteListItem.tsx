import { memo } from 'react';
import { Pressable, Text, View } from 'react-native';

import { cn } from '@/components/ui/cn';
import { FlagSvg } from '@/components/widgets/SymbolIcon';
import { NavigationService } from '@/core/navigation/NavigationService';
import type { SymbolRow } from '@/core/trading/types';

import { QuoteChange, QuotePrice, QuoteTime } from './quoteFigures';

interface QuoteListItemProps {
  item: SymbolRow;
  isLastItem: boolean;
}

/** The list asks for its rows anew at every step of scrolling, so it matters that they are kept. */
export const QuoteListItem = memo(function QuoteListItem({ item, isLastItem }: QuoteListItemProps) {
  const { symbol, description, digits, symbol_svg } = item;
  return (
    <Pressable
      role="button"
      onPress={() =>
        NavigationService.navigate('kline', { symbolName: symbol, description, digits })
      }
      className={cn(
        'min-h-14 flex-row items-center px-3 py-1 active:bg-background-100',
        !isLastItem && 'border-b border-border-50',
      )}
    >
      <View className="flex-1">
        <View className="flex-row items-center">
          <View className="w-7">
            <FlagSvg svg={symbol_svg} symbolName={symbol} width={16} height={16} />
          </View>
          <View className="shrink flex-row flex-wrap items-center gap-x-2">
            <Text numberOfLines={1} className="text-sm font-semibold text-text-950">
              {symbol}
            </Text>
            <QuoteChange symbol={symbol} />
          </View>
        </View>
        <View className="ms-7 flex-row">
          <QuoteTime symbol={symbol} />
        </View>
      </View>
      <QuotePrice symbol={symbol} side="bid" digits={digits} />
      <QuotePrice symbol={symbol} side="ask" digits={digits} />
    </Pressable>
  );
});
