import type { TFunction } from 'i18next';

import type { PammListItem } from '@/core/api/pammProductsApi';
import type { Numeric } from '@/core/trading/types';

const percent = (fee?: Numeric): string => (fee || fee === 0 ? `${fee}%` : '_');

/** What a product costs, below it in a list. */
export const feeFigures = (
  { performace_fee, management_fee }: PammListItem,
  t: TFunction<'pamm'>,
) => [
  { label: t('searchPage.labels.profitShareRatio'), value: percent(performace_fee) },
  // A product without the fee says nothing of it.
  { label: t('pammDetail.labels.managementFee'), value: percent(management_fee || undefined) },
];
