import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { PagedList } from '@/components/lists/PagedList';
import { usePagedList } from '@/components/lists/usePagedList';
import type { PageSource } from '@/core/trading/constants';
import type { SymbolRow } from '@/core/trading/types';
import { useWatchedRows } from '@/shared/trading/watchedRows';
import { store } from '@/store';
import { useAppSelector } from '@/store/hooks';
import { loadSymbols } from '@/store/slice/accountRequests';
import { selectAccountLoginId, selectAccountServerName } from '@/store/slice/AccountSlice';

import { SymbolSearchRow } from './SymbolSearchRow';

/** The hearts that were pressed since the sheet opened, by symbol. */
export type Marks = Readonly<Record<string, boolean>>;

interface SymbolResultsProps {
  type: string;
  keyword: string;
  source: PageSource;
  marks: Marks;
  onMark: (symbol: string, isFavorite: boolean) => void;
  onChoose: (row: SymbolRow) => void;
}

/** The symbols that were found, with quotes for those on screen. Another search takes a new one. */
export function SymbolResults({
  type,
  keyword,
  source,
  marks,
  onMark,
  onChoose,
}: SymbolResultsProps) {
  const { t } = useTranslation('trade');
  const watched = useWatchedRows(source);
  const loginid = useAppSelector(selectAccountLoginId);
  const server = useAppSelector(selectAccountServerName);
  const list = usePagedList({
    query: { type, keyword, loginid, server },
    async load({ type, keyword }, { page, pageSize }) {
      const wanted = { type, keyword, page, page_size: pageSize };
      const { list, total } = await loadSymbols(store.getState(), wanted);
      return { rows: list, total };
    },
    keyOf: ({ symbol }) => symbol,
    pageSize: 20,
  });

  const rows = list.rows
    .map((row) => ({ ...row, is_favorite: marks[row.symbol] ?? row.is_favorite }))
    .filter(({ is_favorite }) => type !== 'favorites' || Number(is_favorite));
  return (
    <PagedList
      list={{ ...list, rows }}
      isInSheet
      onViewableItemsChanged={watched.report}
      empty={
        <View className="items-center py-16">
          <Text className="text-sm text-text-500">{t('search.noMatchingSymbols')}</Text>
        </View>
      }
      renderItem={(row) => (
        <SymbolSearchRow row={row} source={source} onPress={onChoose} onToggled={onMark} />
      )}
    />
  );
}
