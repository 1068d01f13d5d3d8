import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import { PagedList } from '@/components/lists/PagedList';
import { usePagedList } from '@/components/lists/usePagedList';
import { toSearchText } from '@/core/format/searchText';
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
  /** Unknown until the types have loaded. */
  type: string | undefined;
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
      const wanted = { type, keyword: toSearchText(keyword).trim(), page, page_size: pageSize };
      const { list, total } = await loadSymbols(store.getState(), wanted);
      return { rows: list, total };
    },
    idOf: ({ symbol }) => symbol,
    pageSize: 20,
  });

  if (list.status === 'loading') {
    return <Text className="py-16 text-center text-sm text-text-500">{t('search.loading')}</Text>;
  }

  const hasFavoritesAlone = type === 'favorites';
  const rows = list.rows
    .map((row) => ({
      ...row,
      // Some servers leave the mark out where every symbol has it.
      is_favorite: marks[row.symbol] ?? row.is_favorite ?? hasFavoritesAlone,
    }))
    .filter(({ is_favorite }) => !hasFavoritesAlone || Number(is_favorite));
  return (
    <PagedList
      list={{ ...list, rows }}
      isInSheet
      onViewableItemsChanged={watched.report}
      empty={
        <Text className="py-16 text-center text-sm text-text-500">
          {t('search.noMatchingSymbols')}
        </Text>
      }
      renderItem={(row) => (
        <SymbolSearchRow row={row} source={source} onPress={onChoose} onToggled={onMark} />
      )}
    />
  );
}
