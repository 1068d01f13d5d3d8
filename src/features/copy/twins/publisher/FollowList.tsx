import { Text, View } from 'react-native';

import { InfoList } from '@/components/lists/InfoList';
import { ProfitRate } from '@/components/widgets/ProfitRate';
import type { SignalFollowerRecord } from '@/core/api/followPublisherApi';
import { readAmount } from '@/core/format/amount';
import { withColon } from '@/core/format/withColon';

import { DetailedList } from '../../pieces/DetailedList';
import { ReleaseItem } from '../../pieces/ReleaseItem';
import { useTwinText } from '../texts';

import { timeText } from './figures';
import { RunningTag } from './StatusTags';
import { usePaymentParts } from './usePaymentParts';
import { usePublisherList, type PublisherTabProps } from './usePublisherList';

/** Who copies the member's signals, and what they have paid. */
export function FollowList({ product, filters, totals, totalsCard }: PublisherTabProps) {
  const t = useTwinText(product, 'releases');
  const parts = usePaymentParts(product);
  const { isCopying, isShared, paidBy, paidInAll } = product.releases;
  const list = usePublisherList({
    product,
    totals,
    query: filters.period,
    search: filters.search,
    load: product.api.getFollowers,
    idOf: ({ copy_id }) => copy_id,
  });

  return (
    <DetailedList<SignalFollowerRecord>
      list={list}
      hasFields
      contentClassName="gap-3 p-3"
      header={
        <View className="gap-3">
          {totalsCard}
          {filters.byName(list.ask)}
        </View>
      }
      renderItem={(follower, open) => (
        <ReleaseItem
          {...parts.card(follower, isShared(follower))}
          tag={<RunningTag value={isCopying(follower)} />}
          figure={
            <ProfitRate
              value={paidBy(follower)}
              showPercentage={false}
              showPlusSign
              currency=""
              className="text-sm font-semibold"
            />
          }
          onPress={open}
        >
          {!isShared(follower) && parts.period(follower) && (
            <Text className="border-t border-border-50 px-3 py-2 text-xs text-text-500">
              {parts.period(follower)}
            </Text>
          )}
        </ReleaseItem>
      )}
      sheetTitle={t('details.followDetails')}
      details={(follower, close) => (
        <View className="gap-4">
          <ReleaseItem
            {...parts.sheetHead(follower, paidInAll(follower), close)}
            tag={<RunningTag value={isCopying(follower)} />}
            id={`${withColon(t('labels.signalId'))} ${follower.signal_id ?? '-'}`}
            figure={parts.copy(follower)}
          />
          <InfoList
            data={[
              ...parts.periodRows(follower),
              ...parts.earnedRows(
                follower,
                isShared(follower),
                Boolean(readAmount(follower.return_subscribe_fee)?.greaterThan(0)),
              ),
              {
                title: t('labels.subscriptionTime'),
                value: timeText(follower.copy_create_time),
              },
              { title: t('labels.cancelTime'), value: timeText(follower.close_time) },
            ]}
          />
        </View>
      )}
    />
  );
}
