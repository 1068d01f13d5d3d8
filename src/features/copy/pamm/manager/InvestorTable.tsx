import { useTranslation } from 'react-i18next';

import { useSearchedList } from '@/components/lists/useSearchedList';
import { ProfitRate } from '@/components/widgets/ProfitRate';
import { getPammSubList, type PammSubscriberRecord } from '@/core/api/pammManagerApi';
import { timestampToFullDateTime } from '@/core/format/date';
import { withCode } from '@/core/format/money';
import { formatCurrency } from '@/core/format/number';
import { orDash } from '@/core/format/orDash';
import type { Numeric } from '@/core/trading/types';

import { useFilters } from '../useFilters';

import { currencyOf } from './productHead';
import type { ProductInfoProps } from './ProductInfo';
import { RecordTable } from './RecordTable';

const STATES = {
  1: { name: 'ongoing', colour: 'text-success-500' },
  2: { name: 'pendingRedemption', colour: 'text-info-500' },
  3: { name: 'redeemed', colour: 'text-text-500' },
} as const;

const stateOf = ({ m_status }: PammSubscriberRecord) =>
  STATES[Number(m_status) as keyof typeof STATES] ?? STATES[3];

/** Who has invested in a product, and what became of the money. */
export function InvestorTable(info: ProductInfoProps) {
  const { t } = useTranslation('pamm', { keyPrefix: 'subscriptionCustomers' });
  const { uuid } = info.product;
  const currency = currencyOf(info.product);
  const filters = useFilters();
  const list = useSearchedList({
    query: { uuid, ...filters.query },
    search: filters.typed,
    async load({ uuid, search, period }, { page, pageSize }) {
      const query = {
        uuid,
        page,
        page_size: pageSize,
        ...(search && { keyword: search }),
        ...period,
      };
      const { data } = await getPammSubList(query);
      return { rows: data.list };
    },
    idOf: ({ id }) => id,
  });
  const money = (amount?: Numeric) => withCode(formatCurrency(amount || 0), currency);

  return (
    <RecordTable
      {...info}
      filters={filters}
      list={list}
      columns={[
        {
          title: t('labels.customerName'),
          text: ({ nickname }) => nickname || t('placeholders.customerNamePlaceholder'),
          className: 'flex-3',
        },
        {
          title: t('labels.customerId'),
          text: ({ member_id }) => String(member_id || '-'),
          className: 'flex-3',
        },
        {
          title: orDash`${t('labels.totalSubscriptionAmount')} (${currency})`,
          text: ({ total_investment }) => formatCurrency(total_investment || 0),
          className: 'flex-4',
        },
      ]}
      detailsOf={(investor) => [
        { title: t('detailInfo.sharePerson'), value: investor.share1_member_name || '--' },
        { title: t('detailInfo.redeemedFunds'), value: money(investor.total_withdrawal) },
        { title: t('detailInfo.fundsBalance'), value: money(investor.balance) },
        {
          title: t('detailInfo.distributedProfit'),
          value: money(investor.total_performace_fee),
        },
        {
          title: t('detailInfo.customerPL'),
          value: (
            <ProfitRate
              value={investor.total_profit}
              showPercentage={false}
              showPlusSign
              currency={currency}
              className="text-xs"
            />
          ),
        },
        {
          title: t('detailInfo.status'),
          value: t(`statusOptions.${stateOf(investor).name}`),
          valueClassName: `text-xs ${stateOf(investor).colour}`,
        },
        {
          title: t('detailInfo.subscriptionTime'),
          value: timestampToFullDateTime(investor.created_at),
        },
        {
          title: t('detailInfo.lastPurchaseTime'),
          value: timestampToFullDateTime(investor.last_copy_time),
        },
      ]}
    />
  );
}
