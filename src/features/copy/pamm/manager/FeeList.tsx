import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { InfoList } from '@/components/lists/InfoList';
import { usePagedList } from '@/components/lists/usePagedList';
import { getPammProfitSharingRecord } from '@/core/api/pammManagerApi';
import type { ProfitShareRecord } from '@/core/api/profitShareRecord';
import { formatDateTimer } from '@/core/format/date';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { DetailedList } from '../../pieces/DetailedList';
import { ReleaseItem } from '../../pieces/ReleaseItem';
import { settlementHead } from '../settlementHead';
import { useFilters } from '../useFilters';

import { useFeeRows } from './useFeeRows';

/** What each settlement with an investor has brought the manager. */
export function FeeList() {
  const { t } = useTranslation('pamm');
  const { goToPammDetail } = useAppNavigation();
  const rowsOf = useFeeRows();
  const filters = useFilters();
  const list = usePagedList({
    query: filters.query,
    async load({ keyword, period }, { page, pageSize }) {
      const query = { page, page_size: pageSize, ...(keyword && { keywords: keyword }), ...period };
      const { data } = await getPammProfitSharingRecord(query);
      return { rows: data.list };
    },
    idOf: ({ id }) => id,
  });

  const headOf = (settlement: ProfitShareRecord) =>
    settlementHead(
      settlement,
      t,
      t('profitSharingList.labels.currentPeriodProfit'),
      settlement.performace_fee,
    );

  return (
    <DetailedList
      list={list}
      hasFields
      contentClassName="gap-3 p-3"
      header={filters.byName(t('publishProfitSharing.labels.pammName'))}
      renderItem={(settlement, open) => (
        <ReleaseItem
          {...headOf(settlement)}
          onOpenProduct={() => goToPammDetail(settlement.strategy_uuid ?? '')}
          onPress={open}
        >
          <View className="border-t border-border-50 p-3">
            <InfoList
              data={[
                {
                  title: t('publishProfitSharingList.labels.customerName'),
                  value: settlement.copy_member_nickname || '-',
                },
              ]}
            />
          </View>
        </ReleaseItem>
      )}
      sheetTitle={t('publishProfitSharingList.title')}
      details={(settlement, close) => (
        <View className="gap-4">
          <ReleaseItem
            {...headOf(settlement)}
            isCard={false}
            onPress={() => {
              close();
              goToPammDetail(settlement.strategy_uuid ?? '');
            }}
          />
          <InfoList
            data={[
              {
                title: t('publishProfitSharingList.labels.customerId'),
                value: settlement.copy_member_id || '-',
              },
              ...rowsOf(settlement),
              {
                title: t('publishProfitSharingList.labels.calculateTime'),
                value: formatDateTimer(settlement.calculate_time),
              },
              {
                title: t('publishProfitSharingList.labels.settlementTime'),
                value: formatDateTimer(settlement.settle_time),
              },
            ]}
          />
        </View>
      )}
    />
  );
}
