import { Text, View } from 'react-native';

import { formatTimestampToTimeString } from '@/core/format/date';
import { PAGE_SOURCE } from '@/core/trading/constants';
import { formatAmount } from '@/core/trading/format';
import type { MarketQuote } from '@/core/trading/types';
import { selectMarketDataBySymbol } from '@/store/slice/MarketDataSlice';
import { useLiveSelector } from '@/store/useLiveSelector';

import { changeText, toneOf } from './quoteTexts';

/** Digits of one width keep the figures still while they change. */
const FIGURES = { fontVariant: ['tabular-nums' as const] };
const PRICE = { ...FIGURES, fontFamily: 'dinCondensedBold' };
/** Larger prices would lose their last digits at the edge of the column. */
const PRICE_TEXT_SCALE = 1.1;

/** One field of a symbol's quote: news of the others redraws nothing. */
const useQuoteField = <Field extends keyof MarketQuote>(symbol: string, field: Field) =>
  useLiveSelector((state) => selectMarketDataBySymbol(symbol, PAGE_SOURCE.QUOTES)(state)?.[field]);

interface QuotePriceProps {
  symbol: string;
  side: 'bid' | 'ask';
  digits?: number;
}

export function QuotePrice({ symbol, side, digits }: QuotePriceProps) {
  const price = useQuoteField(symbol, `${side}Price`);
  const change = useQuoteField(symbol, `${side}PriceChange`);
  return (
    <View className="w-[84px] items-end">
      <Text
        numberOfLines={1}
        maxFontSizeMultiplier={PRICE_TEXT_SCALE}
        className={`text-lg ${toneOf(change)}`}
        style={PRICE}
      >
        {formatAmount(price, digits)}
      </Text>
    </View>
  );
}

export function QuoteChange({ symbol }: { symbol: string }) {
  const percent = useQuoteField(symbol, 'changePercent');
  if (percent === undefined) return null;
  const { text, direction } = changeText(percent);
  return (
    <Text className={`text-xs ${toneOf(direction)}`} style={FIGURES}>
      {text}
    </Text>
  );
}

/** On the trade server's clock. */
export function QuoteTime({ symbol }: { symbol: string }) {
  return (
    <Text className="text-xs text-text-500" style={FIGURES}>
      {formatTimestampToTimeString(useQuoteField(symbol, 'time'))}
    </Text>
  );
}
