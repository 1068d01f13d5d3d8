import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { KeywordField } from '@/components/forms/KeywordField';

import { ChoiceTags } from '../../pieces/ChoiceTags';
import { DateField } from '../../pieces/DateField';
import { FilterSheet } from '../../pieces/FilterSheet';
import { REPORT_SCOPES } from '../../pieces/reportScopes';

import { NO_PROXY_FILTER, type ProxyReportFilterParams } from './proxyReportParams';

interface ProxyFilterSheetProps {
  isOpen: boolean;
  onClose: () => void;
  /** What narrows the report now. */
  applied: ProxyReportFilterParams;
  onApply: (filter: ProxyReportFilterParams) => void;
  onExport: (filter: ProxyReportFilterParams) => void;
  isExporting: boolean;
}

export function ProxyFilterSheet({
  isOpen,
  onClose,
  applied,
  onApply,
  onExport,
  isExporting,
}: ProxyFilterSheetProps) {
  const { t } = useTranslation('ibReport');
  const [filter, setFilter] = useState(applied);
  const set = (part: Partial<ProxyReportFilterParams>) =>
    setFilter((filter) => ({ ...filter, ...part }));
  return (
    <FilterSheet
      isOpen={isOpen}
      onClose={onClose}
      onExport={() => onExport(filter)}
      isExporting={isExporting}
      onReset={() => {
        setFilter(NO_PROXY_FILTER);
        onApply(NO_PROXY_FILTER);
      }}
      onConfirm={() => {
        onApply(filter);
        onClose();
      }}
    >
      <View className="mb-5">
        <KeywordField
          types={[
            {
              key: 'customer',
              title: t('proxyReport.filterSearch.customer'),
              placeholder: t('proxyReport.filterSearch.customerPlaceholder'),
            },
            {
              key: 'parent',
              title: t('proxyReport.filterSearch.parent'),
              placeholder: t('proxyReport.filterSearch.parentPlaceholder'),
            },
          ]}
          type={filter.search_type}
          text={filter.text}
          onChange={(search_type, text) => set({ search_type, text })}
        />
      </View>
      <ChoiceTags
        title={t('proxyReport.filterSearch.dataScope')}
        options={REPORT_SCOPES.map(({ value, label }) => ({ value, label: t(label) }))}
        value={filter.search_between}
        onPress={(search_between) => set({ search_between })}
      />
      <DateField
        heading={t('proxyReport.filterSearch.reviewTime')}
        placeholder={t('proxyReport.filterSearch.selectTime')}
        range={{ start: filter.start_time, end: filter.end_time, label: '' }}
        startsFromRange={false}
        onChange={({ start, end }) => set({ start_time: start, end_time: end })}
      />
    </FilterSheet>
  );
}
