import { useState } from 'react';
import { View } from 'react-native';

import { NO_DATES, periodOf } from '@/components/forms/dateRange';
import { PickerSearch } from '@/components/forms/picker/PickerSearch';
import { Select } from '@/components/forms/Select';

import { DatesField } from '../../pieces/DatesField';
import { getReleaseStatusOptions, type StatusOption } from '../../pieces/vocabulary';
import type { TwinProduct } from '../product';
import { useTwinText } from '../texts';

/** One set of filters for all lists of a publisher, of which each sends its own. */
export function usePublisherFilters(product: TwinProduct) {
  const t = useTwinText(product, 'releases');
  const [status, setStatus] = useState<StatusOption['value']>();
  const [range, setRange] = useState(NO_DATES);
  const [typed, setTyped] = useState('');
  const [keyword, setKeyword] = useState('');

  const dates = (
    <DatesField range={range} onChange={setRange} clearOnClose={product.releases.clearsDates} />
  );

  return {
    period: range.start ? periodOf(range) : {},
    status,
    keyword,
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
    byName: (
      <View className="gap-3">
        <PickerSearch
          value={typed}
          placeholder={t('labels.searchPlaceholder')}
          className="mx-0 mt-0 h-12 border border-border-200 bg-background-0"
          onChangeText={(text) => {
            setTyped(text);
            // An empty field must not go on filtering unseen.
            if (!text) setKeyword('');
          }}
          onSubmitEditing={() => setKeyword(typed)}
        />
        <View className="flex-row">{dates}</View>
      </View>
    ),
  };
}

export type PublisherFilters = ReturnType<typeof usePublisherFilters>;
