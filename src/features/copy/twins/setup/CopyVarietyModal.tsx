/*
 * Shows a sheet that narrows the offered symbols by a search text and lets them be ticked one by
 * one or all together. The chosen symbols belong to the caller: every tick passes a whole new list
 * to `onChange`, and there is no confirm button. The search text is the only state held here.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';

import { searchByLabel } from '@/components/forms/picker/options';
import { PickerSearch } from '@/components/forms/picker/PickerSearch';
import { NoDataView } from '@/components/lists/NoDataView';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { Checkbox } from '@/components/widgets/Checkbox';

import type { TwinProduct } from '../product';
import { useTwinText } from '../texts';

import { areSameNames } from './copyForm';
import { SymbolChips } from './SymbolChips';

interface CopyVarietyModalProps {
  product: TwinProduct;
  isOpen: boolean;
  onClose: () => void;
  offered: readonly string[];
  chosen: readonly string[];
  onChange: (symbols: string[]) => void;
}

/** Finds symbols by name. Each change counts at once. */
export function CopyVarietyModal({
  product,
  isOpen,
  onClose,
  offered,
  chosen,
  onChange,
}: CopyVarietyModalProps) {
  const t = useTwinText(product, 'tabs');
  const [text, setText] = useState('');
  // `searchByLabel` works on options, so the names are wrapped as labels and unwrapped again
  // afterwards.
  const names = searchByLabel(
    offered.map((label) => ({ label })),
    text,
  ).map(({ label }) => label);
  // Ticked when the choice equals what the search found. The length check keeps the box empty when
  // nothing is found and nothing is chosen, as two empty lists would otherwise count as the same.
  // Ticking replaces the whole choice: with EURUSD chosen and XAUUSD and XAGUSD found, the result
  // is those two. Unticking passes an empty list.
  const hasFound = names.length > 0 && areSameNames(chosen, names);
  return (
    <CustomActionsheet
      isOpen={isOpen}
      onClose={onClose}
      title={t('copyVariety.title')}
      snapPoints={[80]}
    >
      <PickerSearch
        value={text}
        placeholder={t('copyVariety.search.placeholder')}
        onChangeText={setText}
      />
      <View className="flex-row items-center justify-between gap-2 py-3">
        <Checkbox checked={hasFound} onPress={() => onChange(hasFound ? [] : names)}>
          <Text className="text-xs text-text-900">{t('copyVariety.selectAll')}</Text>
        </Checkbox>
        <Text className="shrink text-xs text-text-700">
          {t('copyVariety.selectedCount', { count: chosen.length })}
        </Text>
      </View>
      {names.length > 0 ? (
        <SymbolChips symbols={names} chosen={chosen} onChange={onChange} maxRows={10} />
      ) : (
        <NoDataView className="py-10" />
      )}
    </CustomActionsheet>
  );
}
