import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { PagedList } from '@/components/lists/PagedList';
import { useOpening } from '@/components/sheets/useOpening';
import type { CommissionReportRow } from '@/core/api/ibReportsApi';
import { ReportExportSheets } from '@/shared/exports/ReportExportSheets';

import { EarnerCard } from '../../pieces/rebates/EarnerCard';
import { EarningsSummary } from '../../pieces/rebates/EarningsSummary';
import { ReportFilterSheet } from '../../pieces/rebates/ReportFilterSheet';
import { ReportBar } from '../ReportBar';

import { EarnerSheet } from './EarnerSheet';
import { useRebateReport } from './useRebateReport';

/** What the members of the network have earned. */
export function RebateReportTab() {
  const { t } = useTranslation('ibReport');
  const filterSheet = useOpening();
  const details = useOpening<CommissionReportRow>();
  const { filter, apply, list, file } = useRebateReport(filterSheet.close);
  return (
    <View className="flex-1">
      <ReportBar
        parts={[{ key: 'agent', title: t('commissionReport.filters.agent') }]}
        part="agent"
        onPart={() => {}}
        onFilter={() => filterSheet.open()}
      />
      <PagedList
        list={list}
        header={<EarningsSummary summary={list.newestPage} />}
        contentClassName="p-3"
        renderItem={(row) => (
          <EarnerCard
            row={row}
            label={t('commissionReport.stats.personCommTotal')}
            amount={row.commission_amount.commission_all || '--'}
            onPress={() => details.open(row)}
          />
        )}
      />
      <ReportFilterSheet
        key={`filter ${filterSheet.key}`}
        isOpen={filterSheet.isOpen}
        onClose={filterSheet.close}
        applied={filter}
        onApply={apply}
        onExport={file.start}
        isExporting={file.isExporting}
      />
      {details.subject && (
        <EarnerSheet
          key={`details ${details.key}`}
          isOpen={details.isOpen}
          onClose={details.close}
          row={details.subject}
        />
      )}
      <ReportExportSheets
        sheets={file.sheets}
        adjustTimeTitle={t('directFilter.timeRangeTitle')}
        timeFieldLabel={t(
          (file.refusedFilters ?? filter).time_type === 'trade'
            ? 'directFilter.latestTrade'
            : 'directFilter.register',
        )}
      />
    </View>
  );
}
