import { useEffect, useState, type ReactElement, type ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { PickerList } from '../picker/PickerList';

import type { CountrySource } from './useCountryChoice';

interface CountryRowsProps<C> {
  source: CountrySource<C>;
  /** Shown until the search answers, and when it fails. */
  countries: readonly C[];
  text: string;
  renderRow: (country: C) => ReactElement;
  empty: ReactNode;
  boxStyle?: StyleProp<ViewStyle>;
}

/** The countries that match the text. */
export function CountryRows<C>({
  source,
  countries,
  text,
  renderRow,
  empty,
  boxStyle,
}: CountryRowsProps<C>) {
  const [rows, setRows] = useState(countries);
  useEffect(() => {
    let isCurrent = true;
    const show = (found: readonly C[]) => isCurrent && setRows(found);
    source.search(text).then(show, () => show(countries));
    return () => {
      isCurrent = false;
    };
  }, [source, countries, text]);

  return (
    <PickerList
      boxStyle={boxStyle}
      data={rows}
      keyExtractor={source.codeOf}
      renderItem={({ item }) => renderRow(item)}
      ListEmptyComponent={<>{empty}</>}
    />
  );
}
