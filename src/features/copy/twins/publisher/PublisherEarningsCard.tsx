import type { Loaded } from '@/components/lists/useLoaded';
import type { PublisherTotals } from '@/core/api/followPublisherApi';

import { TotalsCard } from '../../pieces/TotalsCard';
import type { TwinProduct } from '../product';
import { useTwinText } from '../texts';

import { dollars } from './figures';

interface PublisherEarningsCardProps {
  product: TwinProduct;
  /** By the way a signal is paid: 1 is by subscription. */
  totals: Loaded<{ 1?: PublisherTotals } | null>;
}

/** What all signals of the member have earned. */
export function PublisherEarningsCard({ product, totals }: PublisherEarningsCardProps) {
  const t = useTwinText(product, 'releases');
  const sums = totals.data?.[1];
  return (
    <TotalsCard
      label={t('labels.totalEarnings')}
      total={dollars(sums?.total_sub)}
      rows={[
        [
          { label: t('labels.subscriptionEarnings'), value: dollars(sums?.get_sub_fee) },
          { label: t('labels.frozenEarnings'), value: dollars(sums?.freeze_sub_fee) },
        ],
        [
          { label: t('labels.shareEarnings'), value: dollars(sums?.share_fee) },
          { label: t('labels.inviteEarnings'), value: dollars(sums?.invite_fee) },
        ],
      ]}
      source={totals}
    />
  );
}
