import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { Select } from '@/components/forms/Select';
import { FormSection } from '@/components/page/FormSection';
import { Checkbox } from '@/components/widgets/Checkbox';

import { DateField } from '../pieces/DateField';
import { FilterSheet } from '../pieces/FilterSheet';

import { firstFilter, type IbFundFilter } from './fundFilter';
import type { FundKind } from './fundKinds';

interface FundFilterSheetProps {
  isOpen: boolean;
  onClose: () => void;
  kind: FundKind;
  /** What narrows the list now. */
  applied: IbFundFilter;
  onConfirm: (filter: IbFundFilter) => void;
  onReset: () => void;
}

/** The state and the days by which one of the lists is narrowed. */
export function FundFilterSheet({
  isOpen,
  onClose,
  kind: { statuses, times },
  applied,
  onConfirm,
  onReset,
}: FundFilterSheetProps) {
  const { t } = useTranslation(['ibReport', 'ibFunds']);
  const [filter, setFilter] = useState(applied);
  const set = (part: Partial<IbFundFilter>) => setFilter((filter) => ({ ...filter, ...part }));
  const isUtc3 = filter.timezone_utc3 === 1;

  return (
    <FilterSheet
      isOpen={isOpen}
      onClose={onClose}
      percent={68}
      onReset={() => {
        setFilter(firstFilter(times[0]!.key));
        onReset();
      }}
      onConfirm={() => {
        onConfirm(filter);
        onClose();
      }}
    >
      <FormSection title={t('directFilter.status')}>
        <Select
          title={t('directFilter.selectStatus')}
          value={filter.status}
          options={[
            { value: '', label: t('ibFunds:statusLabels.all') },
            ...statuses.map(({ value, label }) => ({ value, label: t(`ibFunds:${label}`) })),
          ]}
          onChange={({ value }) => set({ status: String(value) })}
        />
      </FormSection>
      <DateField
        heading={t('directFilter.timeRangeTitle')}
        placeholder={t('directFilter.selectTime')}
        types={times.map(({ key, title }) => ({ key, title: t(title) }))}
        type={filter.time_type}
        onTypeChange={(time_type) => set({ time_type })}
        range={{ start: filter.time_start, end: filter.time_end, label: '' }}
        startsFromRange={false}
        onChange={({ start, end }) => set({ time_start: start, time_end: end })}
      />
      <View className="-mt-2 mb-4 flex-row">
        <Checkbox checked={isUtc3} onPress={() => set({ timezone_utc3: isUtc3 ? 0 : 1 })}>
          <Text className="text-sm text-text-900">UTC+3</Text>
        </Checkbox>
      </View>
    </FilterSheet>
  );
}
