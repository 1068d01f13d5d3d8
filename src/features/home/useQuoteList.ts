import { useState } from 'react';

import { useNetworkReturn } from '@/components/hooks/useNetworkReturn';
import { useDebounce } from '@/core/hooks/useDebounce';
import { PAGE_SOURCE } from '@/core/trading/constants';
import type { SymbolRow } from '@/core/trading/types';
import { useWatchedRows } from '@/shared/trading/watchedRows';
import { store } from '@/store';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import {
  fetchTradeSymbol,
  renewSymbolInfo,
  renewTradeTypes,
  resetTradeSymbol,
  selectAccountState,
  selectHasMore,
  selectPage,
  selectTradeSymbol,
  selectTradeSymbolLoading,
  selectTradeTypeIndex,
  selectTradeTypes,
  setPage,
  setTradeTypeIndex,
} from '@/store/slice/AccountSlice';
import { useTrade } from '@/store/trading/useTrade';

import { listPhase } from './listPhase';

/** How long rows may stay on screen while those of another tab load. */
const GRACE = 200;

/** Above the symbols stands a line that names their types and the columns. */
const HEAD = { uuid: 'head' };
export type QuoteLine = SymbolRow | typeof HEAD;

export const isSymbol = (line: QuoteLine): line is SymbolRow => 'symbol' in line;

/**
 * The symbols of the current account, tab by tab, with live quotes for the rows on screen. Calls
 * back whenever it loads everything anew.
 */
export function useQuoteList(onReload: () => void) {
  const dispatch = useAppDispatch();
  const { updateAccount, renewAccount } = useTrade();
  const watched = useWatchedRows(PAGE_SOURCE.QUOTES);
  // Lists take one function for good.
  const [reportVisibility] = useState(
    () =>
      ({ changed }: { changed: { item: QuoteLine; isViewable: boolean }[] }) =>
        watched.report({
          changed: changed.flatMap(({ item, ...state }) =>
            isSymbol(item) ? [{ item, ...state }] : [],
          ),
        }),
  );

  const tabs = useAppSelector(selectTradeTypes);
  const activeTab = useAppSelector(selectTradeTypeIndex);
  const rows = useAppSelector(selectTradeSymbol);
  const page = useAppSelector(selectPage);
  const hasMore = useAppSelector(selectHasMore);
  const isLoading = useAppSelector(selectTradeSymbolLoading);
  const phase = useAppSelector((state) => listPhase(selectAccountState(state)));

  const isChangingRows = isLoading && page === 1;
  const isSlow = useDebounce(isChangingRows, GRACE) && isChangingRows;

  const type = tabs[activeTab]?.type ?? '';
  const loadFirstPage = (wanted: string) => {
    dispatch(setPage(1));
    return dispatch(fetchTradeSymbol({ type: wanted, page: 1 }));
  };

  function reload(): void {
    onReload();
    const { defaultAccount, tradeTypesError } = selectAccountState(store.getState());
    if (!defaultAccount || tradeTypesError !== null) {
      // The tabs, and the rows of the first, come with the account.
      void updateAccount();
      return;
    }
    void renewAccount();
    void dispatch(renewTradeTypes());
    void dispatch(renewSymbolInfo());
    void loadFirstPage(type);
  }
  useNetworkReturn(reload);

  const shownPhase = isSlow ? 'placeholders' : phase;
  return {
    tabs,
    activeTab,
    lines: shownPhase === 'rows' ? [HEAD, ...rows] : [HEAD],
    phase: shownPhase,
    isLoading,
    hasMore,
    reload,
    async showTab(index: number): Promise<void> {
      if (index === activeTab) return void loadFirstPage(type);
      watched.release();
      dispatch(setTradeTypeIndex(index));
      const reply = await loadFirstPage(tabs[index]?.type ?? '');
      // The rows of the tab before must not pass for those of this one.
      const isCurrent = selectTradeTypeIndex(store.getState()) === index;
      if (fetchTradeSymbol.rejected.match(reply) && isCurrent) dispatch(resetTradeSymbol());
    },
    /** Nothing follows a first page that is still on its way. */
    loadMore(): void {
      if (phase === 'rows' && hasMore && !isLoading && page > 1) {
        void dispatch(fetchTradeSymbol({ type, page }));
      }
    },
    reportVisibility,
  };
}
