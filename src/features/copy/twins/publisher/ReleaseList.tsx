import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { cancelFollowSignal, type PublishedSignalRecord } from '@/core/api/followPublisherApi';
import { withColon } from '@/core/format/withColon';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import type { Numeric } from '@/core/trading/types';

import { DetailedList } from '../../pieces/DetailedList';
import { usePublishAudit } from '../../pieces/publish/usePublishAudit';
import { ReleaseItem } from '../../pieces/ReleaseItem';
import { type TwinText, useTwinText } from '../texts';

import { figure } from './figures';
import { auditsOf, findRelease, isCancelled, releaseId, toEditForm } from './release';
import { ReleaseActions } from './ReleaseActions';
import { ReleaseDetails } from './ReleaseDetails';
import { ReleaseStatusTag } from './StatusTags';
import { useEndSignal } from './useEndSignal';
import { usePublisherList, type PublisherTabProps } from './usePublisherList';

interface ReleaseListProps extends PublisherTabProps {
  /** How often a profile may change, as the list says itself. */
  editRate: string | undefined;
  onEditRate: (rate: string) => void;
}

/** The signals that the member has published. */
export function ReleaseList({
  product,
  filters,
  totals,
  totalsCard,
  editRate,
  onEditRate,
}: ReleaseListProps) {
  const t = useTwinText(product, 'releases');
  // Only standard signals share their profit.
  const { t: standard } = useTranslation('originRelease');
  const { navigate } = useAppNavigation();
  const { api, routes, editType } = product;
  const { totalFeeText } = product.releases;
  const list = usePublisherList({
    product,
    totals,
    query: { status: filters.status, ...filters.period },
    async load(query) {
      const reply = await api.getPublishedSignals(query);
      const rate = reply.data.config?.follow_edit_rate;
      if (query.page === 1 && rate) onEditRate(rate);
      return reply;
    },
    idOf: releaseId,
  });
  const audit = usePublishAudit({
    list,
    idOf: releaseId,
    auditsOf,
    editType,
    cancelPublication: (signal_id) => cancelFollowSignal({ signal_id }),
    isCancelled,
    find: (id) => findRelease(api, id),
    place: t('tabs.myRelease'),
    onWithdrawn: list.refresh,
    onModify: (release, reason) => navigate(routes.edit, toEditForm(release, editRate, reason)),
  });
  const ending = useEndSignal(product);

  return (
    <>
      <DetailedList<PublishedSignalRecord>
        list={list}
        contentClassName="gap-3 p-3"
        header={
          <View className="gap-3">
            {totalsCard}
            {filters.byStatus}
          </View>
        }
        renderItem={(release, open) => {
          const audits = auditsOf(release);
          const isShared = product.releases.isShared(release);
          return (
            <ReleaseItem
              {...headOf(release, t, totalFeeText(release.all_sub_fee))}
              right={t(isShared ? 'labels.profitRatio' : 'labels.subscriptionFee')}
              tag={
                // The review below says the same.
                !audits.some(({ source }) => source === 'signal') && (
                  <ReleaseStatusTag status={release.status} />
                )
              }
              figure={
                <Text className="shrink-0 text-xs text-text-700">
                  <Text className="text-sm font-bold text-text-950">{release.fee ?? '-'}</Text>
                  {` ${isShared ? '%' : t('labels.subscriptionFeePerMonth')}`}
                </Text>
              }
              onPress={open}
            >
              {audit.rowsOf(release)}
            </ReleaseItem>
          );
        }}
        sheetTitle={t('details.releaseDetails')}
        details={(release, close) => (
          <ReleaseDetails product={product} release={release}>
            <ReleaseItem
              {...headOf(release, t, totalFeeText(release.all_sub_fee, true))}
              tag={<ReleaseStatusTag status={release.status} />}
              figure={
                product.releases.isShared(release) &&
                `${standard('labels.profitRatioLabel')}：${ratioText(release.profit_fee)}`
              }
              isCard={false}
              onPress={() => {
                close();
                const { status } = release;
                navigate(routes.signal, { id: releaseId(release) ?? '', status: Number(status) });
              }}
            />
          </ReleaseDetails>
        )}
        actions={(release, close) => (
          <ReleaseActions
            product={product}
            release={release}
            onModify={() => {
              close();
              const reason = release.information_audit?.refuse_reason;
              navigate(routes.edit, toEditForm(release, editRate, reason));
            }}
            isEnding={ending.isEnding(release)}
            onEnd={async () => {
              if (await ending.end(release)) close();
            }}
          />
        )}
      />
      {audit.sheet}
    </>
  );
}

const ratioText = (ratio?: Numeric): string => (Number(ratio) ? `${ratio}%` : '-');

/** What a card and the head of its sheet have in common. */
const headOf = (release: PublishedSignalRecord, t: TwinText['releases'], totalFee: string) => ({
  picture: release.apply_image,
  name: release.sign_name,
  id: `${withColon(t('labels.accountId'))} ${release.account ?? ''}`,
  figures: [
    { label: t('labels.totalSubscriptionFee'), value: totalFee },
    {
      label: t('labels.followCount'),
      value: `${release.copy_count_ing ?? 0}/ ${release.copy_count ?? 0}`,
    },
    figure(t('labels.myEarnings'), release.real_get_fee),
  ],
});
