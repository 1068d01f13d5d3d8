import { useEffect, useEffectEvent, useState } from 'react';

import { onCountryLanguageChange } from '@/core/countries/languageChange';

/** The countries in one of their two forms. */
export interface CountrySource<C> {
  codeOf: (country: C) => string;
  nameOf: (country: C) => string;
  getList: () => Promise<readonly C[]>;
  getDefault: () => Promise<C | undefined>;
  search: (text: string) => Promise<readonly C[]>;
}

interface Options<C> {
  /** The caller's choice; null empties the input, without one it keeps its own. */
  selected: C | null | undefined;
  /** Hears of every change, and whether the user has made it. */
  onSelect?: (country: C, isChosen: boolean) => void;
  /** Whether an input without a choice starts with the default country. */
  takesDefault: boolean;
}

export interface CountryChoice<C> {
  country: C | undefined;
  countries: readonly C[];
  isLoading: boolean;
  select: (country: C) => void;
}

/** The countries to choose from and the chosen one, which keeps up with the language of the app. */
export function useCountryChoice<C>(
  source: CountrySource<C>,
  { selected, onSelect, takesDefault }: Options<C>,
): CountryChoice<C> {
  const [own, setOwn] = useState(selected);
  const [lastSelected, setLastSelected] = useState(selected);
  if (selected !== lastSelected) {
    setLastSelected(selected);
    if (selected !== undefined) setOwn(selected);
  }
  const country = selected ?? own ?? undefined;

  const [countries, setCountries] = useState<readonly C[]>([]);
  const [isLoading, setLoading] = useState(true);
  /** A new object loads the countries, and then chooses the one with this code again. */
  const [loading, load] = useState<{ code?: string }>({});

  function take(next: C, isChosen: boolean) {
    setOwn(next);
    onSelect?.(next, isChosen);
  }

  const settle = useEffectEvent((list: readonly C[], byDefault: C | undefined) => {
    setCountries(list);
    const same = list.find((one) => source.codeOf(one) === loading.code);
    if (same) take(same, false);
    else if (!country && takesDefault && byDefault) take(byDefault, false);
  });

  useEffect(() => {
    let isCurrent = true;
    const run = async () => {
      const list = await source.getList();
      const byDefault = await source.getDefault();
      if (isCurrent) settle(list, byDefault);
    };
    run()
      // The request has told the user; the input stays without a default.
      .catch(() => {})
      .finally(() => isCurrent && setLoading(false));
    return () => {
      isCurrent = false;
    };
  }, [source, loading]);

  const changeLanguage = useEffectEvent(() => {
    load({ code: country ? source.codeOf(country) : loading.code });
    setLoading(true);
    setOwn(undefined);
  });
  useEffect(() => onCountryLanguageChange(() => changeLanguage()), []);

  return { country, countries, isLoading, select: (next) => take(next, true) };
}
