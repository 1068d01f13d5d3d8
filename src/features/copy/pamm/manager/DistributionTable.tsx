import { useTranslation } from 'react-i18next';

import { useSearchedList } from '@/components/lists/useSearchedList';
import { getPammProfitSharingRecord } from '@/core/api/pammManagerApi';
import { formatSettlePeriod, timestampToFullDateTime } from '@/core/format/date';
import { formatCurrency } from '@/core/format/number';
import type { Numeric } from '@/core/trading/types';

import { useFilters } from '../useFilters';

import { currencyOf } from './productHead';
import type { ProductInfoProps } from './ProductInfo';
import { RecordTable } from './RecordTable';

/** What each settlement of a product has come to, and who got a part of it. */
export function DistributionTable(info: ProductInfoProps) {
  const { t } = useTranslation('pamm', { keyPrefix: 'distributionDetails.labels' });
  const { t: fees } = useTranslation('pamm', { keyPrefix: 'publishSubscription.labels' });
  const { uuid } = info.product;
  const filters = useFilters();
  const list = useSearchedList({
    query: { uuid, ...filters.query },
    search: filters.typed,
    async load({ uuid, search, period }, { page, pageSize }) {
      const name = search && { keywords: search };
      const query = { uuid, page, page_size: pageSize, ...name, ...period };
      const { data } = await getPammProfitSharingRecord(query);
      return { rows: data.list };
    },
    idOf: ({ id }) => id,
  });

  return (
    <RecordTable
      {...info}
      filters={filters}
      list={list}
      columns={[
        {
          title: t('customerName'),
          text: ({ copy_member_nickname }) => copy_member_nickname || '-',
          className: 'flex-3',
        },
        {
          title: t('customerId'),
          text: ({ copy_member_id }) => String(copy_member_id || '-'),
          className: 'flex-3',
        },
        {
          title: `${fees('performanceFee')} (${currencyOf(info.product)})`,
          text: ({ performace_fee }) => formatCurrency(performace_fee || 0),
          className: 'flex-4',
        },
      ]}
      detailsOf={(settlement) => {
        const money = (amount?: Numeric) =>
          `${formatCurrency(amount || 0)} ${settlement.currency || 'USD'}`;
        return [
          {
            title: t('settlementCycle'),
            value: formatSettlePeriod(settlement.settle_period),
          },
          { title: t('settlementTime'), value: timestampToFullDateTime(settlement.settle_time) },
          { title: t('sharePerson'), value: settlement.share_member_nickname || '-' },
          { title: t('initialInvestmentTotal'), value: money(settlement.total_investment) },
          { title: t('redemptionAmount'), value: money(settlement.total_withdrawal) },
          { title: t('endNetValue'), value: money(settlement.copy_settle_equity) },
          { title: t('highWaterMark'), value: money(settlement.copy_equity) },
          { title: t('highWaterMarkPL'), value: money(settlement.copy_max_profit) },
          { title: t('managementFee'), value: money(settlement.management_fee) },
          { title: t('investmentReturn'), value: money(settlement.copy_earn) },
          { title: t('shareCommission'), value: money(settlement.share_fee) },
          { title: t('inviteCommission'), value: money(settlement.invite_fee) },
        ];
      }}
    />
  );
}
