import type { MarketQuote } from '@/core/trading/types';

type Listener = (quote: MarketQuote) => void;

const listeners = new Set<Listener>();

/** Every quote as it comes. The store wakes its views once per frame, which is too seldom for a chart. */
export const quoteFeed = {
  tell(quote: MarketQuote): void {
    for (const listener of listeners) listener(quote);
  },
  /** Returns the way to stop. */
  listen(listener: Listener): () => void {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};
