import { useEffect, useState, type ReactNode, type Ref } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';

import { OptionRow } from '../picker/OptionRow';
import { PickerList } from '../picker/PickerList';
import { SearchSheet, type SearchSheetRef } from '../picker/SearchSheet';

import type { CountryChoice, CountrySource } from './useCountryChoice';

interface CountryRowsProps<C> {
  source: CountrySource<C>;
  choice: CountryChoice<C>;
  /** Stands before the name. */
  renderLeft: (country: C) => ReactNode;
}

interface CountrySheetProps<C> extends CountryRowsProps<C> {
  ref: Ref<SearchSheetRef>;
  title: string;
  useKeyboardAvoidingView?: boolean;
}

/** Lists the countries to choose from. */
export function CountrySheet<C>({
  ref,
  title,
  useKeyboardAvoidingView,
  ...rows
}: CountrySheetProps<C>) {
  const { t } = useTranslation();
  return (
    <SearchSheet
      ref={ref}
      title={title}
      snapPoints={[75]}
      useKeyboardAvoidingView={useKeyboardAvoidingView}
      searchPlaceholder={t('countryPicker.searchPlaceholder')}
    >
      {(text, close) => <CountryRows text={text} close={close} {...rows} />}
    </SearchSheet>
  );
}

function CountryRows<C>({
  source,
  choice: { country: chosen, countries, select },
  renderLeft,
  text,
  close,
}: CountryRowsProps<C> & { text: string; close: () => void }) {
  const [found, setFound] = useState<readonly C[]>();
  useEffect(() => {
    let isCurrent = true;
    const show = (rows: readonly C[]) => isCurrent && setFound(rows);
    source.search(text).then(show, () => show(countries));
    return () => {
      isCurrent = false;
    };
  }, [source, countries, text]);

  return (
    <PickerList
      data={found ?? countries}
      keyExtractor={source.codeOf}
      renderItem={({ item }) => (
        <OptionRow
          label={source.nameOf(item)}
          isChosen={chosen !== undefined && source.codeOf(item) === source.codeOf(chosen)}
          onPress={() => {
            close();
            select(item);
          }}
          left={renderLeft(item)}
          textClassName="font-medium"
        />
      )}
      ListEmptyComponent={<NoRows isSearching={!found} />}
    />
  );
}

function NoRows({ isSearching }: { isSearching: boolean }) {
  const { t } = useTranslation();
  if (isSearching) {
    return <Text className="py-10 text-center text-sm text-text-500">{t('loading')}</Text>;
  }
  return (
    <View className="items-center gap-2 px-4 py-10">
      <Icon name="Search" size={48} className="text-text-300" />
      <Text className="text-center text-sm text-text-900">{t('countryPicker.empty')}</Text>
      <Text className="text-center text-xs text-text-500">{t('countryPicker.suggest')}</Text>
    </View>
  );
}
