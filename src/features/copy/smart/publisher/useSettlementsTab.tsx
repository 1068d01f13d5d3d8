import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { usePagedList } from '@/components/lists/usePagedList';
import { Carousel } from '@/components/media/Carousel';
import { useScreenWidth } from '@/components/page/ScreenRoom';
import { Card } from '@/components/widgets/Card';
import type { ProfitShareRecord } from '@/core/api/profitShareRecord';
import { getQelSettlements } from '@/core/api/smartCopyPublisherApi';
import { formatDates } from '@/core/format/date';
import { figuresInOrder } from '@/core/format/figuresInOrder';
import { formatNumber } from '@/core/format/number';
import type { Numeric } from '@/core/trading/types';

import type { TabContent } from '../../pieces/detail/DetailList';
import { Figures } from '../../pieces/Figures';
import { getStatus } from '../../pieces/vocabulary';

import { inInfoColour, timeText, type ReportTabOptions } from './useFollowersTab';
import { useRecordsTab } from './useRecordsTab';

const TOTALS = [
  [
    ['myProfitSharing', 'performace_fee'],
    ['followEarnings', 'copy_earn'],
  ],
  [
    ['shareProfitSharing', 'share_fee'],
    ['inviteProfitSharing', 'invite_fee'],
  ],
] as const;

/** What each period has brought from each copy of a signal. */
export function useSettlementsTab({
  uuid,
  currency,
  filters,
  isShown,
}: ReportTabOptions): TabContent {
  const { t } = useTranslation('qelRelease', { keyPrefix: 'report' });
  const width = useScreenWidth();
  const unit = currency && ` (${currency})`;
  const list = usePagedList({
    query: isShown ? { uuid, ...filters.query } : null,
    async load(query, { page, pageSize }) {
      const { data } = await getQelSettlements({ ...query, page, page_size: pageSize });
      const { list: rows, summary } = data;
      return { rows, hasMore: rows.length === pageSize, summary };
    },
  });
  const summary = list.newestPage?.summary;

  const periodText = ({ settle_period, period }: ProfitShareRecord): string =>
    typeof settle_period === 'string' && settle_period.includes('-')
      ? figuresInOrder(
          settle_period
            .split('-')
            .map(formatDates)
            .join(` ${t('table.to')} `),
        )
      : settle_period || period || '--';
  const amountOf = (settlement: ProfitShareRecord) => (amount?: Numeric) =>
    Number(amount ?? 0) === 0 ? '-' : `${formatNumber(amount)} ${settlement.currency ?? currency}`;

  return useRecordsTab({
    list,
    header: (
      <>
        {filters.fields}
        <View className="px-3">
          <Carousel
            items={TOTALS}
            keyOf={([[name]]) => name}
            width={width - 24}
            height={72}
            renderItem={(totals) => (
              <Card className="flex-1 justify-center">
                <Figures
                  figures={totals.map(([name, field]) => ({
                    label: `${t(`cards.${name}`)}${unit}`,
                    value: formatNumber(summary?.[field]),
                  }))}
                />
              </Card>
            )}
          />
        </View>
      </>
    ),
    columns: [
      { title: t('titles.settlementPeriod'), text: periodText, className: 'flex-3' },
      {
        title: `${t('titles.profitSharing')}${unit}`,
        text: ({ performace_fee }) => formatNumber(performace_fee ?? '0.00'),
        className: 'flex-2',
      },
    ],
    detailsOf(settlement) {
      const amount = amountOf(settlement);
      return [
        { title: t('table.settlementId'), value: settlement.copy_id ?? '-' },
        { title: t('table.followerId'), value: settlement.copy_member_id ?? '-' },
        { title: t('table.followAmount'), value: amount(settlement.copy_amount) },
        { title: t('table.profitLoss'), value: amount(settlement.copy_max_profit) },
        { title: t('table.followEarnings'), value: amount(settlement.copy_earn) },
        { title: t('table.shareProfitSharing'), value: amount(settlement.share_fee) },
        { title: t('table.inviteProfitSharing'), value: amount(settlement.invite_fee) },
        {
          title: t('table.followStatus'),
          value: getStatus(settlement.m_status).label,
          ...inInfoColour,
        },
        { title: t('table.settlementTime'), value: timeText(settlement.settle_time) },
      ];
    },
  });
}
