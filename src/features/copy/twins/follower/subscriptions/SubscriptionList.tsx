import { useState } from 'react';
import { View } from 'react-native';

import { usePagedList } from '@/components/lists/usePagedList';
import { SegmentedControl } from '@/components/ui/SegmentedControl';
import { useAppEvent } from '@/core/hooks/useAppEvent';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { DetailedList } from '../../../pieces/DetailedList';
import { useTwinText } from '../../texts';
import type { FollowerTabProps } from '../FollowerScreen';
import { useCopyTotals } from '../useCopyTotals';

import { SubscriptionCard } from './SubscriptionCard';
import { SubscriptionDetails } from './SubscriptionDetails';
import { toReplenishment } from './toSetup';
import { useCancelCopy } from './useCancelCopy';
import { useModifyCopy } from './useModifyCopy';

const FILTERS = [
  { key: 'all', status: undefined },
  { key: 'inProgress', status: 1 },
  { key: 'cancelled', status: -1 },
] as const;

/** The member's copies, each with its settings. */
export function SubscriptionList({ product, isAllowed }: FollowerTabProps) {
  const t = useTwinText(product, 'copies');
  const { navigate } = useAppNavigation();
  const { routes, events } = product;
  const [filter, setFilter] = useState(0);
  const totals = useCopyTotals(product);
  const list = usePagedList({
    query: { status: FILTERS[filter]?.status },
    load: async (query, { page, pageSize }) => {
      const { data } = await product.api.getCopies({ ...query, page, page_size: pageSize });
      return { rows: data.list, hasMore: data.list.length === pageSize };
    },
    idOf: ({ id }) => id,
  });
  const pulled = totals.pulledWith(list);
  useAppEvent(events.copies, pulled.refresh);
  const cancellation = useCancelCopy(product);
  const { isOpening, modify } = useModifyCopy(product);

  return (
    <DetailedList
      list={pulled}
      contentClassName="gap-3 p-3"
      header={
        <View className="gap-3">
          <SegmentedControl
            values={FILTERS.map(({ key }) => t(`subscription.${key}`))}
            selectedIndex={filter}
            onChange={setFilter}
          />
          {totals.header}
        </View>
      }
      renderItem={(copy, open) => (
        <SubscriptionCard
          product={product}
          copy={copy}
          onPress={open}
          canReplenish={isAllowed}
          onReplenish={() => navigate(routes.replenishment, toReplenishment(copy))}
          isOpening={isOpening(copy)}
          onModify={() => modify(copy)}
        />
      )}
      sheetTitle={t('subscription.subscriptionDetails')}
      details={(copy, close) => (
        <SubscriptionDetails
          product={product}
          copy={copy}
          onOpenSignal={() => {
            close();
            navigate(routes.signal, { id: copy.signal_id });
          }}
          isCancelling={cancellation.isCancelling(copy)}
          onCancel={() => void cancellation.cancel(copy, close)}
        />
      )}
    />
  );
}
