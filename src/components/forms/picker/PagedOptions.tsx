import type { ReactElement } from 'react';
import { useTranslation } from 'react-i18next';
import { FlatList, Text, View } from 'react-native';

import { RefreshControl } from '@/components/lists/RefreshControl';
import { useColors } from '@/components/theme/ColorMode';
import { Spinner } from '@/components/ui/Spinner';
import { DRAG_ENDS_TYPING } from '@/platform/scrollDrag';

import { RetryButton } from '../RetryButton';

import type { PickerOption } from './options';

export interface Paging {
  /** The rows that the list starts with. */
  pageSize?: number;
  hasMore?: boolean;
  loadingMore?: boolean;
  onLoadMore?: () => void;
  /** Asks again for a page that has failed; nothing while there is none. */
  onRetry?: () => void;
  refreshing?: boolean;
  onRefresh?: () => void;
}

interface PagedOptionsProps<Option> extends Paging {
  options: readonly Option[];
  renderItem: (option: Option) => ReactElement;
}

/** A list that asks for its next page near its end, and anew when it is pulled down. */
export function PagedOptions<Option extends PickerOption>({
  options,
  renderItem,
  pageSize = 20,
  hasMore = false,
  loadingMore = false,
  onLoadMore,
  onRetry,
  refreshing = false,
  onRefresh,
}: PagedOptionsProps<Option>) {
  const { t } = useTranslation();
  return (
    <FlatList
      data={options}
      keyExtractor={({ value }, index) => `${value}_${index}`}
      renderItem={({ item }) => renderItem(item)}
      initialNumToRender={pageSize}
      maxToRenderPerBatch={10}
      windowSize={10}
      keyboardShouldPersistTaps="handled"
      {...DRAG_ENDS_TYPING}
      ListEmptyComponent={
        loadingMore || refreshing || onRetry ? null : (
          <Text className="py-10 text-center text-sm text-text-500">{t('noData')}</Text>
        )
      }
      ListFooterComponent={
        onRetry ? (
          <View className="p-3">
            <RetryButton onPress={onRetry} />
          </View>
        ) : (
          <Footer isLoading={loadingMore} isComplete={!hasMore && options.length > 0} />
        )
      }
      onEndReached={() => hasMore && !loadingMore && onLoadMore?.()}
      onEndReachedThreshold={0.2}
      refreshControl={onRefresh && <RefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
    />
  );
}

function Footer({ isLoading, isComplete }: { isLoading: boolean; isComplete: boolean }) {
  const { t } = useTranslation();
  const colors = useColors();
  if (isLoading) {
    return (
      <View className="items-center gap-1 py-3">
        <Spinner color={colors.primary600} />
        <Text className="text-xs text-text-500">{t('loading')}</Text>
      </View>
    );
  }
  return (
    isComplete && <Text className="py-3 text-center text-xs text-text-500">{t('noMoreData')}</Text>
  );
}
