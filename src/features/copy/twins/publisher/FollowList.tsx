import { Text, View } from 'react-native';

import { InfoList } from '@/components/lists/InfoList';
import { ProfitRate } from '@/components/widgets/ProfitRate';
import type { SignalFollowerRecord } from '@/core/api/followPublisherApi';
import { withColon } from '@/core/format/withColon';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { DetailedList } from '../../pieces/DetailedList';
import { ReleaseItem } from '../../pieces/ReleaseItem';
import { useTwinText } from '../texts';

import { figure, timeText } from './figures';
import { RunningTag } from './StatusTags';
import { usePaymentTexts } from './usePaymentTexts';
import { usePublisherList, type PublisherTabProps } from './usePublisherList';

/** Who copies the member's signals, and what they have paid. */
export function FollowList({ product, filters, totals, totalsCard }: PublisherTabProps) {
  const t = useTwinText(product, 'releases');
  const texts = usePaymentTexts(product);
  const { navigate } = useAppNavigation();
  const { isCopying, isShared, paidBy, paidInAll } = product.releases;
  const list = usePublisherList({
    product,
    totals,
    query: filters.period,
    search: filters.search,
    load: product.api.getFollowers,
    idOf: ({ copy_id }) => copy_id,
  });

  const headOf = (follower: SignalFollowerRecord) => ({
    picture: follower.apply_image,
    name: follower.signal_name,
    tag: <RunningTag value={isCopying(follower)} />,
  });
  const shares = (follower: SignalFollowerRecord) => [
    figure(t('labels.distributedAmount'), follower.get_sub_fee),
    figure(t('labels.frozenAmount'), follower.freeze_sub_fee),
  ];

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
          {...headOf(follower)}
          id={`${withColon(t('labels.followId'))} ${follower.copy_id ?? '-'}`}
          right={texts.paid(isShared(follower))}
          figure={
            <ProfitRate
              value={paidBy(follower)}
              showPercentage={false}
              showPlusSign
              currency=""
              className="text-sm font-semibold"
            />
          }
          figures={[...shares(follower), figure(t('labels.myEarnings'), follower.real_get_fee)]}
          onPress={open}
        >
          {!isShared(follower) && (
            <Text className="border-t border-border-50 px-3 py-2 text-xs text-text-500">
              {texts.period(follower)}
            </Text>
          )}
        </ReleaseItem>
      )}
      sheetTitle={t('details.followDetails')}
      details={(follower, close) => (
        <View className="gap-4">
          <ReleaseItem
            {...headOf(follower)}
            isCard={false}
            id={`${withColon(t('labels.signalId'))} ${follower.signal_id ?? '-'}`}
            figure={texts.copy(follower)}
            figures={[
              figure(t('labels.totalSubscriptionFee'), paidInAll(follower)),
              ...shares(follower),
            ]}
            onPress={() => {
              close();
              navigate(product.routes.signal, { id: follower.signal_id ?? '' });
            }}
          />
          <InfoList
            data={[
              ...texts.periodRows(follower),
              ...texts.earnedRows(
                follower,
                isShared(follower),
                Number(follower.return_subscribe_fee) > 0,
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
