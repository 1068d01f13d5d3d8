import { useEffect, useEffectEvent } from 'react';
import { useTranslation } from 'react-i18next';

import { TriggerTags } from '@/components/forms/picker/ChosenTags';
import { PickerTrigger } from '@/components/forms/picker/PickerTrigger';
import { FormSection } from '@/components/page/FormSection';
import { useOpening } from '@/components/sheets/useOpening';

import { SymbolPicker } from './SymbolPicker';
import type { SymbolCategories } from './useSymbolCategories';

interface SymbolFieldProps {
  /** From `useSymbolCategories`. */
  symbols: SymbolCategories;
  /** Names in the order in which they were chosen; none stands for all. */
  value: readonly string[];
  onChange: (value: readonly string[]) => void;
}

/** The field of a filter that limits it to some symbols. */
export function SymbolField({ symbols, value, onChange }: SymbolFieldProps) {
  const { t } = useTranslation('ibReport');
  const picker = useOpening();
  const ask = useEffectEvent(symbols.ask);
  useEffect(() => ask(), []);
  return (
    <FormSection title={t('symbol.tips')}>
      <PickerTrigger
        label={t('symbol.tips')}
        text={value.join(', ') || t('symbol.placeholder')}
        hasChoice={value.length > 0}
        onPress={() => {
          symbols.ask();
          picker.open();
        }}
        className="border-border-100"
      >
        {value.length > 0 && (
          <TriggerTags options={value.map((name) => ({ label: name, value: name }))} />
        )}
      </PickerTrigger>
      <SymbolPicker
        key={picker.key}
        isOpen={picker.isOpen}
        onClose={picker.close}
        symbols={symbols}
        value={value}
        onConfirm={onChange}
      />
    </FormSection>
  );
}
