import { View } from 'react-native';

import { InfoList } from '@/components/lists/InfoList';
import { usePagedList } from '@/components/lists/usePagedList';
import type { CopyOpenLogRecord } from '@/core/api/followCopiesApi';
import { orDash } from '@/core/format/orDash';
import { SellText } from '@/shared/orders/OrderTags';

import { DetailedList } from '../../../pieces/DetailedList';
import { nonZero } from '../../nonZero';
import { useTwinText } from '../../texts';
import { lotsOrDash, OpenedAt, PlatformItems, SideTag } from '../PlatformItems';
import { SourceOrder } from '../SourceOrder';

import type { LogProps } from './OrderLogList';

export function OpenLogList({ product, totals }: LogProps) {
  const t = useTwinText(product, 'copies');
  const { timeText, repeatsComment } = product.copies;
  const list = usePagedList({
    query: {},
    load: async (_, { page, pageSize }) => {
      const { data } = await product.api.getOpenLog({ page, page_size: pageSize });
      return { rows: data.list, hasMore: data.list.length === pageSize };
    },
  });

  const order = (record: CopyOpenLogRecord) => ({
    symbol: record.symbol,
    name: record.signal_name,
    right: <SideTag cmd={record.cmd} />,
    children: <OpenedAt time={timeText(record.open_time)} lots={lotsOrDash(record.volume)} />,
    columns: [
      { label: t('platformItems.openPrice'), value: record.open_price },
      {
        label: t('platformItems.orderNumber'),
        value: nonZero(record.close_ticket) ?? record.open_ticket,
      },
      {
        label: t('platformItems.copyAccount'),
        value: orDash`${Number(record.mt_type) === 4 ? 'MT4' : 'MT5'} #${record.my_loginid}`,
      },
    ],
  });
  const comment = (record: CopyOpenLogRecord) => ({
    title: t('orderLog.comment'),
    value: record.comment || '--',
  });

  return (
    <DetailedList
      list={totals.pulledWith(list)}
      contentClassName="gap-3 p-3"
      renderItem={(record, open) => <PlatformItems {...order(record)} onPress={open} />}
      sheetTitle={t('orderLog.openLogDetails')}
      details={(record) => (
        <View className="gap-3">
          <PlatformItems {...order(record)} isCard={false} />
          <InfoList data={[comment(record)]} />
          <SourceOrder
            heading={t('orderLog.signalSourceOrder')}
            symbol={record.signal_symbol}
            tag={<SellText methond={Number(record.signal_cmd)} />}
            lots={orDash`${record.signal_volume} ${t('platformItems.lots')}`}
            price={record.signal_open_price}
            facts={[
              { title: t('orderLog.orderNumber'), value: record.signal_position_ticket },
              { title: t('orderLog.openTime'), value: timeText(record.signal_open_time) },
              ...(repeatsComment ? [comment(record)] : []),
            ]}
          />
        </View>
      )}
    />
  );
}
