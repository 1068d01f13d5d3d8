import type { TFunction } from 'i18next';

import type { InfoListRow } from '@/components/lists/InfoList';
import type { ReferredClient } from '@/core/api/memberReferralApi';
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
