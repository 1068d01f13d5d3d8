import { useState } from 'react';
import { View } from 'react-native';

import { NO_DATES, periodOf } from '@/components/forms/dateRange';
import { SearchField } from '@/components/forms/SearchField';
import { Select } from '@/components/forms/Select';
import { withoutEndBlank } from '@/core/format/searchText';

import { DatesField } from '../../pieces/DatesField';
import { getReleaseStatusOptions, type StatusOption } from '../../pieces/vocabulary';
import type { TwinProduct } from '../product';
import { useTwinText } from '../texts';

const searchFor = (text: string) => ({ keyword: withoutEndBlank(text) });

/** One set of filters for all lists of a publisher, of which each sends its own. */
export function usePublisherFilters(product: TwinProduct) {
  const t = useTwinText(product, 'releases');
  const [status, setStatus] = useState<StatusOption['value']>();
  const [range, setRange] = useState(NO_DATES);
  const [keyword, setKeyword] = useState('');

  const dates = (
    <DatesField range={range} onChange={setRange} clearOnClose={product.releases.clearsDates} />
  );

  return {
    period: range.start ? periodOf(range) : {},
    status,
    search: searchFor(keyword),
    byStatus: (
      <View className="flex-row gap-3">
        <Select<StatusOption>
          className="flex-1"
          title={t('labels.status')}
          placeholder={t('labels.status')}
          options={getReleaseStatusOptions()}
          value={status ?? null}
          onChange={({ value }) => setStatus(value)}
        />
        {dates}
      </View>
    ),
    byName: (onSearch: (search: ReturnType<typeof searchFor>) => void) => (
      <View className="gap-3">
        <SearchField
          text={keyword}
          placeholder={t('labels.searchPlaceholder')}
          onChange={setKeyword}
          onSearch={(next = keyword) => onSearch(searchFor(next))}
          hasButton
        />
        <View className="flex-row">{dates}</View>
      </View>
    ),
  };
}

export type PublisherFilters = ReturnType<typeof usePublisherFilters>;
