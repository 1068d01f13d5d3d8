import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { PagedList } from '@/components/lists/PagedList';
import { useOpening } from '@/components/sheets/useOpening';
import type { ProxyReportRow } from '@/core/api/ibReportsApi';
import { ReportExportSheets } from '@/shared/exports/ReportExportSheets';

import { REPORT_SCOPES } from '../../pieces/reportScopes';
import { ReportBar } from '../ReportBar';

import { ProxyCard } from './ProxyCard';
import { ProxyDetailSheet } from './ProxyDetailSheet';
import { ProxyFilterSheet } from './ProxyFilterSheet';
import { ScopeInfo } from './ScopeInfo';
import { useProxyReport } from './useProxyReport';

/** The network, member by member. */
export function ProxyReportTab() {
  const { t } = useTranslation('ibReport');
  const filterSheet = useOpening();
  const details = useOpening<ProxyReportRow>();
  const { filter, apply, showScope, list, file } = useProxyReport(filterSheet.close);
  return (
    <View className="flex-1">
      <ReportBar
        parts={REPORT_SCOPES.map(({ value, label }) => ({ key: value, title: t(label) }))}
        part={filter.search_between}
        onPart={showScope}
        onFilter={() => filterSheet.open()}
      />
      <PagedList
        list={list}
        header={<ScopeInfo />}
        contentClassName="p-3"
        renderItem={(row) => <ProxyCard row={row} onPress={() => details.open(row)} />}
      />
      <ProxyFilterSheet
        key={`filter ${filterSheet.key}`}
        isOpen={filterSheet.isOpen}
        onClose={filterSheet.close}
        applied={filter}
        onApply={apply}
        onExport={file.start}
        isExporting={file.isExporting}
      />
      {details.subject && (
        <ProxyDetailSheet
          key={`details ${details.key}`}
          isOpen={details.isOpen}
          onClose={details.close}
          row={details.subject}
        />
      )}
      <ReportExportSheets
        sheets={file.sheets}
        adjustTimeTitle={t('proxyReport.filterSearch.reviewTime')}
        timeFieldLabel={t('proxyReport.filterSearch.review')}
      />
    </View>
  );
}
