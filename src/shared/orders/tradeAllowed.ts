import { createContext, use } from 'react';

/**
 * Whether the member's country and this version of the app let them trade. For the sheets of
 * `OrderSheetsHost`: what a sheet draws lies outside of it, so the sheet's own component asks.
 */
export const TradeAllowedContext = createContext(true);

export const useTradeAllowed = (): boolean => use(TradeAllowedContext);
