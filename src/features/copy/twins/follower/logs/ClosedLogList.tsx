import { Text, View } from 'react-native';

import { InfoList } from '@/components/lists/InfoList';
import { usePagedList } from '@/components/lists/usePagedList';
import type { CopyCloseLogRecord } from '@/core/api/followCopiesApi';
import { figuresInOrder } from '@/core/format/figuresInOrder';
import { orDash } from '@/core/format/orDash';
import type { Numeric } from '@/core/trading/types';
import { SellText } from '@/shared/orders/OrderTags';

import { DetailedList } from '../../../pieces/DetailedList';
import { useTwinText } from '../../texts';
import { ClosedOrder } from '../ClosedOrder';
import { SourceOrder } from '../SourceOrder';

import type { LogProps } from './OrderLogList';

export function ClosedLogList({ product, totals }: LogProps) {
  const t = useTwinText(product, 'copies');
  const { timeText, comparesClosings } = product.copies;
  const list = usePagedList({
    query: {},
    load: async (_, { page, pageSize }) => {
      const { data } = await product.api.getCloseLog({ page, page_size: pageSize });
      return { rows: data.list, hasMore: data.list.length === pageSize };
    },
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
        value: orDash`${record.server_name} #${record.my_loginid}`,
      },
    ],
  });
  const isTold = (time?: Numeric) => !!time && String(time) !== '0';
  const period = ({ open_time, close_time }: CopyCloseLogRecord) =>
    isTold(open_time) && isTold(close_time) ? (
      <Text className="text-xs text-text-500">
        {figuresInOrder(`${timeText(open_time)} ${t('orderLog.to')} ${timeText(close_time)}`)}
      </Text>
    ) : undefined;
  const times = (opened?: Numeric, closed?: Numeric) => [
    { title: t('orderLog.openTime'), value: timeText(opened) },
    { title: t('orderLog.closeTime'), value: timeText(closed) },
  ];

  /** What the sheet says below the member's order, and of the signal's. */
  function factsOf(record: CopyCloseLogRecord) {
    if (comparesClosings) {
      return {
        own: times(record.open_time, record.close_time),
        heading: t('orderLog.signalOrder'),
        price: orDash`#${record.signal_position_ticket}`,
        facts: [
          { title: t('orderLog.openPrice'), value: record.signal_open_price || '--' },
          { title: t('orderLog.closePrice'), value: record.signal_close_price || '--' },
          ...times(record.signal_open_time, record.signal_close_time),
        ],
      };
    }
    const comment = { title: t('orderLog.comment'), value: record.comment || '--' };
    return {
      own: [comment],
      heading: t('orderLog.signalSourceOrder'),
      price: record.signal_close_price,
      facts: [
        { title: t('orderLog.orderNumber'), value: record.signal_position_ticket },
        { title: t('orderLog.openTime'), value: timeText(record.signal_open_time) },
        comment,
      ],
    };
  }

  return (
    <DetailedList
      list={totals.pulledWith(list)}
      contentClassName="gap-3 p-3"
      renderItem={(record, open) => (
        <ClosedOrder
          {...order(record)}
          number={record.close_ticket}
          footer={period(record)}
          onPress={open}
        />
      )}
      sheetTitle={t('orderLog.closeLogDetails')}
      details={(record) => {
        const { own, ...source } = factsOf(record);
        return (
          <View className="gap-3">
            <ClosedOrder
              {...order(record)}
              number={record.member_id}
              footer={!comparesClosings && period(record)}
              isCard={false}
            />
            <InfoList data={own} />
            <SourceOrder
              {...source}
              symbol={record.signal_symbol}
              tag={<SellText methond={Number(record.signal_cmd)} />}
              lots={orDash`${record.signal_volume} ${t('platformItems.lots')}`}
            />
          </View>
        );
      }}
    />
  );
}
