import { useState } from 'react';
import { Keyboard } from 'react-native';

import { useAppRoute } from '@/core/navigation/useAppNavigation';
import { PAGE_SOURCE } from '@/core/trading/constants';
import type { SymbolInfo } from '@/core/trading/types';
import { readBasis, type LevelRules } from '@/shared/orders/levelBasis';
import { store } from '@/store';
import { selectMarketDataBySymbol } from '@/store/slice/MarketDataSlice';

import { firstLots, isAllowedSize, lotLimits } from './lots';
import {
  composeOrder,
  emptyForm,
  proposedPrice,
  sideOf,
  type OrderForm,
  type Side,
} from './orderForm';

const SOURCE = PAGE_SOURCE.TRADE;

/** What stands in the form of a new order for a symbol. */
export function useOrderForm(
  symbol: string,
  info: SymbolInfo | undefined,
  digits: number | undefined,
) {
  const { params } = useAppRoute('trade');
  const [form, setForm] = useState(() => emptyForm(params.SellBuy));
  const change = (changed: Partial<OrderForm>) => setForm((form) => ({ ...form, ...changed }));

  // A press on a price of the chart leads back to the form, and changes nothing but the side.
  const [begun] = useState(params);
  const [latest, setLatest] = useState(params);
  if (latest !== params) {
    setLatest(params);
    if (params.SellBuy !== undefined) change({ side: sideOf(params.SellBuy) });
  }

  const limits = lotLimits(info);
  // The lots of a specification that has just come replace those that were entered without it, but
  // a change of its limits leaves what was typed.
  const first = Number(begun.volume) > 0 ? Number(begun.volume) : firstLots(limits);
  const [entered, setEntered] = useState<{ lots: number | ''; first: number; isGuess: boolean }>();
  const isKept = entered && (!entered.isGuess || entered.first === first);
  const lots = isKept ? entered.lots : first;

  const readQuote = () => selectMarketDataBySymbol(symbol, SOURCE)(store.getState());
  const rules: LevelRules | undefined =
    info && digits !== undefined
      ? {
          symbol,
          source: SOURCE,
          side: form.side,
          digits,
          stopLevel: Number(info.stop_level) || 0,
          pendingPrice: form.isPending ? form.price : undefined,
        }
      : undefined;

  return {
    form,
    change,
    lots,
    limits,
    hasAllowedLots: isAllowedSize(lots, limits),
    rules,
    setLots: (lots: number | '') => setEntered({ lots, first, isGuess: !info }),
    chooseSide(side: Side): void {
      Keyboard.dismiss();
      change({ side });
    },
    /** A pending order gets a price, also when it was chosen already. */
    choosePending(isPending: boolean): void {
      Keyboard.dismiss();
      const quote = isPending && rules ? readQuote() : undefined;
      change({
        isPending,
        ...(quote && rules && { price: proposedPrice(form.side, quote, rules.digits) }),
      });
    },
    /** Nothing while the symbol, its price or the lots are not known. */
    compose() {
      const quote = readQuote();
      if (!info || !rules || !quote || !lots) return undefined;
      const order = composeOrder(form, quote, readBasis(rules));
      if (typeof order === 'string') return order;
      return { ...order, symbol, lots, symbol_svg: info.symbol_svg };
    },
  };
}
