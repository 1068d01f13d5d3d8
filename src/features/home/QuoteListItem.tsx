import { memo } from 'react';
import { Pressable, Text, useWindowDimensions, View } from 'react-native';

import { scaleSize } from '@/components/theme/screenSize';
import { cn } from '@/components/ui/cn';
import { FlagSvg } from '@/components/widgets/SymbolIcon';
import { NavigationService } from '@/core/navigation/NavigationService';
import { PAGE_SOURCE } from '@/core/trading/constants';
import type { SymbolRow } from '@/core/trading/types';
import { QuoteChange, QuotePrice, QuoteTime } from '@/shared/trading/liveFigures';

/** The width of a column of prices in the design. */
export const PRICE_COLUMN = 84;
const PRICE = { fontFamily: 'dinCondensedBold' };
/** Larger prices would lose their last digits at the edge of the column. */
const PRICE_TEXT_SCALE = 1.1;

interface QuoteListItemProps {
  item: SymbolRow;
  isLastItem: boolean;
}

/** The list asks for its rows anew at every step of scrolling, so it matters that they are kept. */
export const QuoteListItem = memo(function QuoteListItem({ item, isLastItem }: QuoteListItemProps) {
  const { symbol, description, digits, symbol_svg } = item;
  const quote = { symbol, source: PAGE_SOURCE.QUOTES };
  const window = useWindowDimensions();
  return (
    <Pressable
      role="button"
      onPress={() =>
        NavigationService.navigate('kline', { symbolName: symbol, description, digits })
      }
      className={cn(
        'flex-row items-center px-3 py-1 active:bg-background-100',
        !isLastItem && 'border-b border-border-50',
      )}
      style={{ minHeight: scaleSize(56, window) }}
    >
      <View className="flex-1">
        <View className="flex-row items-center">
          <View className="w-6">
            <FlagSvg svg={symbol_svg} symbolName={symbol} width={16} height={16} />
          </View>
          <View className="flex-1 flex-row flex-wrap items-center gap-x-1.5">
            <Text numberOfLines={1} className="text-sm font-semibold text-text-950">
              {symbol}
            </Text>
            <Text className="text-xs">
              <QuoteChange {...quote} />
            </Text>
          </View>
        </View>
        <Text className="ms-6 text-xs text-text-500">
          <QuoteTime {...quote} />
        </Text>
      </View>
      {(['bid', 'ask'] as const).map((side) => (
        <View
          key={side}
          className="items-end ps-1.5"
          style={{ minWidth: scaleSize(PRICE_COLUMN, window) }}
        >
          <Text
            numberOfLines={1}
            maxFontSizeMultiplier={PRICE_TEXT_SCALE}
            className="text-lg"
            style={PRICE}
          >
            <QuotePrice {...quote} side={side} digits={digits} isColoured />
          </Text>
        </View>
      ))}
    </Pressable>
  );
});
