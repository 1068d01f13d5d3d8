import type { TFunction } from 'i18next';

import type { ClientDetails } from '@/core/api/memberReferralApi';

import { millionsText, NOTHING, quantityText } from './figures';

/** What a client has earned the member on one day: dollars, lots and millions of dollars. */
export interface DayEarnings {
  saleCommission?: number;
  totalVolumeNums?: number;
  totalUsdAmount?: number;
}

interface LabelledFigure {
  label: string;
  text: string;
}

export function clientFigures(client: ClientDetails, t: TFunction<'myClient'>): LabelledFigure[] {
  const { parent_user, total_volume_nums, total_usd_amount, total_number } = client;
  const parent = parent_user?.nickname;
  return [
    ...(parent ? [{ label: t('parentInfo'), text: parent }] : []),
    {
      label: t('volumeUsdPair'),
      text: `${quantityText(total_volume_nums)} / ${millionsText(total_usd_amount)}`,
    },
    { label: t('clientCount'), text: String(total_number ?? NOTHING) },
  ];
}

export const dayFigures = (day: DayEarnings, t: TFunction<'myClient'>): LabelledFigure[] => [
  { label: t('commissionUsd'), text: quantityText(day.saleCommission) },
  { label: t('volumeLots'), text: quantityText(day.totalVolumeNums) },
  { label: t('volumeUsd'), text: millionsText(day.totalUsdAmount) },
];
