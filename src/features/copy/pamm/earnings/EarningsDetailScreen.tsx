/*
 * Shows the earnings from one shared investment, which arrives whole as a route parameter and is
 * not fetched again. The head comes from readInvestment, as in the list, while the settlements are
 * loaded in pages and mapped to the neutral row shape of the shared EarningsDetail. The totals are
 * worded by the same earned function as in the list, but fed with the summary of the loaded
 * settlements.
 */
import { useTranslation } from 'react-i18next';

import { getPammShareSettlements } from '@/core/api/pammSharesApi';
import { useAppRoute } from '@/core/navigation/useAppNavigation';

import { EarningsDetail } from '../../pieces/earnings/EarningsDetail';

import { readInvestment, relationTexts } from './sharedInvestment';

/** What one investment has earned the member, settlement by settlement. */
export default function PammRecommendDetails() {
  const { t } = useTranslation('pamm');
  const { t: label } = useTranslation('pamm', { keyPrefix: 'recommendDetails.labels' });
  const { item } = useAppRoute('pammRecommendDetails').params;
  const { uuid, copy_id } = item;
  // The texts are taken out so that the copy holds only what the head needs.
  const { earned, texts: _, ...copy } = readInvestment(t, item);
  return (
    <EarningsDetail
      copy={copy}
      texts={{
        title: t('recommendDetails.title'),
        follower: label('followerNickname'),
        shareRate: label('shareRate'),
        inviteRate: label('recommendRate'),
        share: label('shareCommission'),
        invite: label('recommendCommission'),
        settlements: label('settlementDetails'),
        dates: label('settlementDateRange'),
        period: label('settlementPeriod'),
        time: label('settlementTime'),
      }}
      relations={relationTexts(t)}
      query={uuid ? { copy_id } : null}
      load={async ({ start_time, end_time, ...page }) => {
        // Both dates depend on start_time: without it neither is sent, since spreading undefined
        // or 0 adds nothing.
        const { data } = await getPammShareSettlements({
          uuid,
          copy_id,
          ...(start_time && { start_time, end_time }),
          ...page,
        });
        // A reply without a list gives undefined rows. A row without a currency takes that of the
        // investment, then a dash.
        return {
          rows: data.list?.map((row) => ({
            period: row.settle_period,
            time: row.settle_time,
            share: row.member_share_fee,
            invite: row.member_invite_fee,
            currency: row.currency || item.currency_symbol || '-',
          })),
          summary: data.summary,
        };
      }}
      rates={() => ({ share: item.share_rate, invite: item.invite_rate })}
      amount={copy.amount}
      earned={(summary) => earned(summary?.member_share_fee, summary?.member_invite_fee)}
    />
  );
}
