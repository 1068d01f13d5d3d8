import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { DateRangeButton } from '@/components/forms/DateRangeButton';
import { SegmentedControl } from '@/components/ui/SegmentedControl';

import { FundAccountFilterSheet } from './FundAccountFilterSheet';
import { FundKeywordSearchSheet } from './FundKeywordSearchSheet';
import { FundTypeFilterSheet } from './FundTypeFilterSheet';
import { EXPENSE, INCOME, type FundFilters } from './useFundHistory';

const FLOWS = [INCOME, EXPENSE] as const;

interface ListDownSelectProps {
  /** Another number loads the types of movements anew. */
  loads: number;
  filters: FundFilters;
  onChange: (part: Partial<FundFilters>) => void;
  /** True while the other of income and expenses loads. */
  flowLoading: boolean;
}

/** What the fund history is narrowed to. */
export function ListDownSelect({ loads, filters, onChange, flowLoading }: ListDownSelectProps) {
  const { t, i18n } = useTranslation('assetsPandect', { keyPrefix: 'ListDownSelect' });
  const flow = FLOWS.indexOf(filters.from);
  return (
    <View className="gap-3">
      <View className="flex-row items-center justify-between gap-3">
        <Text className="shrink-0 text-sm font-semibold text-text-900">{t('fundHistory')}</Text>
        <DateRangeButton
          range={filters.range}
          onChange={(range) => onChange({ range })}
          placeholder={t('selectDate')}
          joint={t('to')}
        />
      </View>
      <SegmentedControl
        values={[t('incomeDetails'), t('expenseDetails')]}
        selectedIndex={flow}
        onChange={(index) => onChange({ from: FLOWS[index] ?? INCOME })}
        loadingIndex={flowLoading ? flow : undefined}
        disabled={flowLoading}
      />
      <View className="flex-row gap-2">
        <FundKeywordSearchSheet
          value={filters.keyword}
          onSelectItem={(keyword) => onChange({ keyword })}
          className="flex-1"
        />
        <FundAccountFilterSheet
          value={filters.account}
          onAccountChange={(account) => onChange({ account })}
          className="flex-1"
        />
        <FundTypeFilterSheet
          // Another language begins with all types again.
          key={i18n.language}
          loads={loads}
          value={filters.types}
          onTypeChange={(types) => onChange({ types })}
          className="flex-1"
        />
      </View>
    </View>
  );
}
