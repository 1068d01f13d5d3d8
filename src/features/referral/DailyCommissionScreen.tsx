import { useTranslation } from 'react-i18next';

import { InfoList } from '@/components/lists/InfoList';
import { usePagedList } from '@/components/lists/usePagedList';
import { Page } from '@/components/page/Page';
import { getDayCommissionList } from '@/core/api/memberReferralApi';
import { convertDateRangeToTimestamps, formatDateTimer } from '@/core/format/date';
import { useAppRoute } from '@/core/navigation/useAppNavigation';

import { ClientInfoMsg } from './ClientInfoMsg';
import { commissionLines } from './commissionLines';
import { toFourDecimals } from './figures';
import { RecordTable } from './RecordTable';

/** What a referred client has earned the member on one day, trade by trade. */
export default function DailyCommission() {
  const { t } = useTranslation('dailyCommission');
  const { id, timer, ...earnings } = useAppRoute('dailyCommission').params;
  const records = usePagedList({
    query: { sub_member_id: id, timer },
    load: async ({ sub_member_id, timer }, { page, pageSize }) => {
      const time = new Date(timer * 1000);
      const { startTimestamp, endTimestamp } = convertDateRangeToTimestamps(time, time);
      const { data } = await getDayCommissionList({
        sub_member_id,
        page,
        page_size: pageSize,
        commission_start_time: startTimestamp,
        commission_end_time: endTimestamp,
      });
      const isFull = data.list.length === pageSize;
      return { rows: data.list, hasMore: isFull && page * pageSize < data.total };
    },
    idOf: (record) => record.id,
  });

  return (
    <Page title={t('dailyCommissionTitle')} isScrollView={false} className="gap-3 pb-3">
      <ClientInfoMsg id={id} day={earnings} />
      <RecordTable
        list={records}
        columns={[
          {
            title: t('time'),
            text: ({ commission_time }) => formatDateTimer(commission_time),
            className: 'flex-1',
          },
          {
            title: t('commissionUsd'),
            text: ({ amount }) => toFourDecimals(amount),
            className: 'flex-1',
          },
        ]}
        details={(record) => <InfoList data={commissionLines(record, t)} />}
      />
    </Page>
  );
}
