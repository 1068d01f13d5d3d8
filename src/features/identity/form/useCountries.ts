import { useEffect, useEffectEvent } from 'react';

import { useLoaded } from '@/components/lists/useLoaded';
import {
  getCountryListForSelector,
  getDefaultCountryForSelector,
} from '@/core/countries/countryService';
import { onCountryLanguageChange } from '@/core/countries/languageChange';

const load = async () => ({
  data: {
    countries: await getCountryListForSelector(),
    defaultCountry: await getDefaultCountryForSelector(),
  },
});

/** The countries to choose from; an empty list until they have come. */
export function useCountries() {
  // After a failure the service gives the countries that the app ships.
  const { data, reload } = useLoaded([], () => load().catch(load), { keepsData: true });
  const renew = useEffectEvent(() => reload());
  useEffect(() => onCountryLanguageChange(() => renew()), []);
  return data ?? { countries: [], defaultCountry: undefined };
}
