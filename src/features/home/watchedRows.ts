import { PAGE_SOURCE } from '@/core/trading/constants';
import { store } from '@/store';
import { updateCurrentScreen } from '@/store/slice/MarketDataSlice';
import { webSocketManager } from '@/store/trading/webSocketManager';

const SOURCE = PAGE_SOURCE.QUOTES;

interface VisibilityReport {
  changed: { item: { symbol: string }; isViewable: boolean }[];
}

/** The profit of open positions needs their quotes, wherever the list was scrolled to. */
const isHeld = (symbol: string): boolean =>
  Boolean(store.getState().order.symbolIndexMap[SOURCE]?.[symbol]);

const subscribe = (symbols: Iterable<string>): void =>
  webSocketManager.send(`sub:${[...symbols].join(',')}`, SOURCE);

/** Keeps the gateway sending the quotes of the rows on screen, and of no others. */
export function createWatchedRows() {
  const visible = new Set<string>();

  /** Another trading view may have the socket by now; it would get our quotes. */
  function exchange(hidden: string[], shown: string[]): void {
    for (const symbol of shown) visible.add(symbol);
    if (store.getState().marketData.currentScreen !== SOURCE) return;
    const unneeded = hidden.filter((symbol) => !isHeld(symbol));
    if (unneeded.length > 0) webSocketManager.send(`unsub:${unneeded.join(',')}`);
    if (shown.length > 0) subscribe(shown);
  }

  return {
    focus(): void {
      store.dispatch(updateCurrentScreen(SOURCE));
      subscribe(visible);
    },
    /** The rows stay known, and are watched again when the view comes back. */
    blur: (): void => webSocketManager.send('unsuball'),
    /** Takes the list's report of rows that came into view or left it. */
    report({ changed }: VisibilityReport): void {
      const symbolsThat = (came: boolean) =>
        changed.filter(({ isViewable }) => isViewable === came).map(({ item }) => item.symbol);
      // A reloaded row leaves and comes in one report.
      const hidden = symbolsThat(false).filter((symbol) => visible.delete(symbol));
      exchange(hidden, symbolsThat(true));
    },
    /** Gives all rows up before others take their place. */
    release(): void {
      const released = [...visible];
      visible.clear();
      exchange(released, []);
    },
  };
}
