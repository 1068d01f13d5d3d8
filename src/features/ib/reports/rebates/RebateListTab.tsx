import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { PagedList } from '@/components/lists/PagedList';
import { useOpening } from '@/components/sheets/useOpening';
import type { CommissionLog } from '@/core/api/ibReportsApi';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { ReportExportSheets } from '@/shared/exports/ReportExportSheets';

import { RebateCard } from '../../pieces/rebates/RebateCard';
import { RebateSheet } from '../../pieces/rebates/RebateSheet';
import { REBATE_SOURCES } from '../../pieces/rebates/sources';
import { useSymbolCategories } from '../../pieces/symbols/useSymbolCategories';
import { TradeOrderSheet } from '../../pieces/TradeOrderSheet';
import type { ReportIbNavigationParams } from '../openReport';
import { ReportBar } from '../ReportBar';

import { RebateFilterSheet } from './RebateFilterSheet';
import { RebateSums } from './RebateSums';
import { useRebateList } from './useRebateList';

interface RebateListTabProps {
  initialActiveFilter?: ReportIbNavigationParams['activeFilter'];
  /** Whose trades the rebates come from. */
  initialMemberId?: ReportIbNavigationParams['member_id'];
}

/** The network's rebates, one by one. */
export function RebateListTab({ initialActiveFilter = '0', initialMemberId }: RebateListTabProps) {
  const { t } = useTranslation('ibReport');
  const { navigate } = useAppNavigation();
  const symbols = useSymbolCategories();
  const filterSheet = useOpening();
  const details = useOpening<CommissionLog>();
  const trade = useOpening<CommissionLog>();
  const { source, setSource, filter, apply, list, file } = useRebateList({
    source: initialActiveFilter,
    memberId: initialMemberId,
    onExported: filterSheet.close,
  });
  const exported = (file.refusedFilters ?? { filter }).filter;

  return (
    <View className="flex-1">
      <ReportBar
        parts={REBATE_SOURCES.map(({ key, title }) => ({ key, title: t(title) }))}
        part={source}
        onPart={setSource}
        onFilter={() => filterSheet.open()}
      />
      <PagedList
        list={list}
        header={<RebateSums sums={list.newestPage?.sums} />}
        contentClassName="p-3"
        renderItem={(rebate) => (
          <RebateCard
            rebate={rebate}
            middle={{
              label: t('commissionDetails.user.tradeType'),
              value: rebate.symbol || '--',
            }}
            onPress={() => details.open(rebate)}
            onTicketPress={source === '0' ? () => trade.open(rebate) : undefined}
            onReceiverPress={() =>
              navigate('commissionDetails', { member_id: rebate.member_id, activeFilter: source })
            }
          />
        )}
      />
      <RebateFilterSheet
        key={`filter ${filterSheet.key}`}
        isOpen={filterSheet.isOpen}
        onClose={filterSheet.close}
        source={source}
        symbols={symbols}
        applied={filter}
        onApply={apply}
        onExport={(filter) => file.start({ source, filter })}
        isExporting={file.isExporting}
      />
      {details.subject && (
        <RebateSheet
          key={`details ${details.key}`}
          isOpen={details.isOpen}
          onClose={details.close}
          rebate={details.subject}
          source={source}
        />
      )}
      {trade.subject && (
        <TradeOrderSheet
          key={`trade ${trade.key}`}
          isOpen={trade.isOpen}
          onClose={trade.close}
          ticket={trade.subject.ticket}
          server={trade.subject.server_id}
        />
      )}
      <ReportExportSheets
        sheets={file.sheets}
        adjustTimeTitle={t('tradeFilter.timeRangeTitle')}
        timeFieldLabel={t(
          exported.time_type === 'commission'
            ? 'commissionFilter.commission'
            : 'commissionFilter.open',
        )}
      />
    </View>
  );
}
