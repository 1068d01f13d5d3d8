import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { FlagSvg } from '@/components/widgets/SymbolIcon';
import type { PageSource } from '@/core/trading/constants';
import type { SymbolRow } from '@/core/trading/types';
import { QuoteChange, QuotePrice } from '@/shared/trading/liveFigures';
import { useAppSelector } from '@/store/hooks';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';

import { useFavorite } from './useFavorite';

/** The widths of the columns, from the symbol to the change. The heart stands beside them. */
const COLUMNS = ['flex-4', 'flex-3', 'flex-3', 'flex-3'] as const;

export function SymbolSearchHead() {
  const { t } = useTranslation('trade');
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const titles = ['symbol', 'sellPrice', 'buyPrice', 'changePercent'] as const;
  return (
    <View className="h-8 flex-row items-center gap-0.5 border-b border-border-50 px-3">
      {titles.map((title, index) => (
        <Text
          key={title}
          numberOfLines={1}
          className={`text-xs text-text-500 ${COLUMNS[index]} ${index > 0 ? 'text-end' : ''}`}
        >
          {t(`search.${title}`)}
        </Text>
      ))}
      {isLoggedIn && <View className="w-6" />}
    </View>
  );
}

interface HeartProps {
  row: SymbolRow;
  onToggled: (symbol: string, isFavorite: boolean) => void;
}

function Heart({ row, onToggled }: HeartProps) {
  const { isFavorite, toggle } = useFavorite(row, onToggled);
  return (
    <Pressable
      role="switch"
      aria-checked={isFavorite}
      aria-label={row.symbol}
      hitSlop={{ top: 12, bottom: 12, right: 12 }}
      onPress={() => void toggle()}
      className="w-6 items-end active:opacity-60"
    >
      <Icon
        name={isFavorite ? 'a-love1' : 'a-unlove1'}
        size={18}
        className={isFavorite ? 'text-error-500' : 'text-text-500'}
      />
    </Pressable>
  );
}

interface SymbolSearchRowProps extends HeartProps {
  source: PageSource;
  onPress: (row: SymbolRow) => void;
}

/** A symbol with its live prices and, for members, its heart. */
export function SymbolSearchRow({ row, source, onPress, onToggled }: SymbolSearchRowProps) {
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const { symbol, symbol_svg, digits } = row;
  const quote = { symbol, source };
  return (
    <View className="min-h-12 flex-row items-center border-b border-border-50 px-3">
      <Pressable
        role="button"
        onPress={() => onPress(row)}
        className="min-h-12 flex-1 flex-row items-center gap-0.5 active:opacity-60"
      >
        <View className="flex-4 flex-row items-center gap-1">
          <FlagSvg svg={symbol_svg} symbolName={symbol} width={16} height={16} />
          <Text numberOfLines={1} className="shrink text-xs font-semibold text-text-950">
            {symbol}
          </Text>
        </View>
        {(['bid', 'ask'] as const).map((side) => (
          <Text key={side} numberOfLines={1} className="flex-3 text-end text-xs">
            <QuotePrice {...quote} side={side} digits={digits} isColoured />
          </Text>
        ))}
        <Text numberOfLines={1} className="flex-3 text-end text-xs">
          <QuoteChange {...quote} />
        </Text>
      </Pressable>
      {isLoggedIn && <Heart row={row} onToggled={onToggled} />}
    </View>
  );
}
