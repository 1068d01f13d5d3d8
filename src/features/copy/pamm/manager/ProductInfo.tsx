import { useTranslation } from 'react-i18next';

import { InfoList } from '@/components/lists/InfoList';
import { Card } from '@/components/widgets/Card';
import type { PammListConfig } from '@/core/api/pammHoldingsApi';
import type { PublishedPammRecord } from '@/core/api/pammManagerApi';
import { formatDates } from '@/core/format/date';
import { withCode } from '@/core/format/money';
import { formatCurrency } from '@/core/format/number';
import { orDash } from '@/core/format/orDash';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import type { Numeric } from '@/core/trading/types';

import { ReleaseItem } from '../../pieces/ReleaseItem';
import { getLevelText } from '../../pieces/vocabulary';

import { currencyOf, headOf } from './productHead';
import { searchStatusOf } from './products';
import { inviteLevels } from './shares';

const CYCLES: Record<string, 'daily' | 'weekly' | 'monthly' | 'monthlyLastWeek' | undefined> = {
  day: 'daily',
  week: 'weekly',
  month: 'monthly',
  month_last_week: 'monthlyLastWeek',
};

const ratesText = (rates: readonly { level: Numeric; value: Numeric }[]): string =>
  rates.map(({ level, value }) => orDash`${getLevelText(level)}: ${value}%`).join(', ');

export interface ProductInfoProps {
  product: PublishedPammRecord;
  config?: PammListConfig;
}

/** How a product of the manager stands, its terms, and what it has brought. */
export function ProductInfo({ product, config }: ProductInfoProps) {
  const { t } = useTranslation('pamm');
  const { t: label } = useTranslation('pamm', { keyPrefix: 'subscriptionCustomers.labels' });
  const { goToPammDetail } = useAppNavigation();
  const cycle = CYCLES[config?.period_type ?? ''];
  const money = (amount?: Numeric) => withCode(formatCurrency(amount || 0), currencyOf(product));
  return (
    <Card className="gap-3">
      <ReleaseItem
        {...headOf(product, t)}
        isCard={false}
        onPress={() => goToPammDetail(product.uuid, undefined, searchStatusOf(product))}
      />
      <InfoList
        data={[
          {
            title: label('type'),
            value: t(`form.signalTypeOptions.${Number(product.is_overt) ? 'social' : 'private'}`),
          },
          { title: label('publishDate'), value: formatDates(product.created_at) },
          {
            title: label('settlementCycle'),
            value: cycle ? t(`alreadySubscribedDetailModal.settlementCycle.${cycle}`) : '-',
          },
          { title: label('profitShareRatio'), value: `${product.performace_fee || 0}%` },
          { title: label('managementFeePerYear'), value: `${product.management_fee || 0}%` },
          {
            title: label('inviteCommission'),
            value: ratesText(inviteLevels(product)) || t('subscriptionCustomers.placeholders.none'),
          },
          {
            title: label('shareCommission'),
            value: ratesText([
              { level: 1, value: product.share1_value || 0 },
              { level: 2, value: product.share2_value || 0 },
            ]),
          },
          { title: label('totalManagementFee'), value: money(product.total_management_fee) },
          { title: label('profitShare'), value: money(product.total_performace_fee) },
          { title: label('shareProfit'), value: money(product.total_share_fee) },
          { title: label('inviteProfit'), value: money(product.total_invite_fee) },
        ]}
      />
    </Card>
  );
}
