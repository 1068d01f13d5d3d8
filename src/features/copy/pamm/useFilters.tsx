import { useState } from 'react';
import { View } from 'react-native';

import { NO_DATES, periodOf } from '@/components/forms/dateRange';
import { PickerSearch } from '@/components/forms/picker/PickerSearch';
import { Select } from '@/components/forms/Select';

import { DatesField } from '../pieces/DatesField';

interface StatusOption {
  label: string;
  /** An empty text filters nothing. */
  value: number | '';
}

/** By what a list is narrowed down: days, and a status or a name beside them. */
export function useFilters(firstStatus: StatusOption['value'] = '') {
  const [typed, setTyped] = useState('');
  const [{ range, ...chosen }, setChosen] = useState({
    range: NO_DATES,
    status: firstStatus,
    keyword: '',
    /** What is chosen again loads anew. */
    choices: 0,
  });
  const choose = (part: Partial<typeof chosen & { range: typeof range }>) =>
    setChosen((last) => ({ ...last, ...part, choices: last.choices + 1 }));
  const dates = <DatesField range={range} onChange={(range) => choose({ range })} />;

  return {
    query: { ...chosen, period: range.start && range.end ? periodOf(range) : {} },
    byStatus: (title: string, options: StatusOption[]) => (
      // Long words and two days need all the width on narrow phones.
      <View className="flex-row gap-2">
        <Select<StatusOption>
          className="flex-1"
          triggerClassName="gap-1"
          title={title}
          options={options}
          value={chosen.status}
          onChange={({ value }) => choose({ status: value })}
        />
        {dates}
      </View>
    ),
    byName: (placeholder: string) => (
      <View className="gap-3">
        <PickerSearch
          value={typed}
          placeholder={placeholder}
          className="mx-0 mt-0 h-12 border border-border-200 bg-background-0"
          onChangeText={(text) => {
            setTyped(text);
            // An empty field must not go on filtering unseen.
            if (!text && chosen.keyword) choose({ keyword: '' });
          }}
          onSubmitEditing={() => choose({ keyword: typed })}
        />
        <View className="flex-row">{dates}</View>
      </View>
    ),
  };
}

export type Filters = ReturnType<typeof useFilters>;
