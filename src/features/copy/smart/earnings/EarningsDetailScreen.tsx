import { useTranslation } from 'react-i18next';

import { getQelShareSettlements } from '@/core/api/smartCopySharesApi';
import { useAppRoute } from '@/core/navigation/useAppNavigation';

import { EarningsDetail } from '../../pieces/earnings/EarningsDetail';

import { readSharedCopy, relationTexts } from './texts';

/** What one copy of a signal has earned the member, settlement by settlement. */
export default function RecommendItem() {
  const { t } = useTranslation('qelRecommend');
  const { item } = useAppRoute('recommendDetails').params;
  const { uuid, copy_id } = item;
  const { earned, ...copy } = readSharedCopy(t, item);
  return (
    <EarningsDetail
      copy={copy}
      texts={{
        title: t('detailsTitle'),
        follower: t('nickname'),
        share: t('shareAmount'),
        invite: t('recommendAmount'),
        settlements: t('settlement.title'),
        dates: t('settlement.rangePlaceholder'),
        period: t('settlement.period'),
        time: t('settlement.time'),
      }}
      relations={relationTexts(t)}
      query={uuid ? { copy_id } : null}
      load={async ({ start_time, end_time, ...page }) => {
        const { data } = await getQelShareSettlements({
          uuid: uuid!,
          copy_id,
          ...(start_time && { start_time, end_time }),
          ...page,
        });
        return {
          rows: data.list?.map((row) => ({
            period: row.settle_period,
            time: row.settle_time,
            share: row.member_share_fee,
            invite: row.member_invite_fee,
          })),
          summary: data.summary,
        };
      }}
      rates={(summary) => ({
        share: summary?.member_share_rate,
        invite: summary?.member_invite_rate,
      })}
      amount={copy.amount}
      earned={(summary) => earned(summary?.member_share_fee, summary?.member_invite_fee)}
    />
  );
}
