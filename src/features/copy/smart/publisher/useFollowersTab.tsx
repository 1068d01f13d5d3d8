import { useTranslation } from 'react-i18next';

import { usePagedList } from '@/components/lists/usePagedList';
import {
  getQelCopyMyFollowers,
  type SmartCopyFollowerRecord,
} from '@/core/api/smartCopySignalsApi';
import { timestampToFullDateTime } from '@/core/format/date';
import { formatNumber } from '@/core/format/number';
import type { Numeric } from '@/core/trading/types';

import type { TabContent } from '../../pieces/detail/DetailList';
import { getStatus } from '../../pieces/vocabulary';

import { useRecordsTab } from './useRecordsTab';
import type { ReportFilters } from './useReportFilters';

export interface ReportTabOptions {
  uuid: string;
  /** "" until it is known. */
  currency: string;
  filters: ReportFilters;
  /** Loads nothing before. */
  isShown: boolean;
}

export const inInfoColour = { valueClassName: 'text-xs text-info-500' };

export const timeText = (time?: Numeric): string =>
  Number(time) ? timestampToFullDateTime(time) : '-';

const feeText = (amount?: Numeric): string =>
  Number(amount ?? 0) === 0 ? '0.00' : formatNumber(amount);

/** Who copies a signal of the member, and what each of them brings. */
export function useFollowersTab({
  uuid,
  currency,
  filters,
  isShown,
}: ReportTabOptions): TabContent {
  const { t } = useTranslation('qelRelease', { keyPrefix: 'record' });
  const unit = currency && ` (${currency})`;
  const list = usePagedList({
    query: isShown ? { uuid, ...filters.query } : null,
    async load(query, { page, pageSize }) {
      const { data } = await getQelCopyMyFollowers({ ...query, page, page_size: pageSize });
      return { rows: data.list };
    },
    idOf: ({ copy_id, id }: SmartCopyFollowerRecord) => copy_id ?? id,
  });
  return useRecordsTab({
    list,
    header: filters.fields,
    columns: [
      {
        title: t('titles.follower'),
        text: ({ nickname }) => nickname || '-',
        className: 'flex-3',
      },
      {
        title: `${t('titles.profitSharing')}${unit}`,
        text: ({ total_performace_fee }) => feeText(total_performace_fee),
        className: 'flex-3 text-center',
      },
      {
        title: `${t('titles.followAmount')}${unit}`,
        text: ({ total_investment }) => feeText(total_investment),
        className: 'flex-4',
      },
    ],
    detailsOf: (follower) => [
      { title: t('table.followId'), value: follower.copy_id ?? '-' },
      {
        title: t('table.followEarnings'),
        value: `${formatNumber(follower.total_earned_fee)} ${follower.currency_symbol ?? currency}`,
      },
      { title: t('table.status'), value: getStatus(follower.m_status).label, ...inInfoColour },
      { title: t('table.startFollowTime'), value: timeText(follower.created_at) },
      { title: t('table.stopFollowTime'), value: timeText(follower.closed_at) },
    ],
  });
}
