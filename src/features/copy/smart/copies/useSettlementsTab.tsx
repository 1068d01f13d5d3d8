import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { NO_DATES, periodOf } from '@/components/forms/dateRange';
import { DateRangeButton } from '@/components/forms/DateRangeButton';
import { InfoList } from '@/components/lists/InfoList';
import { usePagedList } from '@/components/lists/usePagedList';
import { useRecordRows } from '@/components/lists/useRecordRows';
import { Card } from '@/components/widgets/Card';
import type { ProfitShareRecord } from '@/core/api/profitShareRecord';
import { getMyQelCopySettlements, type SmartCopySubscription } from '@/core/api/smartCopyCopiesApi';
import { formatDates, timestampToFullDateTime } from '@/core/format/date';
import { figuresInOrder } from '@/core/format/figuresInOrder';
import { formatNumber } from '@/core/format/number';
import { orDash } from '@/core/format/orDash';

import { DetailList, type TabContent } from '../../pieces/detail/DetailList';
import { Figures } from '../../pieces/Figures';

interface SettlementsTabOptions {
  copy: SmartCopySubscription;
  /** Loads nothing before. */
  isShown: boolean;
}

/** What each settlement period of a copy has brought, and what it cost. */
export function useSettlementsTab({ copy, isShown }: SettlementsTabOptions): TabContent {
  const { t } = useTranslation('qelMyCopy');
  const { t: common } = useTranslation();
  const { id: copy_id, uuid, currency_symbol: currency = 'USD' } = copy;
  const [range, setRange] = useState(NO_DATES);
  const list = usePagedList({
    query: isShown ? { uuid, copy_id, ...(range.start && periodOf(range)) } : null,
    async load(query, { page, pageSize }) {
      const { data } = await getMyQelCopySettlements({ ...query, page, page_size: pageSize });
      const { list: rows, summary } = data;
      return { rows, hasMore: rows?.length === pageSize, summary };
    },
    idOf: ({ id }) => id,
  });
  const { head, renderItem } = useRecordRows({
    list,
    columns: [
      {
        title: t('settlementPeriod'),
        text: ({ settle_period = '' }) =>
          figuresInOrder(
            String(settle_period)
              .split('-')
              .map(formatDates)
              .join(` ${common('to')} `),
          ),
        className: 'flex-3',
      },
      {
        title: orDash`${t('copyProfit')} (${currency})`,
        text: ({ copy_earn }) => formatNumber(copy_earn),
        className: 'flex-2',
      },
    ],
    details: (settlement) => <SettlementDetails settlement={settlement} />,
  });

  const summary = list.newestPage?.summary;
  const tab: TabContent = (frame) => (
    <DetailList
      frame={frame}
      list={list}
      header={
        <View className="gap-3 pt-3">
          <Card className="mx-3 gap-3">
            <DateRangeButton
              range={range}
              onChange={setRange}
              placeholder={`${t('startDate')} - ${t('endDate')}`}
              glyph="calendar"
            />
            <Figures
              figures={[
                {
                  label: orDash`${t('statisticsProfit')} (${currency})`,
                  value: formatNumber(summary?.copy_earn),
                },
                {
                  label: orDash`${t('statisticsPerformance')} (${currency})`,
                  value: formatNumber(summary?.performace_fee),
                },
              ]}
            />
          </Card>
          <View className="bg-background-0">{head}</View>
        </View>
      }
      renderItem={(settlement, place) => (
        <View className="bg-background-0">{renderItem(settlement, place)}</View>
      )}
    />
  );
  return tab;
}

function SettlementDetails({ settlement }: { settlement: ProfitShareRecord }) {
  const { t } = useTranslation('qelMyCopy');
  const { calculate_time } = settlement;
  return (
    <InfoList
      gap={2}
      data={[
        { title: t('settlementId'), value: settlement.id },
        { title: t('initialAmount'), value: formatNumber(settlement.copy_equity) },
        { title: t('settleEquity'), value: formatNumber(settlement.copy_settle_equity) },
        {
          title: t('highWaterMarkProfitAndLoss'),
          value: formatNumber(settlement.copy_max_profit),
        },
        { title: t('currentProfit'), value: formatNumber(settlement.performace_fee) },
        {
          title: t('settlementTime'),
          value: calculate_time ? timestampToFullDateTime(calculate_time) : '-',
        },
      ]}
    />
  );
}
