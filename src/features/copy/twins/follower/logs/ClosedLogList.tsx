import { Text, View } from 'react-native';

import { InfoList } from '@/components/lists/InfoList';
import { usePagedList } from '@/components/lists/usePagedList';
import type { CopyCloseLogRecord } from '@/core/api/followCopiesApi';
import { SellText } from '@/shared/orders/OrderTags';

import { DetailedList } from '../../../pieces/DetailedList';
import { useTwinText } from '../../texts';
import { ClosedOrder } from '../ClosedOrder';
import { SourceOrder } from '../SourceOrder';

import type { LogProps } from './OrderLogList';

export function ClosedLogList({ product, totals }: LogProps) {
  const t = useTwinText(product, 'copies');
  const { timeText } = product.copies;
  const list = usePagedList({
    query: {},
    load: async (_, { page, pageSize }) => {
      const { data } = await product.api.getCloseLog({ page, page_size: pageSize });
      return { rows: data?.list };
    },
    keyOf: ({ uuid }) => uuid ?? '',
  });

  const order = (record: CopyCloseLogRecord) => ({
    record,
    right: t('orderLog.copyProfit'),
    lots: t('platformItems.lots'),
    columns: [
      { label: t('orderLog.openPrice'), value: record.open_price },
      { label: t('orderLog.closePrice'), value: record.close_price },
      {
        label: t('platformItems.copyAccount'),
        value: `${record.server_name} #${record.my_loginid}`,
      },
    ],
    footer: (
      <Text className="text-xs text-text-500">
        {`${timeText(record.open_time)} ${t('orderLog.to')} ${timeText(record.close_time)}`}
      </Text>
    ),
  });
  const comment = (record: CopyCloseLogRecord) => ({
    title: t('orderLog.comment'),
    value: record.comment || '--',
  });

  return (
    <DetailedList
      list={totals.pulledWith(list)}
      contentClassName="gap-3 p-3"
      renderItem={(record, open) => (
        <ClosedOrder {...order(record)} number={record.close_ticket} onPress={open} />
      )}
      sheetTitle={t('orderLog.closeLogDetails')}
      details={(record) => (
        <View className="gap-3">
          <ClosedOrder {...order(record)} number={record.member_id} isCard={false} />
          <InfoList data={[comment(record)]} />
          <SourceOrder
            heading={t('orderLog.signalSourceOrder')}
            symbol={record.signal_symbol}
            tag={<SellText methond={Number(record.signal_cmd)} />}
            lots={`${record.signal_volume} ${t('platformItems.lots')}`}
            price={record.signal_close_price}
            facts={[
              { title: t('orderLog.orderNumber'), value: record.signal_position_ticket },
              { title: t('orderLog.openTime'), value: timeText(record.signal_open_time) },
              comment(record),
            ]}
          />
        </View>
      )}
    />
  );
}
