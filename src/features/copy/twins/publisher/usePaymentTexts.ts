import { useTranslation } from 'react-i18next';

import type { InfoListRow } from '@/components/lists/InfoList';
import type { SignalEarningRecord, SignalFollowerRecord } from '@/core/api/followPublisherApi';

import type { TwinProduct } from '../product';
import { useTwinText } from '../texts';

import { dayText, dollars } from './figures';

type Payment = SignalFollowerRecord | SignalEarningRecord;

const isSubscribed = ({ fee_type }: Payment): boolean => Number(fee_type) === 1;

/** How followers, and the settlements of what they pay, are described alike. */
export function usePaymentTexts(product: TwinProduct) {
  const t = useTwinText(product, 'releases');
  const { t: common } = useTranslation();

  const period = ({ copy_create_time, copy_expired_time }: Payment): string =>
    `${dayText(copy_create_time)} ${common('dateRange.to')} ${dayText(copy_expired_time)}`;

  return {
    isSubscribed,
    period,
    paid: (isShared: boolean): string =>
      t(isShared ? 'labels.followProfit' : 'labels.totalSubscriptionFee'),
    copy: ({ copy_id }: Payment): string => `${t('labels.followIdLabel')}：${copy_id ?? '-'}`,
    periodRows: (payment: Payment): InfoListRow[] =>
      isSubscribed(payment)
        ? [{ title: t('labels.subscriptionPeriod'), value: period(payment) }]
        : [],
    /** Where the money went. */
    earnedRows: (payment: Payment, isShared: boolean, hasRefund: boolean): InfoListRow[] =>
      isShared
        ? [
            { title: t('labels.shareProfit'), value: dollars(payment.share_fee) },
            { title: t('labels.inviteProfit'), value: dollars(payment.invite_fee) },
          ]
        : [
            { title: t('labels.myEarnings'), value: dollars(payment.real_get_fee) },
            { title: t('labels.shareEarnings'), value: dollars(payment.share_fee) },
            { title: t('labels.inviteEarnings'), value: dollars(payment.invite_fee) },
            ...(hasRefund
              ? [{ title: t('labels.refundAmount'), value: dollars(payment.return_subscribe_fee) }]
              : []),
          ],
  };
}
