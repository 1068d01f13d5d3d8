import type { PageSource } from '@/core/trading/constants';
import type { OpenOrderRecord, ProfitRefreshEntry } from '@/core/trading/types';

import { store } from '../index';
import { fetchSymbolInfo } from '../slice/AccountSlice';
import { removeProfitTicket, setTicketToPnl } from '../slice/MarketDataSlice';
import {
  deletePeddingOrder,
  removeOrder,
  selectOrderListBySource,
  setBaseValueFromOrder,
  setOrderList,
  updateOrder,
  updateOrderField,
} from '../slice/OrderSlice';

export function findPosition(source: PageSource, ticket: number): OpenOrderRecord | undefined {
  const { orderObj, ticketIndexMap } = store.getState().order;
  return orderObj[source]?.[ticketIndexMap[source]?.[ticket] ?? -1];
}

const iconOf = (symbol: string) => store.getState().account.symbolInfo[symbol]?.symbol_svg;

async function loadIcon(source: PageSource, { TICKET, SYMBOL }: OpenOrderRecord): Promise<void> {
  await store.dispatch(fetchSymbolInfo({ symbol: SYMBOL }));
  const symbol_svg = iconOf(SYMBOL);
  if (symbol_svg) {
    store.dispatch(updateOrderField({ source, orderId: TICKET, updates: { symbol_svg } }));
  }
}

/** Lists a position at once; its icon follows when the symbol is not known yet. */
export function addPosition(source: PageSource, position: OpenOrderRecord): void {
  const { TICKET: orderId, SYMBOL } = position;
  const symbol_svg = iconOf(SYMBOL);
  const updates = symbol_svg ? { ...position, symbol_svg } : position;
  store.dispatch(setBaseValueFromOrder(position));
  store.dispatch(updateOrder({ source, orderId, updates }));
  // A pending order that was filled becomes a position under its ticket.
  store.dispatch(deletePeddingOrder({ source, orderId }));
  if (SYMBOL && !symbol_svg) void loadIcon(source, position);
}

export function deletePosition(source: PageSource, ticket: number): void {
  store.dispatch(removeOrder({ source, orderId: ticket }));
  store.dispatch(removeProfitTicket(ticket));
  const { [ticket]: closed, ...others } = store.getState().marketData.ticketToPnl;
  if (closed !== undefined) store.dispatch(setTicketToPnl(others));
}

/** The other fields of a position stay as they were loaded. */
const CHANGING_FIELDS = [
  'TP',
  'SL',
  'VOLUME',
  'OPEN_PRICE',
  'SWAPS',
  'COMMENT',
  'CMD',
  'DIGITS',
  'PROFIT',
  'CLOSE_PRICE',
] as const;

export function changePosition(
  source: PageSource,
  change: Partial<OpenOrderRecord> & Pick<OpenOrderRecord, 'TICKET'>,
): void {
  const position = findPosition(source, change.TICKET);
  const updates: Partial<OpenOrderRecord> = Object.fromEntries(
    CHANGING_FIELDS.filter((field) => change[field] !== undefined).map((f) => [f, change[f]]),
  );
  if (position && (updates.CLOSE_PRICE === undefined || updates.PROFIT === undefined)) {
    // From the server's profit none at another price follows without its own. The symbol's base value
    // takes its place as soon as there is a quote.
    store.dispatch(setBaseValueFromOrder(position));
    updates.CLOSE_PRICE = updates.OPEN_PRICE ?? position.OPEN_PRICE;
  }
  store.dispatch(updateOrderField({ source, orderId: change.TICKET, updates }));
}

/** Takes over the trade server's own profits, from which those at later quotes are derived. */
export function takeServerProfits(source: PageSource, entries: ProfitRefreshEntry[]): void {
  const known = new Map(
    entries
      .filter(({ PROFIT }) => Number(PROFIT))
      .map(({ TICKET, PROFIT, OPEN_PRICE, CLOSE_PRICE }) => [
        TICKET,
        { PROFIT, OPEN_PRICE, CLOSE_PRICE },
      ]),
  );
  if (known.size === 0) return;
  const orders = selectOrderListBySource(source)(store.getState()).map((position) => {
    const profit = known.get(position.TICKET);
    if (!profit) return position;
    const valued = { ...position, ...profit };
    store.dispatch(setBaseValueFromOrder(valued));
    return valued;
  });
  store.dispatch(setOrderList({ source, orders }));
}
