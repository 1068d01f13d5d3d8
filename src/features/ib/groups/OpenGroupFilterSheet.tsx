/*
 * Lets the user narrow members by role and by registration date. Presses change a draft held in
 * the sheet; only confirming hands it to the caller, and closing without that leaves the applied
 * filter as it was.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { NO_DATES, type DateRange } from '@/components/forms/dateRange';

import { ChoiceTags } from '../pieces/ChoiceTags';
import { DateField } from '../pieces/DateField';
import { FilterSheet } from '../pieces/FilterSheet';

/** What narrows the members. */
export interface OpenGroupFilter {
  /** "1" brokers, "2" direct customers, "" both. */
  role: string;
  /** When they registered. */
  registered: DateRange;
}

/**
 * Serves as the filter's empty state, and resetting puts it into the draft, so a reset takes
 * effect only when it is confirmed.
 */
export const NO_OPEN_GROUP_FILTER: OpenGroupFilter = { role: '', registered: NO_DATES };

interface OpenGroupFilterSheetProps {
  isOpen: boolean;
  onClose: () => void;
  applied: OpenGroupFilter;
  onApply: (filter: OpenGroupFilter) => void;
}

export function OpenGroupFilterSheet({
  isOpen,
  onClose,
  applied,
  onApply,
}: OpenGroupFilterSheetProps) {
  const { t } = useTranslation(['ibReport', 'common']);
  // The translation is a list, of which only the first text is used, as the label of a range
  // without dates.
  const [allTime]: string[] = t('common:datePicker.quick', { returnObjects: true });
  // Reads applied on mounting only, so the sheet needs a new key for each opening to start from
  // the filter in force.
  const [filter, setFilter] = useState(applied);
  return (
    <FilterSheet
      isOpen={isOpen}
      onClose={onClose}
      percent={72}
      onReset={() => setFilter(NO_OPEN_GROUP_FILTER)}
      onConfirm={() => {
        onApply(filter);
        onClose();
      }}
    >
      <ChoiceTags
        title={t('openFilter.role')}
        options={[
          { value: '2', label: t('openFilter.direct') },
          { value: '1', label: t('openFilter.IB') },
        ]}
        value={filter.role}
        onPress={(role) => setFilter((filter) => ({ ...filter, role }))}
      />
      <DateField
        heading={t('openFilter.registerTime')}
        placeholder={t('directFilter.selectDate')}
        range={filter.registered}
        startsFromRange={false}
        onChange={({ start, end }) => {
          // With a start date the label stays empty, and without one the range is labelled with
          // the text for all time.
          const registered = { start, end, label: start ? '' : allTime! };
          setFilter((filter) => ({ ...filter, registered }));
        }}
      />
    </FilterSheet>
  );
}
