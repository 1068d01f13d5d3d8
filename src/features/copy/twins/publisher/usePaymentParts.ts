import { useTranslation } from 'react-i18next';

import type { InfoListRow } from '@/components/lists/InfoList';
import type { SignalEarningRecord, SignalFollowerRecord } from '@/core/api/followPublisherApi';
import { figuresInOrder } from '@/core/format/figuresInOrder';
import { withColon } from '@/core/format/withColon';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import type { Numeric } from '@/core/trading/types';

import type { TwinProduct } from '../product';
import { useTwinText } from '../texts';

import { dayText, dollars, figure } from './figures';

/** What a follower has paid, or the settlement of it, which has names of its own for the same. */
type Payment = SignalFollowerRecord & SignalEarningRecord;

const isSubscribed = ({ fee_type }: Payment): boolean => Number(fee_type) === 1;

/** What the cards and sheets of followers have in common with those of settlements. */
export function usePaymentParts(product: TwinProduct) {
  const t = useTwinText(product, 'releases');
  const { t: common } = useTranslation();
  const { navigate } = useAppNavigation();

  const headOf = (payment: Payment) => ({
    picture: payment.apply_image ?? payment.signal_profile_photo,
    name: payment.signal_name,
  });
  const shares = (payment: Payment) => [
    figure(t('labels.distributedAmount'), payment.get_sub_fee ?? payment.get_subscribe_fee),
    figure(t('labels.frozenAmount'), payment.freeze_sub_fee ?? payment.freeze_subscribe_fee),
  ];
  /** Nothing for a follower who has none. */
  const period = ({ copy_create_time: start, copy_expired_time: end }: Payment): string =>
    Number(start) || Number(end)
      ? figuresInOrder(`${dayText(start)} ${common('dateRange.to')} ${dayText(end)}`)
      : '';

  return {
    isSubscribed,
    period,
    card: (payment: Payment, isShared: boolean) => ({
      ...headOf(payment),
      id: `${withColon(t('labels.followId'))} ${payment.copy_id ?? '-'}`,
      right: t(isShared ? 'labels.followProfit' : 'labels.totalSubscriptionFee'),
      figures: [...shares(payment), figure(t('labels.myEarnings'), payment.real_get_fee)],
    }),
    /** The head of the sheet, which leads on to the signal. */
    sheetHead: (payment: Payment, paid: Numeric | undefined, close: () => void) => ({
      ...headOf(payment),
      isCard: false,
      figures: [figure(t('labels.totalSubscriptionFee'), paid), ...shares(payment)],
      onPress: () => {
        close();
        navigate(product.routes.signal, { id: payment.signal_id ?? '' });
      },
    }),
    copy: ({ copy_id }: Payment): string => `${t('labels.followIdLabel')}：${copy_id ?? '-'}`,
    periodRows: (payment: Payment): InfoListRow[] =>
      isSubscribed(payment)
        ? [{ title: t('labels.subscriptionPeriod'), value: period(payment) || '-' }]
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
