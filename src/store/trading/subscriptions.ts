import type { PageSource } from '@/core/trading/constants';

/** Views name their page source with every "sub:", and as a rule with nothing else. */
export type NamedSource = PageSource | '';

const symbolsOf = (list: string): string[] =>
  list
    .split(',')
    .map((symbol) => symbol.trim())
    .filter(Boolean);

/** Remembers which quotes each view wants, beyond the life of a socket. */
export function createSubscriptions() {
  const queue = new Map<NamedSource, Set<string>>();

  return {
    /** Reads what a frame subscribes or gives up; other frames change nothing. */
    record(frame: string, source: NamedSource): void {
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
    has: (source: NamedSource, symbol: string): boolean => Boolean(queue.get(source)?.has(symbol)),
    /** By page source, without those that want nothing. */
    list: (): [source: NamedSource, symbols: string[]][] =>
      [...queue]
        .filter(([, symbols]) => symbols.size > 0)
        .map(([source, symbols]) => [source, [...symbols]]),
    clear: (): void => queue.clear(),
  };
}
