import { Text, View } from 'react-native';

import { useReturn } from '@/components/hooks/useReturn';
import { InfoList } from '@/components/lists/InfoList';
import { usePagedList } from '@/components/lists/usePagedList';
import { Card } from '@/components/widgets/Card';
import type { CopyCloseLogRecord } from '@/core/api/followCopiesApi';
import { figuresInOrder } from '@/core/format/figuresInOrder';
import { formatCurrency } from '@/core/format/number';
import { orDash } from '@/core/format/orDash';
import type { Numeric } from '@/core/trading/types';

import { DetailedList } from '../../../pieces/DetailedList';
import { nonZero } from '../../nonZero';
import { useTwinText } from '../../texts';
import { ClosedOrder } from '../ClosedOrder';
import type { LogProps } from '../logs/OrderLogList';
import { useCopyFilters } from '../useCopyFilters';

const dollars = (amount?: Numeric, sign = ''): string => `${sign}${formatCurrency(amount)} USD`;

/** The closed positions of copies, with what they earned. */
export function CopyEarningsList({ product, totals }: LogProps) {
  const t = useTwinText(product, 'copies');
  const { timeText, earningsTexts } = product.copies;
  const texts = earningsTexts();
  const filters = useCopyFilters(product);
  const list = usePagedList({
    query: filters.query,
    load: async (query, { page, pageSize }) => {
      const { data } = await product.api.getCloseLog({ ...query, page, page_size: pageSize });
      const { list: rows, ...sums } = data;
      return { ...sums, rows, hasMore: rows.length === pageSize };
    },
  });
  useReturn(list.refresh);
  const sums = list.newestPage;

  const order = (record: CopyCloseLogRecord) => ({
    record,
    right: t('followEarnings.copyProfit'),
    lots: t('platformItems.lots'),
    number: record.signal_id,
  });
  const columns = (record: CopyCloseLogRecord, isPlain: boolean, joint: string) => [
    {
      label: t('platformItems.openPrice'),
      value: isPlain ? record.open_price : formatCurrency(record.open_price),
    },
    {
      label: t('platformItems.closePrice'),
      value: isPlain ? record.close_price : formatCurrency(record.close_price),
    },
    {
      label: t('platformItems.copyAccount'),
      value: orDash`${record.server_name}${joint}${record.my_loginid}`,
    },
  ];

  return (
    <DetailedList
      list={totals.pulledWith(list)}
      contentClassName="gap-3 p-3"
      header={
        <View className="gap-3">
          <View className="flex-row gap-3">
            {filters.signalSelect}
            {filters.accountSelect}
          </View>
          {sums && (
            <Card>
              <InfoList
                data={[
                  {
                    title: texts.total,
                    value: dollars(sums.proft_really_sub_fee),
                  },
                  {
                    title: t('followEarnings.totalSubscriptionFee'),
                    value: nonZero(sums.subfee) ? dollars(sums.subfee, '-') : dollars(),
                  },
                  { title: texts.net, value: dollars(sums.proft_really) },
                  {
                    title: texts.volume,
                    value: `${formatCurrency(sums.volume)} ${t('platformItems.lots')}`,
                  },
                ]}
              />
            </Card>
          )}
        </View>
      }
      renderItem={(record, open) => (
        <ClosedOrder
          {...order(record)}
          columns={columns(record, false, product.copies.earningsJoint)}
          footer={
            <Text className="border-t border-border-50 pt-2 text-xs text-text-500">
              {figuresInOrder(
                `${timeText(record.open_time)} ${t('followEarnings.to')} ${timeText(record.close_time)}`,
              )}
            </Text>
          }
          onPress={open}
        />
      )}
      sheetTitle={t('followEarnings.earningsDetails')}
      details={(record) => (
        <ClosedOrder
          {...order(record)}
          columns={columns(record, true, '-')}
          isCard={false}
          footer={
            <InfoList
              viewClassName="border-t border-border-50 pt-3"
              data={[
                { title: texts.openTime, value: timeText(record.open_time) },
                { title: texts.closeTime, value: timeText(record.close_time) },
                { title: texts.comment, value: record.comment || '--' },
              ]}
            />
          }
        />
      )}
    />
  );
}
