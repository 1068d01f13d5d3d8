import { Decimal } from 'decimal.js';

import { useLoaded, type Loaded } from '@/components/lists/useLoaded';
import { getCurrencyExchange } from '@/core/api/fundingApi';
import { toNumber } from '@/core/format/amount';
import { formatNumber } from '@/core/format/number';

/** What an amount is worth in another currency. */
export interface CurrencyExchangeQuote {
  /** What one unit is worth; 0 while that is not known. */
  exchangeRate: number;
  convertedAmount: number;
  loading: boolean;
  formatAmount: (value: number) => string;
}

interface Exchange {
  amount: number;
  fromCurrency?: string;
  toCurrency?: string;
  /** Online deposits have a rate of their own. */
  rateField?: 'rate' | 'rate_in';
}

/** From 2 to 5 decimals, as many as the value needs. */
function formatAmount(value: number): string {
  const rounded = new Decimal(value).toDecimalPlaces(5, Decimal.ROUND_HALF_UP);
  const decimals = Math.max(2, rounded.decimalPlaces());
  return formatNumber(rounded.toFixed(decimals));
}

/** A rate counts for its own pair of currencies alone. */
export function useCurrencyExchange({
  amount,
  fromCurrency,
  toCurrency,
  rateField = 'rate',
}: Exchange): CurrencyExchangeQuote & Pick<Loaded<unknown>, 'status' | 'reload'> {
  const isSame = fromCurrency === toCurrency;
  const { data, status, reload } = useLoaded(
    fromCurrency && toCurrency && !isSame ? [fromCurrency, toCurrency] : null,
    ([from_currency, to_currency]) =>
      getCurrencyExchange({ amount: 1, from_currency, to_currency }),
  );
  const exchangeRate = isSame && toCurrency ? 1 : toNumber(data?.[rateField]);
  return {
    exchangeRate,
    convertedAmount: new Decimal(amount).times(exchangeRate).toNumber(),
    loading: status === 'loading',
    formatAmount,
    status,
    reload,
  };
}
