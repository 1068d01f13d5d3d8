import type { MarketQuote } from '@/core/trading/types';

/** The page draws what quotes change no more often. */
const PAUSE = 100;

/**
 * Gives a quote at once, and those that follow it soon together: whatever goes to the chart's page
 * holds up the thread that draws the screen.
 */
export function createQuoteBundles(give: (quotes: MarketQuote[]) => void) {
  let waiting: MarketQuote[] = [];
  let pause: ReturnType<typeof setTimeout> | undefined;

  function giveWaiting(): void {
    pause = undefined;
    if (waiting.length === 0) return;
    const quotes = waiting;
    waiting = [];
    pause = setTimeout(giveWaiting, PAUSE);
    give(quotes);
  }

  return {
    add(quote: MarketQuote): void {
      waiting.push(quote);
      if (pause === undefined) giveWaiting();
    },
    /** Forgets those that wait, since candles that hold them take the place of the present ones. */
    reset(): void {
      clearTimeout(pause);
      pause = undefined;
      waiting = [];
    },
  };
}
