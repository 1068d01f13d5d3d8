/*
 * Lets the member choose symbols by chips, by a checkbox for the whole offer or in a modal. Each
 * of the three hands a complete new list to onChange, and the only state kept here is whether the
 * modal is open. Names that are already known stay on screen while a load runs or after it has
 * failed.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { RetryButton } from '@/components/forms/RetryButton';
import type { FieldError } from '@/components/forms/useFieldErrors';
import type { Loaded } from '@/components/lists/useLoaded';
import { Spinner } from '@/components/ui/Spinner';
import { Checkbox } from '@/components/widgets/Checkbox';
import { GlyphButton } from '@/components/widgets/GlyphButton';

import type { TwinProduct } from '../product';

import { areSameNames } from './copyForm';
import { CopyVarietyModal } from './CopyVarietyModal';
import { SetupSection } from './SetupSection';
import { SymbolChips } from './SymbolChips';

interface SymbolSelectionSectionProps {
  product: TwinProduct;
  /** What the signal trades. */
  offered: readonly string[];
  /**
   * May hold names that are no longer offered. They get a chip too, and count in the number beside
   * the checkbox.
   */
  chosen: readonly string[];
  onChange: (symbols: string[]) => void;
  /**
   * A failed load brings the retry button only while nothing is offered, and the text for no
   * symbols waits for "idle", so it does not show during a load.
   */
  status: Loaded<unknown>['status'];
  onRetry: () => void;
  error?: FieldError;
}

/** Which of the signal's symbols are copied. */
export function SymbolSelectionSection({
  product,
  offered,
  chosen,
  onChange,
  status,
  onRetry,
  error,
}: SymbolSelectionSectionProps) {
  const { t } = useTranslation('originDetail', { keyPrefix: 'symbolSelection' });
  const [isSearching, setSearching] = useState(false);
  // What the signal has ceased to trade is sent as long as it is chosen.
  const names = [...new Set([...offered, ...chosen])];
  // Two empty lists have the same names, so without the length check the box would be ticked
  // before anything is offered. With EURUSD and XAUUSD offered and EURUSD and GONE chosen it stays
  // off, and a press then replaces the choice by the two offered names.
  const hasAll = offered.length > 0 && areSameNames(chosen, offered);
  return (
    <SetupSection
      title={t('title')}
      error={error}
      right={
        <View className="shrink flex-row items-center">
          <Checkbox
            checked={hasAll}
            onPress={() => onChange(hasAll ? [] : [...offered])}
            className="shrink"
          >
            <Text className="shrink text-xs text-text-700">
              {`${t('selectAll')} (${chosen.length})`}
            </Text>
          </Checkbox>
          <GlyphButton glyph="copySearch" label={t('title')} onPress={() => setSearching(true)} />
        </View>
      }
    >
      {status === 'loading' && <Spinner />}
      {status === 'failed' && offered.length === 0 && <RetryButton onPress={onRetry} />}
      {status === 'idle' && names.length === 0 && (
        <Text className="text-sm text-text-500">{t('noAvailableSymbols')}</Text>
      )}
      {names.length > 0 && <SymbolChips symbols={names} chosen={chosen} onChange={onChange} />}
      <CopyVarietyModal
        product={product}
        isOpen={isSearching}
        onClose={() => setSearching(false)}
        offered={offered}
        chosen={chosen}
        onChange={onChange}
      />
    </SetupSection>
  );
}
