import type { TFunction } from 'i18next';

import type { InfoListRow } from '@/components/lists/InfoList';
import type { ClientDetails, ReferredClient } from '@/core/api/memberReferralApi';
import { timestampToFullDateTime } from '@/core/format/date';
import { checkStatus } from '@/core/format/kycStatus';
import { isVerified } from '@/core/memberStatus';

import { millionsText, NOTHING, quantityText } from './figures';

/** What an opened row of the client list tells. */
export const clientLines = (client: ReferredClient, t: TFunction<'myClient'>): InfoListRow[] => [
  { title: t('nickname'), value: client.nickname || NOTHING },
  { title: t('country'), value: client.country || NOTHING },
  { title: t('parentInfo'), value: client.parent_user?.nickname || NOTHING },
  { title: t('tradeVolume'), value: quantityText(client.total_volume_nums) },
  { title: t('tradeVolumeUsd'), value: millionsText(client.total_usd_amount) },
  {
    title: t('kycStatus'),
    value: checkStatus(client.kyc_status, t),
    valueClassName: isVerified(client) ? 'text-xs text-success-500' : 'text-xs text-error-500',
  },
  {
    title: t('regTime'),
    value: client.create_time ? timestampToFullDateTime(client.create_time) : NOTHING,
  },
];

/** What the card tells of all days. */
export function clientFigures(client: ClientDetails, t: TFunction<'myClient'>): InfoListRow[] {
  const { parent_user, total_volume_nums, total_usd_amount, total_number } = client;
  const parent = parent_user?.nickname;
  return [
    ...(parent ? [{ title: t('parentInfo'), value: parent }] : []),
    {
      title: t('volumeUsdPair'),
      value: `${quantityText(total_volume_nums)} / ${millionsText(total_usd_amount)}`,
    },
    { title: t('clientCount'), value: String(total_number ?? NOTHING) },
  ];
}

/** What a client has earned the member on one day: dollars, lots and millions of dollars. */
export interface DayEarnings {
  saleCommission?: number;
  totalVolumeNums?: number;
  totalUsdAmount?: number;
}

/** What the card tells of one day. */
export const dayFigures = (day: DayEarnings, t: TFunction<'myClient'>): InfoListRow[] => [
  { title: t('commissionUsd'), value: quantityText(day.saleCommission) },
  { title: t('volumeLots'), value: quantityText(day.totalVolumeNums) },
  { title: t('volumeUsd'), value: millionsText(day.totalUsdAmount) },
];
