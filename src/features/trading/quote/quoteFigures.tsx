import { Text } from 'react-native';

import { formatTimestampToTimezone } from '@/core/format/date';
import { PAGE_SOURCE } from '@/core/trading/constants';
import { formatAmount } from '@/core/trading/format';
import type { MarketQuote } from '@/core/trading/types';
import { useQuoteField } from '@/shared/trading/liveFigures';
import { useAppSelector } from '@/store/hooks';
import { selectAccountServerOffsetSeconds } from '@/store/slice/AccountSlice';

import { priceChange, toneOfText } from './priceChange';

// As the other live figures these take their size from the text around them.

const STILL = { fontVariant: ['tabular-nums' as const] };

const quoteOf = (symbol: string) => ({ symbol, source: PAGE_SOURCE.QUOTECHAT });

interface FigureProps {
  symbol: string;
  digits: number;
}

/** The change since yesterday's close, as a price and in percent. */
export function DayChange({ symbol, digits }: FigureProps) {
  const bid = useQuoteField(quoteOf(symbol), 'bidPrice');
  const yesterdayClose = useQuoteField(quoteOf(symbol), 'yesterdayClose');
  const percent = useQuoteField(quoteOf(symbol), 'changePercent');
  const change = priceChange(bid, yesterdayClose, digits);
  return (
    <Text style={STILL}>
      <Text className={toneOfText(change)}>{change}</Text>{' '}
      <Text className={toneOfText(percent)}>{`(${percent ?? ''}%)`}</Text>
    </Text>
  );
}

type DayField = 'highest' | 'lowest' | 'todayOpen' | 'yesterdayClose';

export function DayPrice({ symbol, digits, field }: FigureProps & { field: DayField }) {
  const price: MarketQuote[DayField] | undefined = useQuoteField(quoteOf(symbol), field);
  return <Text style={STILL}>{formatAmount(price, digits)}</Text>;
}

/** When the quote came, on the trade server's clock. */
export function TradingTime({ symbol }: { symbol: string }) {
  const time = useQuoteField(quoteOf(symbol), 'time');
  const offset = useAppSelector(selectAccountServerOffsetSeconds);
  return <Text style={STILL}>{`Trading (${formatTimestampToTimezone(time, offset)})`}</Text>;
}
