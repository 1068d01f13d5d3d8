import { Fragment, useEffect, useRef, type ReactElement, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import {
  FlatList,
  Platform,
  Text,
  View,
  type FlatListProps,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollViewProps,
} from 'react-native';

import { TURN, useNetworkReturn } from '@/components/hooks/useNetworkReturn';
import { SheetFlatList } from '@/components/sheets/SheetScroll';
import { Button, ButtonText } from '@/components/ui/Button';
import { cn } from '@/components/ui/cn';
import { Skeleton } from '@/components/ui/Skeleton';
import { Spinner } from '@/components/ui/Spinner';
import { KeyboardAwareScrollView } from '@/platform/keyboard';
import { DRAG_ENDS_TYPING } from '@/platform/scrollDrag';

import { LoadFailedView } from './LoadFailedView';
import { NoDataView } from './NoDataView';
import { RefreshControl } from './RefreshControl';
import { keysOf } from './rowKeys';
import type { PagedListResult } from './usePagedList';

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;
type List<Row> = PagedListResult<Row, unknown>;

interface PagedListProps<Row> {
  list: List<Row>;
  renderItem: (row: Row, index: number) => ReactElement;
  /** Stands above the rows and scrolls with them: filters, totals. */
  header?: ReactNode;
  /** Stands in place of the rows when there are none. */
  empty?: ReactNode;
  /** Stands for each row while the first page loads, such as a `CardSkeleton`; else a spinner shows. */
  skeleton?: ReactNode;
  /** What is said of rows that could not be loaded. */
  failureText?: string;
  /** How near the end the next page is asked for, as a part of the visible height. */
  endThreshold?: number;
  /** In a sheet a pull moves the sheet, and so does not renew the list. */
  isInSheet?: boolean;
  /** The header holds text fields, which stay above the keyboard. */
  hasFields?: boolean;
  /** Hears which rows come into view and leave it; the first function given stays. */
  onViewableItemsChanged?: FlatListProps<Row>['onViewableItemsChanged'];
  /** Hears how far the list is scrolled, as `useScrollHeader` does; not in a sheet. */
  onScroll?: (event: ScrollEvent) => void;
  /** Whenever another one is given, the list goes back to its top; not in a sheet. */
  visit?: object;
  /** The content is at least as high, so that it stays where it was scrolled with fewer rows too. */
  leastHeight?: number;
  className?: string;
  contentClassName?: string;
}

const FIELDS = {
  ...DRAG_ENDS_TYPING,
  renderScrollComponent: (props: ScrollViewProps) => (
    <KeyboardAwareScrollView bottomOffset={20} {...props} />
  ),
} as const;

/** Draws the rows of `usePagedList`. It needs a parent of bounded height. */
export function PagedList<Row>({
  list,
  renderItem,
  header,
  empty,
  skeleton,
  failureText,
  endThreshold = 0.2,
  isInSheet = false,
  hasFields = false,
  onViewableItemsChanged,
  onScroll,
  visit,
  leastHeight,
  className,
  contentClassName,
}: PagedListProps<Row>) {
  const listRef = useRef<FlatList<Row>>(null);
  useEffect(() => {
    if (visit) listRef.current?.scrollToOffset({ offset: 0, animated: false });
  }, [visit]);

  const areOutdated = list.status === 'loading' && list.rows.length > 0;

  const heights = useRef<{ list?: number; content?: number }>({});
  const loadMore = () => {
    // Browsers take the height from a screen that another one covers, and its lists seem to end.
    if (heights.current.list !== 0 && heights.current.content !== 0) list.loadMore();
  };
  // `FlatList` overlooks its end while the rows leave room below them.
  const measure = (height: typeof heights.current) => {
    const { list: visible = 0, content = 0 } = Object.assign(heights.current, height);
    if (content < visible) loadMore();
  };
  const scroll = (event: ScrollEvent) => {
    onScroll?.(event);
    // It also does when a busy phone has not counted the new rows by the time the last scroll ends.
    const { contentOffset, contentSize, layoutMeasurement: visible } = event.nativeEvent;
    heights.current = { list: visible.height, content: contentSize.height };
    const below = contentSize.height - contentOffset.y - visible.height;
    if (below <= endThreshold * visible.height) loadMore();
  };

  const keys = keysOf(list);
  const props = {
    data: list.rows,
    keyExtractor: (_, index) => keys[index]!,
    renderItem: ({ item, index }) => (
      <Item row={item} index={index} render={renderItem} isOutdated={areOutdated} />
    ),
    windowSize: 5,
    className: cn('flex-1', className),
    contentContainerClassName: cn(list.rows.length === 0 && 'grow', contentClassName),
    contentContainerStyle: { minHeight: leastHeight },
    keyboardShouldPersistTaps: 'handled',
    ListHeaderComponent: <>{header}</>,
    ListEmptyComponent: (
      <WithoutRows list={list} empty={empty} skeleton={skeleton} failureText={failureText} />
    ),
    ListFooterComponent:
      list.rows.length > 0 ? <Footer list={list} failureText={failureText} /> : null,
    onLayout: ({ nativeEvent }) => measure({ list: nativeEvent.layout.height }),
    onContentSizeChange: (_, content) => measure({ content }),
    onViewableItemsChanged,
    onEndReached: loadMore,
    onEndReachedThreshold: endThreshold,
  } satisfies FlatListProps<Row>;
  if (isInSheet) return <SheetFlatList {...props} {...DRAG_ENDS_TYPING} />;
  return (
    <FlatList
      {...props}
      {...(hasFields && FIELDS)}
      ref={listRef}
      onScroll={scroll}
      // What moves along with the list would jerk at the browser's usual pace.
      scrollEventThrottle={onScroll && 16}
      // Rows of plain text hold nothing else that could take the keyboard's focus, and scroll by it.
      tabIndex={Platform.OS === 'web' ? 0 : undefined}
      refreshControl={
        <RefreshControl refreshing={list.status === 'refreshing'} onRefresh={list.refresh} />
      }
    />
  );
}

interface ItemProps<Row> {
  row: Row;
  index: number;
  render: PagedListProps<Row>['renderItem'];
  /**
   * It stands only until the rows of another query have come, and fades. The spinner of a pull would
   * push all rows down on an iPhone, and let them jump back.
   */
  isOutdated: boolean;
}

/** Keeps what it drew while the list goes through all its rows, as it does whenever a page comes. */
function Item<Row>({ row, index, render, isOutdated }: ItemProps<Row>) {
  'use memo';
  return <View className={cn(isOutdated && 'opacity-50')}>{render(row, index)}</View>;
}

/** More than any window shows. */
const SKELETONS = Array.from({ length: 10 }, (_, index) => index);

function WithoutRows<Row>({
  list,
  empty,
  skeleton,
  failureText,
}: Pick<PagedListProps<Row>, 'list' | 'empty' | 'skeleton' | 'failureText'>) {
  const { t } = useTranslation();
  if (list.status === 'loading') {
    return skeleton ? (
      // Its height is that of the free room, or the list could be scrolled while nothing is there.
      <View
        accessible
        role="progressbar"
        aria-label={t('loading')}
        className="min-h-40 shrink grow basis-0 overflow-hidden"
      >
        <Skeleton>
          {SKELETONS.map((index) => (
            <Fragment key={index}>{skeleton}</Fragment>
          ))}
        </Skeleton>
      </View>
    ) : (
      <View className="min-h-40 flex-1 items-center justify-center">
        <Spinner />
      </View>
    );
  }
  if (list.status === 'failed') return <LoadFailedView text={failureText} onRetry={list.retry} />;
  return empty ?? <NoDataView className="py-10" />;
}

/**
 * `FlatList` reports its end once for each height of its content. So the footer has one height while
 * more rows are expected, whatever becomes of them, and another when a list that had ended goes on.
 */
function Footer<Row>({ list, failureText }: Pick<PagedListProps<Row>, 'list' | 'failureText'>) {
  const { t } = useTranslation();
  useNetworkReturn(() => list.retry?.(), TURN.button);
  return (
    <View className={cn('items-center justify-center', list.hasMore ? 'h-14' : 'h-12')}>
      {list.status === 'loadingMore' && <Spinner />}
      {list.retry && (
        <Button variant="link" onPress={list.retry}>
          <ButtonText>{failureText ?? t('retry')}</ButtonText>
        </Button>
      )}
      {list.status === 'idle' && !list.hasMore && (
        <Text className="text-xs text-text-600">{t('noMoreData')}</Text>
      )}
    </View>
  );
}
