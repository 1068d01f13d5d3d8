import { Text } from 'react-native';

import { formatTimestampToTimeString } from '@/core/format/date';
import { figuresInOrder } from '@/core/format/figuresInOrder';
import { changeText } from '@/core/trading/changeText';
import type { PageSource } from '@/core/trading/constants';
import { formatAmount } from '@/core/trading/format';
import { toneOf, toneOfAmount } from '@/core/trading/priceColors';
import { calcFloatingProfit } from '@/core/trading/profit';
import type { MarketQuote } from '@/core/trading/types';
import { useAppSelector } from '@/store/hooks';
import { selectAccountCurrency } from '@/store/slice/AccountSlice';
import {
  selectKlineVisibleMarketDataBySymbol,
  selectTicketPnl,
  selectTotalPnlValueBySource,
} from '@/store/slice/MarketDataSlice';
import { selectHasOrderList, selectOrderListBySource } from '@/store/slice/OrderSlice';
import { useLiveSelector } from '@/store/useLiveSelector';

// Each figure reads one value, so that a quote redraws it alone. All are texts that take their size,
// and unless told their colour, from the text around them.

/** Digits of one width keep the figures still while they change. */
const STILL = { fontVariant: ['tabular-nums' as const] };

interface QuoteOf {
  symbol: string;
  /** The trading view that the quote is for. */
  source: PageSource;
}

/**
 * One field of a symbol's quote: news of the others redraws nothing. While a chart reloads its
 * candles, the quotes of its view stand still with it.
 */
export const useQuoteField = <Field extends keyof MarketQuote>(
  { symbol, source }: QuoteOf,
  field: Field,
): MarketQuote[Field] | undefined =>
  useLiveSelector((state) => selectKlineVisibleMarketDataBySymbol(symbol, source)(state)?.[field]);

interface QuotePriceProps extends QuoteOf {
  side: 'bid' | 'ask';
  /** Without them the price is shown as it came. */
  digits?: number;
  /** Shows which way the price went last. */
  isColoured?: boolean;
  /** What stands there before the first quote. */
  fallback?: number;
}

export function QuotePrice({ side, digits, isColoured, fallback, ...quote }: QuotePriceProps) {
  const price = useQuoteField(quote, `${side}Price`);
  const change = useQuoteField(quote, `${side}PriceChange`);
  return (
    <Text className={isColoured ? toneOf(change) : undefined} style={STILL}>
      {formatAmount(price ?? fallback, digits)}
    </Text>
  );
}

interface PriceChangeProps {
  currentSymbol: string;
  source: PageSource;
  priceChange?: boolean;
  digits?: number;
}

const livePrice = ({ currentSymbol, source, priceChange, digits = 5 }: PriceChangeProps) => ({
  symbol: currentSymbol,
  source,
  digits,
  isColoured: priceChange,
  fallback: 0,
});

/** What a buyer pays. */
export const BuyPriceChange = (props: PriceChangeProps) => (
  <QuotePrice side="ask" {...livePrice(props)} />
);

/** What a seller gets. */
export const SellPriceChange = (props: PriceChangeProps) => (
  <QuotePrice side="bid" {...livePrice(props)} />
);

/** The change since yesterday's close. */
export function QuoteChange(quote: QuoteOf) {
  const { text, direction } = changeText(useQuoteField(quote, 'changePercent'));
  return (
    <Text className={toneOf(direction)} style={STILL}>
      {text}
    </Text>
  );
}

/** When the last quote came, on the trade server's clock. */
export const QuoteTime = (quote: QuoteOf) => (
  <Text style={STILL}>{formatTimestampToTimeString(useQuoteField(quote, 'time'))}</Text>
);

/** The profit of an open position, in the account's currency. */
export function Profit({ TICKET }: { TICKET: number }) {
  const profit = useLiveSelector(selectTicketPnl(TICKET));
  const currency = useAppSelector(selectAccountCurrency);
  return (
    <Text className={toneOfAmount(profit)} style={STILL}>
      {`${formatAmount(profit, 2)} ${currency}`}
    </Text>
  );
}

interface PnlValueProps {
  pageSource: PageSource;
  showColor?: boolean;
}

/** The floating profit of all open positions of a trading view, with their charges. */
export function PnlValue({ pageSource, showColor = false }: PnlValueProps) {
  const positions = useAppSelector(selectOrderListBySource(pageSource));
  const isKnown = useAppSelector(selectHasOrderList(pageSource));
  const total = useLiveSelector(selectTotalPnlValueBySource(pageSource));
  const profit = calcFloatingProfit(positions, total);
  return (
    <Text className={showColor ? toneOfAmount(profit) : undefined} style={STILL}>
      {figuresInOrder(formatAmount(isKnown ? profit : undefined, 2))}
    </Text>
  );
}
