import type { PageSource } from '@/core/trading/constants';

const symbolsOf = (list: string): string[] =>
  list
    .split(',')
    .map((symbol) => symbol.trim())
    .filter(Boolean);

/** Remembers which quotes each view wants, beyond the life of a socket. */
export function createSubscriptions() {
  /** Views name their page source with every "sub:", and as a rule with nothing else. */
  const queue = new Map<PageSource | undefined, Set<string>>();

  return {
    /** Reads what a frame subscribes or gives up; other frames change nothing. */
    record(frame: string, source?: PageSource): void {
      if (frame.startsWith('sub:')) {
        const symbols = queue.get(source) ?? new Set();
        for (const symbol of symbolsOf(frame.slice(4))) symbols.add(symbol);
        queue.set(source, symbols);
      } else if (frame.startsWith('unsub:')) {
        for (const symbol of symbolsOf(frame.slice(6))) queue.get(source)?.delete(symbol);
      } else if (frame === 'unsuball') {
        if (source) queue.delete(source);
        else queue.clear();
      }
    },
    /** The symbols of each view that wants any. */
    list: (): string[][] => [...queue.values()].filter(({ size }) => size > 0).map((s) => [...s]),
    clear: (): void => queue.clear(),
  };
}
