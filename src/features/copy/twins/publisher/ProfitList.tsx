import { View } from 'react-native';

import { InfoList } from '@/components/lists/InfoList';
import { ProfitRate } from '@/components/widgets/ProfitRate';
import type { SignalEarningRecord } from '@/core/api/followPublisherApi';
import { withColon } from '@/core/format/withColon';

import { DetailedList } from '../../pieces/DetailedList';
import { ReleaseItem } from '../../pieces/ReleaseItem';
import { useTwinText } from '../texts';

import { RunningTag } from './StatusTags';
import { SubscriptionStatisticsCard } from './SubscriptionStatisticsCard';
import { usePaymentParts } from './usePaymentParts';
import { usePublisherList, type PublisherTabProps } from './usePublisherList';

const isShared = ({ fee_type }: SignalEarningRecord): boolean => Number(fee_type) === 2;

/** What each payment of a follower has brought the member. */
export function ProfitList({ product, filters, totals, totalsCard }: PublisherTabProps) {
  const t = useTwinText(product, 'releases');
  const parts = usePaymentParts(product);
  const list = usePublisherList({
    product,
    totals,
    query: filters.period,
    search: filters.search,
    load: product.api.getPublisherEarnings,
    idOf: ({ id }) => id,
  });

  return (
    <DetailedList<SignalEarningRecord>
      list={list}
      hasFields
      contentClassName="gap-3 p-3"
      header={
        <View className="gap-3">
          {totalsCard}
          {filters.byName(list.ask)}
          {product.releases.hasStatistics && list.firstPage && (
            <SubscriptionStatisticsCard sums={list.firstPage.reply?.statics} />
          )}
        </View>
      }
      renderItem={(earning, open) => (
        <ReleaseItem
          {...parts.card(earning, isShared(earning))}
          tag={<RunningTag value={Number(earning.signal_status) > 0} />}
          figure={
            <ProfitRate
              value={earning.sub_fee}
              showPercentage={false}
              currency=""
              className="text-sm font-semibold"
            />
          }
          onPress={open}
        />
      )}
      sheetTitle={t('details.profitDetails')}
      details={(earning, close) => (
        <View className="gap-4">
          <ReleaseItem
            {...parts.sheetHead(earning, earning.sub_fee, close)}
            // A copy that has ended is still settled.
            tag={<RunningTag value={Boolean(Number(earning.copy_status))} />}
            id={`${withColon(t('labels.orderNumber'))} ${earning.id ?? '-'}`}
            figure={parts.isSubscribed(earning) && parts.copy(earning)}
          />
          <InfoList
            data={[
              ...parts.periodRows(earning),
              ...(isShared(earning)
                ? [{ title: t('labels.followId'), value: earning.copy_id ?? '-' }]
                : []),
              ...parts.earnedRows(earning, isShared(earning), true),
              { title: t('labels.settlementTime'), value: product.releases.settledAt(earning) },
            ]}
          />
        </View>
      )}
    />
  );
}
