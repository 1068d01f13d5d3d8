import { useState } from 'react';
import { Keyboard } from 'react-native';

import { useAppRoute } from '@/core/navigation/useAppNavigation';
import { PAGE_SOURCE } from '@/core/trading/constants';
import type { SymbolInfo } from '@/core/trading/types';
import { readBasis, type LevelRules } from '@/shared/orders/levelBasis';
import { store } from '@/store';
import { selectMarketDataBySymbol } from '@/store/slice/MarketDataSlice';

import { firstLots, isAllowedSize, lotLimits } from './lots';
import { composeOrder, EMPTY_FORM, proposedPrice, type OrderForm, type Side } from './orderForm';

const SOURCE = PAGE_SOURCE.TRADE;

export interface OrderFormOptions {
  /** Another symbol needs another form: give it a key. */
  currentSymbol: string;
  info: SymbolInfo | undefined;
  digits: number | undefined;
  /** Held by the screen, since it outlives the form. */
  side: Side;
  onSide: (side: Side) => void;
}

/** What stands in the form of a new order for a symbol. */
export function useOrderForm(options: OrderFormOptions) {
  const { currentSymbol: symbol, info, digits, side, onSide } = options;
  const [values, setValues] = useState(EMPTY_FORM);
  const form: OrderForm = { ...values, side };
  const change = (changed: Partial<typeof values>) =>
    setValues((values) => ({ ...values, ...changed }));

  const { params } = useAppRoute('trade');
  const [{ volume }] = useState(params);
  const limits = lotLimits(info);
  // The lots of a specification that has just come replace those that were entered without it, but
  // a change of its limits leaves what was typed.
  const first = Number(volume) > 0 ? Number(volume) : firstLots(limits);
  const [entered, setEntered] = useState<{ lots: number | ''; first: number; isGuess: boolean }>();
  const isKept = entered && (!entered.isGuess || entered.first === first);
  const lots = isKept ? entered.lots : first;

  const readQuote = () => selectMarketDataBySymbol(symbol, SOURCE)(store.getState());
  const rules: LevelRules | undefined =
    info && digits !== undefined
      ? {
          symbol,
          source: SOURCE,
          side,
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
      onSide(side);
    },
    /** A pending order gets a price, also when it was chosen already. */
    choosePending(isPending: boolean): void {
      Keyboard.dismiss();
      const quote = isPending && rules ? readQuote() : undefined;
      change({
        isPending,
        ...(quote && rules && { price: proposedPrice(side, quote, rules.digits) }),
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
