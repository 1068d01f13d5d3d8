import { useEffect, useState } from 'react';

import type { PageSource } from '@/core/trading/constants';
import { store } from '@/store';
import { webSocketManager } from '@/store/trading/webSocketManager';

interface VisibilityReport {
  changed: { item: { symbol: string }; isViewable: boolean }[];
}

/** What the lists and charts of each trading view show; a sheet may lie over a list. */
const shown = new Map<PageSource, Set<ReadonlySet<string>>>();

const shownIn = (source: PageSource): ReadonlySet<string>[] => [...(shown.get(source) ?? [])];

/** The profit of open orders needs their quotes, wherever the lists were scrolled to. */
function isNeeded(source: PageSource, symbol: string): boolean {
  const { symbolIndexMap, peddingOrderObj } = store.getState().order;
  return (
    Boolean(symbolIndexMap[source]?.[symbol]) ||
    Boolean(peddingOrderObj[source]?.some(({ SYMBOL }) => SYMBOL === symbol)) ||
    shownIn(source).some((symbols) => symbols.has(symbol))
  );
}

function subscribe(source: PageSource, symbols: readonly string[]): void {
  if (symbols.length > 0) webSocketManager.send(`sub:${symbols.join(',')}`, source);
}

/** Has the quotes of all that a view shows sent again. */
export const resumeWatching = (source: PageSource): void =>
  subscribe(source, [...new Set(shownIn(source).flatMap((symbols) => [...symbols]))]);

/** Keeps the gateway sending the quotes of the rows on screen, and of no others. */
export function createWatchedRows(source: PageSource) {
  const visible = new Set<string>();

  function exchange(hidden: string[], coming: string[]): void {
    for (const symbol of hidden) visible.delete(symbol);
    for (const symbol of coming) visible.add(symbol);
    const lists = shown.get(source) ?? new Set();
    if (visible.size > 0) shown.set(source, lists.add(visible));
    else lists.delete(visible);
    // Another trading view may have the socket by now; it would get our quotes.
    if (store.getState().marketData.currentScreen !== source) return;
    const unneeded = hidden.filter((symbol) => !isNeeded(source, symbol));
    if (unneeded.length > 0) webSocketManager.send(`unsub:${unneeded.join(',')}`);
    subscribe(source, coming);
  }

  return {
    /** Takes the list's report of rows that came into view or left it. */
    report({ changed }: VisibilityReport): void {
      const symbolsThat = (came: boolean) =>
        changed.filter(({ isViewable }) => isViewable === came).map(({ item }) => item.symbol);
      exchange(
        symbolsThat(false).filter((symbol) => visible.has(symbol)),
        symbolsThat(true),
      );
    },
    /** For what is no list, such as a chart: these symbols from now on, and no others. */
    show(symbols: string[]): void {
      exchange(
        [...visible].filter((symbol) => !symbols.includes(symbol)),
        symbols.filter((symbol) => !visible.has(symbol)),
      );
    },
    /** Gives all rows up, before others take their place or for good. */
    release: (): void => exchange([...visible], []),
  };
}

/** The rows of a list in a trading view, or in a sheet over it. */
export function useWatchedRows(source: PageSource) {
  const [rows] = useState(() => createWatchedRows(source));
  useEffect(() => rows.release, [rows]);
  return rows;
}
