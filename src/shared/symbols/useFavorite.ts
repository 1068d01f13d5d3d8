import { v4 as uuid } from 'uuid';

import { getTradeSymbolFavoritesApi } from '@/core/api/tradeApi';
import { tellRefusal } from '@/core/http/client';
import { i18n } from '@/core/i18n';
import { Toast } from '@/core/toast';
import { isSameTradingAccount } from '@/core/trading/sameAccount';
import type { SymbolInfo, SymbolRow } from '@/core/trading/types';
import { store } from '@/store';
import {
  addTradeSymbol,
  deleteTradeSymbol,
  selectAccountLoginId,
  setSymbolInfoProperty,
} from '@/store/slice/AccountSlice';

/** A symbol as the lists name it, or its specification. */
type MarkedSymbol = Omit<SymbolRow, 'uuid'> | SymbolInfo;

const isMarked = ({ is_favorite }: MarkedSymbol): boolean => Boolean(Number(is_favorite));

const toRow = (record: MarkedSymbol): SymbolRow => {
  const { symbol, description, digits, symbol_svg } = record;
  const id = 'symbol_id' in record ? record.symbol_id : record.id;
  return { id, symbol, description, digits, symbol_svg, uuid: uuid() };
};

/** Shows the change wherever the app has kept the symbol. */
function spread(record: MarkedSymbol, isFavorite: boolean): void {
  const { symbol } = record;
  const { symbolInfo, tradeTypes, tradeTypeIndex, tradeSymbol } = store.getState().account;
  // An entry with the mark alone would pass for the specification.
  if (symbolInfo[symbol]) {
    store.dispatch(
      setSymbolInfoProperty({ symbol, property: 'is_favorite', value: Number(isFavorite) }),
    );
  }
  if (tradeTypes[tradeTypeIndex]?.type !== 'favorites') return;
  Toast.success(
    i18n.t(isFavorite ? 'trade:search.favoriteSuccess' : 'trade:search.unfavoriteSuccess'),
  );
  if (!isFavorite) store.dispatch(deleteTradeSymbol(symbol));
  else if (!tradeSymbol.some((row) => row.symbol === symbol)) {
    store.dispatch(addTradeSymbol({ ...toRow(record), is_favorite: 1 }));
  }
}

/** The symbols whose mark is on its way: the server turns it over at each request. */
const underWay = new Set<string>();

async function toggle(record: MarkedSymbol): Promise<boolean | undefined> {
  const { symbol } = record;
  if (underWay.has(symbol)) return undefined;
  underWay.add(symbol);
  const account = store.getState().account.defaultAccount;
  try {
    await getTradeSymbolFavoritesApi({
      symbol_id: toRow(record).id,
      login_id: selectAccountLoginId(store.getState()),
    });
    // Another account has favourites of its own.
    if (!isSameTradingAccount(account, store.getState().account.defaultAccount)) return undefined;
    spread(record, !isMarked(record));
    return !isMarked(record);
  } catch (failure) {
    tellRefusal(failure);
    return undefined;
  } finally {
    underWay.delete(symbol);
  }
}

/**
 * The heart of a symbol. `onToggled` hears of a change that the server has made, for lists of their
 * own; the cached specification and the market list follow by themselves.
 */
export const useFavorite = (
  record: MarkedSymbol,
  onToggled?: (symbol: string, isFavorite: boolean) => void,
) => ({
  isFavorite: isMarked(record),
  async toggle(): Promise<void> {
    const isFavorite = await toggle(record);
    if (isFavorite !== undefined) onToggled?.(record.symbol, isFavorite);
  },
});
