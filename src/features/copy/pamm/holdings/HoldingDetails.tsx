/*
 * Shows one holding in full: the same head as on its card, then a list of fees, earnings and
 * dates. Most values come from the holding, but the settlement cycle comes from the config sent
 * along with the list. Missing rates and missing earnings read as 0, a missing manager or cycle as
 * a dash.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { InfoList } from '@/components/lists/InfoList';
import type { PammHolding, PammListConfig } from '@/core/api/pammHoldingsApi';
import { formatDates } from '@/core/format/date';
import { formatCurrency } from '@/core/format/number';

import { ReleaseItem } from '../../pieces/ReleaseItem';

import { headOf } from './holdingHead';

/**
 * The keys are singular, unlike 'weeks' or 'months' in settlementCycle, so the two maps can't
 * replace each other. The values are the last part of a translation key.
 */
const CYCLES = {
  day: 'daily',
  week: 'weekly',
  month: 'monthly',
  month_last_week: 'monthlyLastWeek',
} as const;

interface HoldingDetailsProps {
  holding: PammHolding;
  /** What came with the list. */
  config?: PammListConfig;
  /**
   * The caller must close the sheet around these details before it navigates.
   */
  onOpenProduct: () => void;
}

export function HoldingDetails({ holding, config, onOpenProduct }: HoldingDetailsProps) {
  const { t } = useTranslation('pamm');
  const { t: text } = useTranslation('pamm', { keyPrefix: 'alreadySubscribedDetailModal' });
  // The cast only satisfies the compiler: a missing config or an unknown period gives undefined,
  // and the row then shows '-'. With 'week' the cycle is 'weekly'.
  const cycle = CYCLES[config?.period_type as keyof typeof CYCLES];
  return (
    <View className="gap-4">
      <ReleaseItem {...headOf(holding, t)} isCard={false} onPress={onOpenProduct} />
      <InfoList
        data={[
          {
            title: text('labels.myEarnings'),
            value: formatCurrency(holding.total_earned_fee ?? 0),
          },
          { title: text('labels.pammManager'), value: holding.nickname || '-' },
          { title: text('labels.profitShareRatio'), value: `${holding.performace_fee ?? 0}%` },
          { title: text('labels.managementFeePerYear'), value: `${holding.management_fee ?? 0}%` },
          {
            title: text('labels.totalManagementFee'),
            value: formatCurrency(holding.total_management_fee),
          },
          {
            title: text('labels.managerProfitShare'),
            value: formatCurrency(holding.total_performace_fee),
          },
          {
            title: text('labels.settlementCycle'),
            value: cycle ? text(`settlementCycle.${cycle}`) : '-',
          },
          { title: text('labels.subscriptionDate'), value: formatDates(holding.created_at) },
        ]}
      />
    </View>
  );
}
