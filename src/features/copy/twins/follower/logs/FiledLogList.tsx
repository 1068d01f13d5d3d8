import { Text, View } from 'react-native';

import { InfoList } from '@/components/lists/InfoList';
import { usePagedList } from '@/components/lists/usePagedList';
import { StatusBadge } from '@/components/widgets/StatusBadge';
import type { CopyFailLogRecord } from '@/core/api/followCopiesApi';
import { timestampToFullDateTime } from '@/core/format/date';
import { orDash } from '@/core/format/orDash';
import { lotsOf } from '@/core/trading/lots';
import type { Numeric } from '@/core/trading/types';

import { DetailedList } from '../../../pieces/DetailedList';
import { nonZero } from '../../nonZero';
import { useTwinText } from '../../texts';
import { PlatformItems, SideTag } from '../PlatformItems';
import { DividedHeading } from '../SourceOrder';

import type { LogProps } from './OrderLogList';

/** When it was tried; nothing where no time is known. */
const triedAt = (closed?: Numeric, opened?: Numeric): string => {
  const time = Number(closed) || Number(opened);
  return time ? timestampToFullDateTime(time) : '';
};

/** What could not be copied, and why. */
export function FiledLogList({ product, totals }: LogProps) {
  const t = useTwinText(product, 'copies');
  const list = usePagedList({
    query: {},
    load: async (_, { page, pageSize }) => {
      const { data } = await product.api.getFailLog({ page, page_size: pageSize });
      return { rows: data.list, hasMore: data.list.length === pageSize };
    },
  });

  const what = (isOpening: boolean, time: string, volume: string) => (
    <>
      <View className="shrink flex-row items-center gap-1.5">
        <StatusBadge text={t(isOpening ? 'orderLog.open' : 'orderLog.close')} tone="neutral" />
        <Text className="shrink text-xs text-text-500">{time}</Text>
      </View>
      <Text className="text-xs text-text-900">{`${volume} ${t('platformItems.lots')}`}</Text>
    </>
  );
  const order = (record: CopyFailLogRecord, isOpening: boolean) => ({
    symbol: record.symbol,
    name: record.signal_name,
    right: <SideTag cmd={record.cmd} />,
    children: what(
      isOpening,
      triedAt(record.close_time, record.open_time),
      lotsOf(record.request_volume),
    ),
    columns: [
      { label: t('orderLog.requestVolume'), value: lotsOf(record.request_volume) },
      { label: t('orderLog.executedVolume'), value: lotsOf(record.volume) },
      {
        label: t('platformItems.copyAccount'),
        value: orDash`${record.server_name} #${record.my_loginid}`,
      },
    ],
  });

  return (
    <DetailedList
      list={totals.pulledWith(list)}
      contentClassName="gap-3 p-3"
      renderItem={(record, open) => (
        <PlatformItems {...order(record, product.copies.failedOpening(record))} onPress={open} />
      )}
      sheetTitle={t('orderLog.failLogDetails')}
      details={(record) => {
        const isOpening = record.entry === 'o';
        const comment = { title: t('orderLog.comment'), value: record.memo || '--' };
        const signalLots = orDash`${record.signal_volume}`;
        return (
          <View className="gap-3">
            <PlatformItems {...order(record, isOpening)} isCard={false} />
            <InfoList
              data={[
                {
                  title: t('orderLog.orderNumber'),
                  value: nonZero(record.close_ticket) ?? nonZero(record.open_ticket) ?? '--',
                },
                comment,
              ]}
            />
            <DividedHeading text={t('orderLog.signalOrder')} />
            <PlatformItems
              symbol={record.signal_symbol}
              name={record.signal_name}
              right={<SideTag cmd={record.signal_cmd} />}
              columns={[
                { label: t('orderLog.requestVolume'), value: lotsOf(record.request_volume) },
                { label: t('orderLog.executedVolume'), value: signalLots },
                { label: t('orderLog.orderNumber'), value: record.signal_position_ticket || '--' },
              ]}
              isCard={false}
            >
              {what(
                isOpening,
                triedAt(record.signal_close_time, record.signal_open_time),
                signalLots,
              )}
            </PlatformItems>
            <InfoList data={[comment]} />
          </View>
        );
      }}
    />
  );
}
