import { Image, type ImageSourcePropType } from 'react-native';

import { getFlagImage } from '@/core/countries/getFlagImage';

/** A code begins with that of its country, but for those below. */
const CURRENCIES = new Set(
  (
    'USD USDT EUR GBP JPY CNY CNH HKD TWD KRW SGD AUD CAD CHF NZD INR MYR THB IDR PHP VND PKR BDT LKR ' +
    'NPR MMK KHR LAK MNT BND SEK NOK DKK PLN CZK HUF RON BGN RUB UAH BYN MDL RSD HRK BAM ALL MKD AED ' +
    'BHD JOD SAR ILS TRY QAR KWD UZS KZT GEL AZN AMD MXN BRL ARS CLP COP PEN XCD BBD JMD TTD BZD ' +
    'GTQ HNL NIO CRC PAB DOP HTG BSD KYD BMD ZAR EGP NGN KES MUR MAD TND DZD XOF XAF CDF RWF UGX ' +
    'TZS ETB SDG LYD MRO GNF FJD WST TOP SBD VUV PGK XPF'
  ).split(' '),
);

/** Currencies of several countries, which have no flag of their own. */
const SHARED: Record<string, (() => ImageSourcePropType | undefined) | undefined> = {
  XCD: () => require('@/assets/images/funding/xcd.png'),
  XOF: () => require('@/assets/images/funding/xof.png'),
  XAF: () => require('@/assets/images/funding/xaf.png'),
  XPF: () => getFlagImage('PF'),
};

const COINS: typeof SHARED = {
  USDT: () => require('@/assets/images/funding/usdt.png'),
  USDC: () => require('@/assets/images/funding/usdc.png'),
};

const flagOf = (currency: string): ImageSourcePropType | undefined =>
  CURRENCIES.has(currency)
    ? (SHARED[currency]?.() ?? getFlagImage(currency.slice(0, 2)))
    : undefined;

interface CurrencyIconProps {
  currency: string;
  size?: number;
  /** Shows stable coins as such, not by the flag of what they stand for. */
  hasCoins?: boolean;
}

/** The round flag of a currency; nothing for one without. */
export function CurrencyIcon({ currency, size = 20, hasCoins = false }: CurrencyIconProps) {
  const picture = (hasCoins && COINS[currency]?.()) || flagOf(currency);
  return (
    picture && (
      <Image
        source={picture}
        resizeMode="cover"
        className="rounded-full border border-border-100"
        style={{ width: size, height: size }}
      />
    )
  );
}
