import { useEffect } from 'react';

import type { SymbolInfo } from '@/core/trading/types';
import { store } from '@/store';
import { useAppSelector } from '@/store/hooks';
import { fetchSymbolInfo, selectSymbolInfoBySymbol } from '@/store/slice/AccountSlice';

/** The trading specification of a symbol, which is asked for unless it is there already. */
export function useSymbolInfo(symbol: string): SymbolInfo | undefined {
  useEffect(() => {
    if (symbol) void store.dispatch(fetchSymbolInfo({ symbol }));
  }, [symbol]);
  return useAppSelector(selectSymbolInfoBySymbol(symbol));
}
