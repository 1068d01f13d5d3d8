import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { useOpening } from '@/components/sheets/useOpening';
import { ReportExportSheets } from '@/shared/exports/ReportExportSheets';

import { RebateList } from '../../pieces/rebates/RebateList';
import { REBATE_SOURCES } from '../../pieces/rebates/sources';
import { useSymbolCategories } from '../../pieces/symbols/useSymbolCategories';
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
  const symbols = useSymbolCategories();
  const filterSheet = useOpening();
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
      <RebateList
        list={list}
        header={<RebateSums sums={list.newestPage} />}
        source={source}
        middleOf={({ symbol }) => ({
          label: t('commissionDetails.user.tradeType'),
          value: symbol || '--',
        })}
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
