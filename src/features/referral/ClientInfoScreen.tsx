import dayjs from 'dayjs';
import { useTranslation } from 'react-i18next';

import { usePagedList } from '@/components/lists/usePagedList';
import { Page } from '@/components/page/Page';
import { Title } from '@/components/widgets/Title';
import { getDayCommission } from '@/core/api/memberReferralApi';
import { readAmount } from '@/core/format/amount';
import { formatDate } from '@/core/format/date';
import { useAppNavigation, useAppRoute } from '@/core/navigation/useAppNavigation';

import { ClientInfoMsg } from './ClientInfoMsg';
import { columnText, commissionText } from './figures';
import { RecordTable } from './RecordTable';

const toNumber = (figure: unknown): number | undefined => readAmount(figure)?.toNumber();

/** A referred client, and what they have earned the member day by day. */
export default function ClientInfo() {
  const { t } = useTranslation('myClient');
  const { navigate } = useAppNavigation();
  const { id } = useAppRoute('clientInfo').params;
  const days = usePagedList({
    query: { sub_member_id: id },
    load: async (query, { page, pageSize }) => {
      const { data } = await getDayCommission({
        ...query,
        page,
        page_size: pageSize,
        end_time: dayjs().endOf('day').unix(),
      });
      return { rows: data.list, hasMore: data.list.length === pageSize };
    },
    idOf: ({ day }) => day,
  });

  return (
    <Page title={t('clientDetailsTitle')} isScrollView={false} className="gap-3 pb-3">
      <ClientInfoMsg id={id} />
      <Title title={t('dailyCommissiones')} type="model" />
      <RecordTable
        list={days}
        endThreshold={0.1}
        columns={[
          { title: t('date'), text: ({ day }) => formatDate(day), className: 'flex-3' },
          {
            title: t('volumeUsdPair'),
            text: ({ total_volume_nums, total_usd_amount }) =>
              `${columnText(total_volume_nums, 2)} / ${columnText(total_usd_amount, 4)}`,
            className: 'flex-4',
          },
          {
            title: t('commissionUsd'),
            text: ({ sale_commission }) => commissionText(sale_commission),
            className: 'flex-4',
          },
        ]}
        onPress={(day) =>
          navigate('dailyCommission', {
            id,
            timer: day.day,
            totalVolumeNums: toNumber(day.total_volume_nums),
            totalUsdAmount: toNumber(day.total_usd_amount),
            saleCommission: toNumber(day.sale_commission),
          })
        }
      />
    </Page>
  );
}
