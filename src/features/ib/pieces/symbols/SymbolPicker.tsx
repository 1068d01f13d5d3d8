import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { RemovableTags } from '@/components/forms/picker/ChosenTags';
import { toggleValue } from '@/components/forms/picker/options';
import { PickerSearch } from '@/components/forms/picker/PickerSearch';
import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { NoDataView } from '@/components/lists/NoDataView';
import { Footer } from '@/components/page/Footer';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { Button, ButtonText } from '@/components/ui/Button';
import { Spinner } from '@/components/ui/Spinner';

import { categoryKey, withAllSymbolCategory } from './categories';
import { CategoryColumn } from './CategoryColumn';
import { SymbolColumn } from './SymbolColumn';
import type { SymbolCategories } from './useSymbolCategories';

interface SymbolPickerProps {
  isOpen: boolean;
  onClose: () => void;
  symbols: SymbolCategories;
  value: readonly string[];
  onConfirm: (value: readonly string[]) => void;
}

/** The sheet in which any number of symbols are chosen, one by one or by whole categories. */
export function SymbolPicker({ isOpen, onClose, symbols, value, onConfirm }: SymbolPickerProps) {
  const { t } = useTranslation('ibReport');
  const [selection, select] = useState(value);
  const [text, setText] = useState('');
  const categories = withAllSymbolCategory(symbols.categories ?? [], t('proxyReport.filters.all'));
  const active =
    categories.find((category) => categoryKey(category) === symbols.shownKey) ?? categories[0];

  return (
    <CustomActionsheet
      isOpen={isOpen}
      onClose={onClose}
      title={t('symbol.title')}
      subtitleComponent={
        <>
          <PickerSearch value={text} placeholder={t('symbol.search')} onChangeText={setText} />
          {selection.length > 0 && (
            <RemovableTags
              options={selection.map((name) => ({ label: name, value: name }))}
              onRemove={({ label }) => select(toggleValue(selection, label))}
            />
          )}
        </>
      }
      useBorder={false}
      snapPoints={[90]}
      isShowContentPadding={false}
      useBottomSafeArea={false}
    >
      <View className="flex-1 flex-row border-t border-border-100">
        <CategoryColumn categories={categories} active={active} onPress={symbols.showCategory} />
        <View className="flex-1">
          {active ? (
            <SymbolColumn category={active} text={text} selection={selection} onChange={select} />
          ) : (
            <WithoutSymbols symbols={symbols} />
          )}
        </View>
      </View>
      <Footer className="px-4">
        <Button
          className="h-12"
          onPress={() => {
            onConfirm(selection);
            onClose();
          }}
        >
          <ButtonText>{t('openFilter.confirm')}</ButtonText>
        </Button>
      </Footer>
    </CustomActionsheet>
  );
}

function WithoutSymbols({ symbols }: { symbols: SymbolCategories }) {
  const { t } = useTranslation('ibReport');
  if (symbols.status === 'failed') return <LoadFailedView onRetry={symbols.ask} />;
  if (symbols.status === 'idle') return <NoDataView text={t('symbol.empty')} />;
  return (
    <View className="flex-1 items-center justify-center">
      <Spinner />
    </View>
  );
}
