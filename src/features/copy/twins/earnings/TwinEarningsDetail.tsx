import { useAppRoute } from '@/core/navigation/useAppNavigation';

import { EarningsDetail } from '../../pieces/earnings/EarningsDetail';
import type { TwinProduct } from '../product';
import { useTwinText } from '../texts';

import { earnedFigures, readSharedCopy, relationTexts, settlementStatus } from './texts';

/** What one copy of a signal has earned the member, settlement by settlement. */
export function TwinEarningsDetail({ product }: { product: TwinProduct }) {
  const t = useTwinText(product, 'earnings');
  const { item } = useAppRoute(product.routes.earningsDetail).params;
  const { signal_id, copy_id } = item;
  return (
    <EarningsDetail
      copy={readSharedCopy(item, settlementStatus(t, item.copy_status))}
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
      query={signal_id ? { copy_id } : null}
      load={async ({ start_time, end_time, ...page }) => {
        const period =
          start_time || product.earnings.sendsEmptyDates ? { start_time, end_time } : {};
        const { data } = await product.api.getShareSettlements({
          signal_id: signal_id!,
          copy_id,
          ...period,
          ...page,
        });
        return {
          rows: data.list.map((row) => ({
            period: row.settle_period,
            time: row.settle_time,
            share: row.share_fee,
            invite: row.invite_fee,
          })),
          summary: data.summary,
        };
      }}
      rates={() => ({ share: item.share_rate, invite: item.invite_rate })}
      hasZeroRates
      amount={{ label: t('copyLots'), value: item.volume ?? '-' }}
      earned={(summary) => earnedFigures(t, summary?.share_fee, summary?.invite_fee)}
    />
  );
}
