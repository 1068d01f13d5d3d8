// Belongs to the hooks for screens (`components/hooks`), of which none needs it at present.
import { useEffect } from 'react';

import { useAppDispatch, useAppSelector } from '@/store/hooks';
import {
  fetchTradeSymbol,
  fetchTradeTypes,
  selectTradeSymbolError,
  selectTradeSymbolLoading,
  selectTradeTypes,
  selectTradeTypesError,
  selectTradeTypesLoading,
} from '@/store/slice/AccountSlice';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';

/** Loads the symbol categories with the symbols of the first, and again after a login or logout. */
export function useMarket() {
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  useEffect(() => void dispatch(fetchTradeTypes()), [dispatch, isLoggedIn]);
  return {
    loading: useAppSelector(selectTradeTypesLoading),
    error: useAppSelector(selectTradeTypesError),
    tradeTypes: useAppSelector(selectTradeTypes),
  };
}

export function useSymbol() {
  const dispatch = useAppDispatch();
  return {
    loading: useAppSelector(selectTradeSymbolLoading),
    error: useAppSelector(selectTradeSymbolError),
    fetchTradeSymbol: (query: Parameters<typeof fetchTradeSymbol>[0]) =>
      dispatch(fetchTradeSymbol(query)),
  };
}
