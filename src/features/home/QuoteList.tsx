import { useRef, type ReactElement } from 'react';
import { useTranslation } from 'react-i18next';
import { FlatList, Text, View } from 'react-native';

import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { RefreshControl } from '@/components/lists/RefreshControl';
import { Skeleton } from '@/components/ui/Skeleton';
import { Spinner } from '@/components/ui/Spinner';

import { CurrencySkeleton } from './CurrencySkeleton';
import { NoFavorites } from './NoFavorites';
import { QuoteListHead } from './QuoteListHead';
import { QuoteListItem } from './QuoteListItem';
import { usePinnedHead } from './usePinnedHead';
import { isSymbol, useQuoteList, type QuoteLine } from './useQuoteList';

const PLACEHOLDERS = Array.from({ length: 15 }, (_, index) => index);
/** The head is the first line below the cards. */
const PINNED = [1];

function Foot({ isLoading, hasMore }: { isLoading: boolean; hasMore: boolean }) {
  const { t } = useTranslation();
  return (
    <View className="h-14 items-center justify-center">
      {isLoading ? (
        <Spinner />
      ) : (
        !hasMore && <Text className="text-xs text-text-500">{t('noMoreData')}</Text>
      )}
    </View>
  );
}

interface QuoteListProps {
  /** Scrolls away above the list. */
  cards: ReactElement;
  /** Called when the list is loaded anew, for what else the screen shows. */
  onReload: () => void;
  /** Called when that is because of a pull, for what otherwise looks after itself. */
  onPull: () => unknown;
}

/** The symbols of the trading account with their live prices, by type. */
export function QuoteList({ cards, onReload, onPull }: QuoteListProps) {
  const list = useQuoteList(onReload);
  const { tabs, activeTab, phase, isLoading, hasMore } = list;
  const scroller = useRef<FlatList<QuoteLine>>(null);
  const head = usePinnedHead(scroller);
  const isFavorites = tabs[activeTab]?.type === 'favorites';

  function showTab(index: number): void {
    head.showFirstRow();
    void list.showTab(index);
  }

  function pull(): void {
    list.reload();
    void onPull();
  }

  const foot = <Foot isLoading={isLoading} hasMore={hasMore} />;
  const belowRows = {
    placeholders: (
      <Skeleton>
        {PLACEHOLDERS.map((index) => (
          <CurrencySkeleton key={index} isLastItem={index === PLACEHOLDERS.length - 1} />
        ))}
      </Skeleton>
    ),
    failed: <LoadFailedView onRetry={list.reload} />,
    empty: isFavorites ? <NoFavorites onBrowse={() => showTab(tabs.length - 1)} /> : foot,
    rows: foot,
  }[phase];
  // A list that is still growing asks for more as soon as it is short.
  const isWhole = phase !== 'rows' || !hasMore;

  return (
    <FlatList
      ref={scroller}
      data={list.lines}
      keyExtractor={({ uuid }) => uuid}
      renderItem={({ item, index }) =>
        isSymbol(item) ? (
          <QuoteListItem item={item} isLastItem={index === list.lines.length - 1} />
        ) : (
          <QuoteListHead tabs={tabs} activeTab={activeTab} onTabChange={showTab} />
        )
      }
      stickyHeaderIndices={PINNED}
      onViewableItemsChanged={list.reportVisibility}
      initialNumToRender={10}
      maxToRenderPerBatch={5}
      updateCellsBatchingPeriod={50}
      windowSize={5}
      className="flex-1"
      contentContainerStyle={isWhole && { minHeight: head.roomToPin }}
      ListHeaderComponent={<View onLayout={head.measureAbove}>{cards}</View>}
      ListFooterComponent={belowRows}
      onEndReached={list.loadMore}
      onEndReachedThreshold={0.1}
      {...head.listProps}
      // The placeholders tell that a refresh is under way.
      refreshControl={<RefreshControl refreshing={false} onRefresh={pull} />}
    />
  );
}
