import { useTranslation } from 'react-i18next';

import { OptionRow } from '@/components/forms/picker/OptionRow';
import { searchByLabel, toggleValue } from '@/components/forms/picker/options';
import { NoDataView } from '@/components/lists/NoDataView';
import { SheetFlatList } from '@/components/sheets/SheetScroll';
import { SymbolIcon } from '@/components/widgets/SymbolIcon';
import { DRAG_ENDS_TYPING } from '@/platform/scrollDrag';

import {
  categoryKey,
  hasAllSymbolsOf,
  toggleAllSymbolsInCategory,
  type CommissionSymbolCategory,
} from './categories';

interface SymbolColumnProps {
  category: CommissionSymbolCategory;
  text: string;
  selection: readonly string[];
  onChange: (selection: readonly string[]) => void;
}

export function SymbolColumn({ category, text, selection, onChange }: SymbolColumnProps) {
  const { t } = useTranslation('ibReport');
  return (
    <>
      <SheetFlatList
        // Each category is seen from its beginning.
        key={categoryKey(category)}
        data={searchByLabel(category.symbols, text.trim())}
        keyExtractor={({ value }) => value}
        renderItem={({ item: { label, value } }) => (
          <OptionRow
            label={label}
            isChosen={selection.includes(value)}
            role="checkbox"
            left={<SymbolIcon symbol={value} size={20} />}
            onPress={() => onChange(toggleValue(selection, value))}
          />
        )}
        initialNumToRender={20}
        windowSize={5}
        {...DRAG_ENDS_TYPING}
        ListEmptyComponent={<NoDataView text={t('symbol.empty')} className="py-10" />}
      />
      <OptionRow
        label={t('proxyReport.filters.all')}
        isChosen={hasAllSymbolsOf(selection, category)}
        role="checkbox"
        onPress={() => onChange(toggleAllSymbolsInCategory(selection, category))}
        className="border-t border-border-100"
      />
    </>
  );
}
