import { View } from 'react-native';

import { useReturn } from '@/components/hooks/useReturn';
import { usePagedList } from '@/components/lists/usePagedList';
import type { CopyPositionRecord } from '@/core/api/followCopiesApi';
import { timestampToFullDateTime } from '@/core/format/date';
import { orDash } from '@/core/format/orDash';
import { SellIcon } from '@/shared/orders/OrderTags';

import { DetailedList } from '../../pieces/DetailedList';
import type { TwinProduct } from '../product';
import { useTwinText } from '../texts';

import { lotsOrDash, OpenedAt, PlatformItems, SideTag } from './PlatformItems';
import { SourceOrder } from './SourceOrder';
import { useCopyFilters } from './useCopyFilters';
import { useCopyTotals } from './useCopyTotals';

/** The positions that copies hold now. */
export function MyCopyList({ product }: { product: TwinProduct }) {
  const t = useTwinText(product, 'copies');
  const totals = useCopyTotals(product);
  const filters = useCopyFilters(product);
  const list = usePagedList({
    query: filters.query,
    load: async (query, { page, pageSize }) => {
      const { data } = await product.api.getCopiedPositions({
        ...query,
        page,
        page_size: pageSize,
      });
      return { rows: data.list, hasMore: data.list.length === pageSize };
    },
    idOf: ({ position_id, my_loginid, my_server_name }) =>
      position_id && [my_server_name, my_loginid, position_id].join('/'),
  });
  useReturn(list.refresh);

  const order = (position: CopyPositionRecord, server: string) => ({
    symbol: position.symbol,
    name: position.signal_name,
    right: <SideTag cmd={position.cmd} />,
    children: (
      <OpenedAt
        time={timestampToFullDateTime(position.config_time)}
        lots={lotsOrDash(position.volume)}
      />
    ),
    columns: [
      { label: t('platformItems.openPrice'), value: position.open_price },
      { label: t('platformItems.orderNumber'), value: position.position_id },
      { label: t('platformItems.copyAccount'), value: server },
    ],
  });
  const accountOf = ({ my_server_name, my_loginid }: CopyPositionRecord, joint: string) =>
    orDash`${my_server_name}${joint}${my_loginid}`;

  return (
    <DetailedList
      list={totals.pulledWith(list)}
      contentClassName="gap-3 p-3"
      header={
        <View className="gap-3">
          {totals.header}
          <View className="flex-row gap-3">
            {filters.signalSelect}
            {filters.accountSelect}
          </View>
        </View>
      }
      renderItem={(position, open) => (
        <PlatformItems {...order(position, accountOf(position, ' #'))} onPress={open} />
      )}
      sheetTitle={t('currentDetails.title')}
      details={(position) => (
        <View className="gap-3">
          <PlatformItems
            {...order(position, accountOf(position, product.copies.accountJoint))}
            isCard={false}
          />
          <SourceOrder
            heading={t('currentDetails.signalSourceOrder')}
            symbol={position.signal_symbol}
            tag={<SellIcon methond={Number(position.signal_cmd)} />}
            lots={orDash`${position.signal_lots_open} ${t('platformItems.lots')}`}
            price={position.signal_open_price}
            facts={[
              { title: t('currentDetails.orderNumber'), value: position.signal_position_id },
              {
                title: t('currentDetails.openTime'),
                value: timestampToFullDateTime(position.signal_config_time),
              },
            ]}
          />
        </View>
      )}
    />
  );
}
