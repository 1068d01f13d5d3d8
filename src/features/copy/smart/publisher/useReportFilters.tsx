import { useState } from 'react';
import { View } from 'react-native';

import { NO_DATES, periodOf } from '@/components/forms/dateRange';
import { Select } from '@/components/forms/Select';

import { DatesField } from '../../pieces/DatesField';
import { getStatusOptions, type StatusOption } from '../../pieces/vocabulary';

/** By what the lists about a signal's copies are narrowed down. */
export function useReportFilters(title: string) {
  const [status, setStatus] = useState<StatusOption['value']>('');
  const [range, setRange] = useState(NO_DATES);
  return {
    query: { ...periodOf(range), m_status: status },
    reset(): void {
      setStatus('');
      setRange(NO_DATES);
    },
    fields: (
      <View className="flex-row gap-3 p-3">
        <DatesField range={range} onChange={setRange} />
        <Select<StatusOption>
          className="w-2/5"
          title={title}
          options={getStatusOptions()}
          value={status}
          onChange={({ value }) => setStatus(value)}
        />
      </View>
    ),
  };
}

export type ReportFilters = ReturnType<typeof useReportFilters>;
