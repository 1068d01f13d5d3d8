import { useState, type ComponentProps } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { NO_DATES, periodOf } from '@/components/forms/dateRange';
import { SearchField } from '@/components/forms/SearchField';
import { Select } from '@/components/forms/Select';
import { withoutEndBlank } from '@/core/format/searchText';

import { DatesField } from '../pieces/DatesField';

interface StatusOption {
  label: string;
  /** An empty text filters nothing. */
  value: number | '';
}

/** By what a list is narrowed down: days, and a status or a name beside them. */
export function useFilters(firstStatus: StatusOption['value'] = '') {
  const { t } = useTranslation('pamm');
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
  const dates = (
    <DatesField
      placeholder={t('alreadySubscribed.filters.dateRange')}
      range={range}
      onChange={(range) => choose({ range })}
    />
  );

  return {
    /** What stands in the field for a name. */
    typed,
    query: { ...chosen, period: range.start && range.end ? periodOf(range) : {} },
    byStatus: (title: string, options: StatusOption[]) => (
      // Long words and two days need all the width on narrow phones.
      <View className="flex-row gap-2">
        <Select<StatusOption>
          className="flex-1"
          triggerClassName="gap-1"
          triggerTextClassName="text-xs"
          title={title}
          options={options}
          value={chosen.status}
          onChange={({ value }) => choose({ status: value })}
        />
        {dates}
      </View>
    ),
    /** A name is chosen like the days, unless the list itself looks at what stands in the field. */
    byName: (
      placeholder: string,
      search: Pick<ComponentProps<typeof SearchField>, 'onSearch' | 'onBlur'> = {
        onSearch: (keyword = typed) => choose({ keyword: withoutEndBlank(keyword) }),
      },
    ) => (
      <View className="gap-3">
        <SearchField
          text={typed}
          placeholder={placeholder}
          onChange={setTyped}
          hasButton
          {...search}
        />
        <View className="flex-row">{dates}</View>
      </View>
    ),
  };
}

export type Filters = ReturnType<typeof useFilters>;
