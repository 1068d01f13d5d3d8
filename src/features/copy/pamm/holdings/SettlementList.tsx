import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { InfoList } from '@/components/lists/InfoList';
import { usePagedList } from '@/components/lists/usePagedList';
import { getPammProfitSharing } from '@/core/api/pammHoldingsApi';
import type { ProfitShareRecord } from '@/core/api/profitShareRecord';
import { formatDate } from '@/core/format/date';
import { formatCurrency } from '@/core/format/number';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { DetailedList } from '../../pieces/DetailedList';
import { ReleaseItem } from '../../pieces/ReleaseItem';
import { settlementHead } from '../settlementHead';
import { useFilters } from '../useFilters';

/** What each settlement of the member's holdings has come to. */
export function SettlementList() {
  const { t } = useTranslation('pamm');
  const { t: label } = useTranslation('pamm', { keyPrefix: 'profitSharingList.labels' });
  const { goToPammDetail } = useAppNavigation();
  const filters = useFilters();
  const list = usePagedList({
    query: filters.query,
    async load({ keyword, period }, { page, pageSize }) {
      const query = { page, page_size: pageSize, ...(keyword && { keywords: keyword }), ...period };
      const { data } = await getPammProfitSharing(query);
      return { rows: data.list };
    },
    idOf: ({ id }) => id,
  });
  const headOf = (settlement: ProfitShareRecord) =>
    settlementHead(settlement, t, label('currentPeriodProfitSharing'), settlement.copy_earn);

  return (
    <DetailedList
      list={list}
      hasFields
      contentClassName="gap-3 p-3"
      header={filters.byName(t('profitSharing.labels.pammName'))}
      renderItem={(settlement, open) => (
        <ReleaseItem
          {...headOf(settlement)}
          onOpenProduct={() => goToPammDetail(settlement.strategy_uuid ?? '')}
          onPress={open}
        />
      )}
      sheetTitle={t('profitSharing.detailModal.title')}
      details={(settlement, close) => {
        const amounts = [
          [label('initialInvestmentTotal'), settlement.total_investment],
          [label('redemptionAmount'), settlement.total_withdrawal],
          [label('currentPeriodPL'), settlement.copy_profit],
          [label('currentPeriodProfit'), settlement.performace_fee],
          [label('managementFee'), settlement.management_fee],
        ] as const;
        const times = [
          [t('publishProfitSharingList.labels.calculateTime'), settlement.calculate_time],
          [t('publishProfitSharingList.labels.settlementTime'), settlement.settle_time],
        ] as const;
        return (
          <View className="gap-4">
            <ReleaseItem
              {...headOf(settlement)}
              name={settlement.strategy_name || t('profitSharing.detailModal.defaultStrategyName')}
              isCard={false}
              onPress={() => {
                close();
                goToPammDetail(settlement.strategy_uuid ?? '');
              }}
            />
            <InfoList
              data={[
                ...amounts.map(([title, amount]) => ({
                  title,
                  value: `${formatCurrency(amount ?? 0)} ${settlement.currency || 'USD'}`,
                })),
                ...times.map(([title, time]) => ({
                  title,
                  value: formatDate(time, 'YYYY-MM-DD HH:mm'),
                })),
              ]}
            />
          </View>
        );
      }}
    />
  );
}
