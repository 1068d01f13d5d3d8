import type { ComponentProps, ReactElement, ReactNode } from 'react';
import { useTranslation } from 'react-i18next';

import { PagedList } from '@/components/lists/PagedList';
import type { PagedListResult } from '@/components/lists/usePagedList';
import { useAppSelector } from '@/store/hooks';
import { selectHasAccountFailed, selectIsAccountAwaited } from '@/store/slice/AccountSlice';
import { trade } from '@/store/trading/useTrade';
import { webSocketManager } from '@/store/trading/webSocketManager';

interface OrderListProps<Row> extends Pick<
  ComponentProps<typeof PagedList>,
  'onScroll' | 'visit' | 'leastHeight'
> {
  /** Of `usePagedList`, or `useStoredOrders` for orders that change while they are shown. */
  list: PagedListResult<Row, unknown>;
  renderItem: (row: Row, index: number) => ReactElement;
  header?: ReactNode;
  endThreshold?: number;
  /** The header holds text fields. */
  hasFields?: boolean;
}

/** A list of an account's orders or movements, as cards. It needs a parent of bounded height. */
export function OrderList<Row>({ list, ...props }: OrderListProps<Row>) {
  const { t } = useTranslation();
  const isAwaited = useAppSelector(selectIsAccountAwaited);
  const hasFailed = useAppSelector(selectHasAccountFailed);
  function refresh(): Promise<void> {
    // Whoever wants the newest wants its quotes too.
    webSocketManager.retryNow();
    return isAwaited ? trade.renewAccount() : list.refresh();
  }
  // Before there is an account, its coming is all that there is to tell of.
  const ofAccount = isAwaited && {
    status: hasFailed ? ('failed' as const) : ('loading' as const),
    retry: () => void refresh(),
  };
  return (
    <PagedList
      {...props}
      list={{ ...list, refresh, ...ofAccount }}
      failureText={t('serverBusyPullRefresh')}
      className="bg-background-50"
      contentClassName="px-3 pb-15"
    />
  );
}
