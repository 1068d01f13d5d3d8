import { View } from 'react-native';

import { InfoList } from '@/components/lists/InfoList';
import { ProfitRate } from '@/components/widgets/ProfitRate';
import type { SignalEarningRecord } from '@/core/api/followPublisherApi';
import { withColon } from '@/core/format/withColon';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { DetailedList } from '../../pieces/DetailedList';
import { ReleaseItem } from '../../pieces/ReleaseItem';
import { useTwinText } from '../texts';

import { figure } from './figures';
import { RunningTag } from './StatusTags';
import { SubscriptionStatisticsCard } from './SubscriptionStatisticsCard';
import { usePaymentTexts } from './usePaymentTexts';
import { usePublisherList, type PublisherTabProps } from './usePublisherList';

const isShared = ({ fee_type }: SignalEarningRecord): boolean => Number(fee_type) === 2;

/** What each payment of a follower has brought the member. */
export function ProfitList({ product, filters, totals, totalsCard }: PublisherTabProps) {
  const t = useTwinText(product, 'releases');
  const texts = usePaymentTexts(product);
  const { navigate } = useAppNavigation();
  const list = usePublisherList({
    product,
    totals,
    query: filters.period,
    search: filters.search,
    load: product.api.getPublisherEarnings,
    idOf: ({ id }) => id,
  });

  const headOf = (earning: SignalEarningRecord) => ({
    picture: earning.signal_profile_photo,
    name: earning.signal_name,
  });
  const shares = (earning: SignalEarningRecord) => [
    figure(t('labels.distributedAmount'), earning.get_subscribe_fee),
    figure(t('labels.frozenAmount'), earning.freeze_subscribe_fee),
  ];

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
          {...headOf(earning)}
          tag={<RunningTag value={Number(earning.signal_status) > 0} />}
          id={`${withColon(t('labels.followId'))} ${earning.copy_id ?? '-'}`}
          right={texts.paid(isShared(earning))}
          figure={
            <ProfitRate
              value={earning.sub_fee}
              showPercentage={false}
              currency=""
              className="text-sm font-semibold"
            />
          }
          figures={[...shares(earning), figure(t('labels.myEarnings'), earning.real_get_fee)]}
          onPress={open}
        />
      )}
      sheetTitle={t('details.profitDetails')}
      details={(earning, close) => (
        <View className="gap-4">
          <ReleaseItem
            {...headOf(earning)}
            isCard={false}
            // A copy that has ended is still settled.
            tag={<RunningTag value={Boolean(Number(earning.copy_status))} />}
            id={`${withColon(t('labels.orderNumber'))} ${earning.id ?? '-'}`}
            figure={texts.isSubscribed(earning) && texts.copy(earning)}
            figures={[
              figure(t('labels.totalSubscriptionFee'), earning.sub_fee),
              ...shares(earning),
            ]}
            onPress={() => {
              close();
              navigate(product.routes.signal, { id: earning.signal_id ?? '' });
            }}
          />
          <InfoList
            data={[
              ...texts.periodRows(earning),
              ...(isShared(earning)
                ? [{ title: t('labels.followId'), value: earning.copy_id ?? '-' }]
                : []),
              ...texts.earnedRows(earning, isShared(earning), true),
              { title: t('labels.settlementTime'), value: product.releases.settledAt(earning) },
            ]}
          />
        </View>
      )}
    />
  );
}
