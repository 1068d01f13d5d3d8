import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { CountryPicker } from '@/components/forms/CountryPicker';
import { TextBox } from '@/components/forms/Field';
import { FormSection } from '@/components/page/FormSection';

import { DateField } from '../DateField';
import { getDefaultCommissionDetailsDateRange } from '../dateRules';
import { FilterSheet } from '../FilterSheet';

import { firstReportFilter, type CommissionReportFilter } from './reportFilter';

interface ReportFilterSheetProps {
  isOpen: boolean;
  onClose: () => void;
  /** What narrows the report now. */
  applied: CommissionReportFilter;
  onApply: (filter: CommissionReportFilter) => void;
  /** Without it no file is offered. */
  onExport?: (filter: CommissionReportFilter) => void;
  isExporting?: boolean;
  /** False where the screen has a search field of its own. */
  hasKeyword?: boolean;
}

/** Who and which days a report on rebates is about. */
export function ReportFilterSheet({
  isOpen,
  onClose,
  applied,
  onApply,
  onExport,
  isExporting,
  hasKeyword = true,
}: ReportFilterSheetProps) {
  const { t } = useTranslation('ibReport');
  const [filter, setFilter] = useState(applied);
  const set = (part: Partial<CommissionReportFilter>) =>
    setFilter((filter) => ({ ...filter, ...part }));
  return (
    <FilterSheet
      isOpen={isOpen}
      onClose={onClose}
      onExport={onExport && (() => onExport(filter))}
      isExporting={isExporting}
      onReset={() => setFilter(firstReportFilter())}
      onConfirm={() => {
        onApply(filter);
        onClose();
      }}
    >
      {hasKeyword && (
        <TextBox
          role="searchbox"
          boxClassName="mb-5"
          aria-label={t('commissionReport.search.placeholder')}
          placeholder={t('commissionReport.search.placeholder')}
          value={filter.keyword}
          onChangeText={(keyword) => set({ keyword })}
        />
      )}
      <FormSection title={t('directFilter.country')}>
        <CountryPicker
          aria-label={t('directFilter.country')}
          placeholder={t('directFilter.selectCountry')}
          selectedCountry={filter.country}
          enableDefaultSelection={false}
          onCountryChange={(country) => set({ country })}
        />
      </FormSection>
      <DateField
        heading={t('directFilter.timeRangeTitle')}
        placeholder={t('directFilter.selectTime')}
        types={[
          { key: 'register', title: t('directFilter.register') },
          { key: 'trade', title: t('directFilter.latestTrade') },
        ]}
        type={filter.time_type}
        onTypeChange={(time_type) => {
          const { start, end } = filter.days;
          set({
            time_type,
            ...(!start && !end && { days: getDefaultCommissionDetailsDateRange() }),
          });
        }}
        range={{ ...filter.days, label: '' }}
        startsFromRange={false}
        onChange={({ start, end }) => set({ days: { start, end } })}
      />
    </FilterSheet>
  );
}
