import { useTranslation } from 'react-i18next';

import { Card, CardHeader } from '@/components/widgets/Card';
import type { SubscriptionStatistics } from '@/core/api/followPublisherApi';

import { Figures } from '../../pieces/Figures';

import { dollars } from './figures';

/** What all that followers have paid comes to, and where it went. */
export function SubscriptionStatisticsCard({ sums = {} }: { sums?: SubscriptionStatistics }) {
  const { t } = useTranslation('spanRelease', { keyPrefix: 'labels' });
  const rows = [
    [
      { label: t('totalSubscriptionFeeLabel'), value: dollars(sums.get_subscribe_fee) },
      { label: t('frozenAmountLabel'), value: dollars(sums.freeze_sub) },
    ],
    [
      { label: t('actualEarnings'), value: dollars(sums.real_get) },
      { label: t('refundAmountLabel'), value: dollars(sums.return_subscribe_fee) },
    ],
    [
      { label: t('shareEarningsLabel'), value: dollars(sums.share_fee) },
      { label: t('inviteEarningsLabel'), value: dollars(sums.invite_fee) },
    ],
  ];
  return (
    <Card className="gap-3">
      <CardHeader title={t('statistics')} showBorder={false} className="pb-0" />
      {rows.map((figures, index) => (
        <Figures key={index} figures={figures} />
      ))}
    </Card>
  );
}
