import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { FlatList, Text, View } from 'react-native';

import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { RefreshControl } from '@/components/lists/RefreshControl';
import { Skeleton } from '@/components/ui/Skeleton';
import { Spinner } from '@/components/ui/Spinner';
import { SymbolTypeTabBar } from '@/components/widgets/SymbolTypeTabBar';
import type { SymbolRow } from '@/core/trading/types';

import { CurrencySkeleton } from './CurrencySkeleton';
import { NoFavorites } from './NoFavorites';
import { QuoteListItem } from './QuoteListItem';
import { useQuoteList } from './useQuoteList';

const PLACEHOLDERS = Array.from({ length: 15 }, (_, index) => index);

function ColumnHead() {
  const { t } = useTranslation('home');
  const style = 'text-xs text-text-500';
  return (
    <View className="h-8 flex-row items-center border-b border-border-50 px-3">
      <View className="flex-1 flex-row">
        <Text className={style}>{`${t('product')} / ${t('priceChange')}`}</Text>
      </View>
      <View className="w-[84px] items-end">
        <Text className={style}>{t('sellPrice')}</Text>
      </View>
      <View className="w-[84px] items-end">
        <Text className={style}>{t('buyPrice')}</Text>
      </View>
    </View>
  );
}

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

/** The symbols of the trading account with their live prices, by type. */
export function QuoteList({ onRefresh }: { onRefresh: () => void }) {
  const list = useQuoteList();
  const { tabs, activeTab, phase } = list;
  const scroller = useRef<FlatList<SymbolRow>>(null);
  const isFavorites = tabs[activeTab]?.type === 'favorites';

  function refresh(): void {
    list.reload();
    onRefresh();
  }

  function showTab(index: number): void {
    scroller.current?.scrollToOffset({ offset: 0, animated: false });
    void list.showTab(index);
  }

  const inPlaceOfRows = {
    placeholders: (
      <Skeleton>
        {PLACEHOLDERS.map((index) => (
          <CurrencySkeleton key={index} isLastItem={index === PLACEHOLDERS.length - 1} />
        ))}
      </Skeleton>
    ),
    failed: <LoadFailedView onRetry={list.reload} />,
    empty: isFavorites ? <NoFavorites onBrowse={() => showTab(tabs.length - 1)} /> : null,
    rows: null,
  }[phase];
  const hasFoot = phase === 'rows' || (phase === 'empty' && !isFavorites);

  return (
    <View className="flex-1 bg-background-0">
      <SymbolTypeTabBar
        tabs={tabs}
        activeTab={activeTab}
        onTabChange={showTab}
        isShowBottomLine={false}
        isShowDivider={false}
        isShowComponent={false}
        tabTextStyles="font-semibold text-typography-500"
        activeTextClass="font-semibold text-text-950"
        tabItemPadding="px-3"
      />
      <ColumnHead />
      <FlatList
        ref={scroller}
        data={phase === 'rows' ? list.rows : []}
        keyExtractor={({ uuid }) => uuid}
        renderItem={({ item, index }) => (
          <QuoteListItem item={item} isLastItem={index === list.rows.length - 1} />
        )}
        onViewableItemsChanged={list.reportVisibility}
        initialNumToRender={10}
        maxToRenderPerBatch={5}
        updateCellsBatchingPeriod={50}
        windowSize={5}
        className="flex-1"
        ListEmptyComponent={inPlaceOfRows}
        ListFooterComponent={
          hasFoot ? <Foot isLoading={list.isLoading} hasMore={list.hasMore} /> : null
        }
        onEndReached={list.loadMore}
        onEndReachedThreshold={0.1}
        // The placeholders tell that a refresh is under way.
        refreshControl={<RefreshControl refreshing={false} onRefresh={refresh} />}
      />
    </View>
  );
}
