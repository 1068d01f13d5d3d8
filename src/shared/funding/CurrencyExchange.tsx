/*
 * Shows what an amount comes to in another currency, with the rate above it. `CurrencyExchange`
 * gets the quote from the hook and hands it to `CurrencyQuote`, which does the drawing; a form
 * that needs the rate too can call the hook itself and render `CurrencyQuote`. The line of the
 * rate and the line of the sum choose their fallbacks separately, so a sum line or its spinner is
 * there even when the rate failed.
 */
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { cn } from '@/components/ui/cn';
import { Spinner } from '@/components/ui/Spinner';
import { leftToRight } from '@/core/format/leftToRight';
import { cut, withCode } from '@/core/format/money';
import { formatNumber } from '@/core/format/number';

import { useCurrencyExchange } from './useCurrencyExchange';

interface Exchange {
  /** In `fromCurrency`. */
  amount: number;
  /**
   * Either currency may be missing, for instance before an account is chosen; the rate line then
   * says that there is no rate.
   */
  fromCurrency?: string;
  toCurrency?: string;
}

interface ExchangeTexts {
  title?: string;
  /** Stands for the converted sum while there is none to speak of. */
  amountPlaceholder?: string;
  /**
   * Gets the converted number and returns its digits without the currency, which `withCode` adds
   * afterwards. By default the number is cut.
   */
  formatConvertedAmount?: (value: number) => string;
  /** A hint under the sum. */
  diffTips?: string;
}

/**
 * Stands for the rate, and for the sum when amount and currencies are there but the rate is not.
 */
const NOT_KNOWN = '--';

/** Of what a dong is worth in dollars, five decimals would show a single digit. */
const rateText = (rate: number): string =>
  formatNumber(rate, { splitDecimal: true, decimalPlaces: rate < 0.001 ? 8 : 5 });

interface CurrencyExchangeProps extends Exchange, ExchangeTexts {
  rateField?: 'rate' | 'rate_in';
}

/** What an amount becomes in another currency, and at which rate. */
export function CurrencyExchange({
  amount,
  fromCurrency,
  toCurrency,
  rateField,
  ...texts
}: CurrencyExchangeProps) {
  // Kept together because the hook and the drawing must get the same amount and currencies;
  // otherwise the sum would not belong to the pair shown.
  const exchange = { amount, fromCurrency, toCurrency };
  const quote = useCurrencyExchange({ ...exchange, rateField });
  return <CurrencyQuote {...exchange} {...texts} quote={quote} />;
}

interface CurrencyQuoteProps extends Exchange, ExchangeTexts {
  /**
   * Taken from the hook itself, so a change of what it returns is noticed here by the type check.
   */
  quote: ReturnType<typeof useCurrencyExchange>;
  className?: string;
}

/** The same for a form that works with the rate itself. */
export function CurrencyQuote({
  amount,
  fromCurrency,
  toCurrency,
  quote,
  title,
  amountPlaceholder,
  formatConvertedAmount = cut,
  diffTips,
  className,
}: CurrencyQuoteProps) {
  const { t } = useTranslation(['deposit', 'common']);
  const { exchangeRate, convertedAmount, status, reload } = quote;
  // An empty currency counts as missing too.
  const hasPair = !!fromCurrency && !!toCurrency;

  function sum(): string {
    // The order of these checks matters. A placeholder wins even over a known sum, and an empty
    // one counts as given. Without an amount the answer is 0.00, whatever the rate, so dashes are
    // left for a real amount that can't be converted.
    if (amountPlaceholder !== undefined) return amountPlaceholder;
    if (!amount || !hasPair) return withCode('0.00', toCurrency);
    return exchangeRate ? withCode(formatConvertedAmount(convertedAmount), toCurrency) : NOT_KNOWN;
  }

  // A rate of 0 counts as not known as well. Small rates get more decimals: 0.0000393701 becomes
  // 0.00003937, where five decimals would leave 0.00003 at best.
  const rate = exchangeRate ? rateText(exchangeRate) : NOT_KNOWN;
  return (
    <View className={cn('mb-3 gap-1.5 rounded-lg bg-background-0 p-3', className)}>
      <Text className="text-sm font-medium text-text-950">
        {title ?? t('currencyExchange.title')}
      </Text>
      {status === 'failed' ? (
        <View className="flex-row items-center gap-3">
          <Text className="text-xs text-text-500">{t('currencyExchange.noRate')}</Text>
          <Pressable role="button" hitSlop={12} onPress={reload} className="active:opacity-70">
            <Text className="text-xs font-medium text-primary-600">{t('common:retry')}</Text>
          </Pressable>
        </View>
      ) : (
        <Text className="text-xs text-text-500">
          {hasPair
            ? `${t('currencyExchange.exchangeRate')} : ${leftToRight(`1 ${fromCurrency} = ${rate} ${toCurrency}`)}`
            : t('currencyExchange.noRate')}
        </Text>
      )}
      {status === 'loading' && !!amount && amountPlaceholder === undefined ? (
        <View className="h-7 flex-row items-center">
          <Spinner />
        </View>
      ) : (
        <Text className="text-lg font-semibold text-text-950">{sum()}</Text>
      )}
      {!!diffTips && amountPlaceholder === undefined && convertedAmount > 0 && (
        <Text className="text-xs text-text-500">{diffTips}</Text>
      )}
    </View>
  );
}
