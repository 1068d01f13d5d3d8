import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard, View } from 'react-native';

import { PickerSearch } from '@/components/forms/picker/PickerSearch';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { SymbolTypeTabBar } from '@/components/widgets/SymbolTypeTabBar';
import { useAppSelector } from '@/store/hooks';
import { selectTradeTypes } from '@/store/slice/AccountSlice';

import { openSymbol, type ViewBelow } from './openSymbol';
import { SymbolResults, type Marks } from './SymbolResults';
import { SymbolSearchHead } from './SymbolSearchRow';
import { useSearchTerms } from './useSearchTerms';

interface SymbolSearchProps extends ViewBelow {
  isOpen: boolean;
  onClose: () => void;
}

/** The sheet in which a symbol is found. */
export function SymbolSearch(props: SymbolSearchProps) {
  const { t } = useTranslation('trade');
  return (
    <CustomActionsheet
      isOpen={props.isOpen}
      onClose={props.onClose}
      title={t('search.title')}
      snapPoints={[85]}
      useBottomSafeArea={false}
      isShowContentPadding={false}
    >
      <Content {...props} />
    </CustomActionsheet>
  );
}

function Content({ onClose, ...view }: SymbolSearchProps) {
  const { t } = useTranslation('trade');
  const types = useAppSelector(selectTradeTypes);
  const { terms, asked, type, clear, selectTab } = useSearchTerms(Math.max(0, types.length - 1));
  const [marks, setMarks] = useState<Marks>({});
  return (
    <>
      <View className="px-3">
        <PickerSearch
          value={terms.keyword}
          placeholder={t('search.placeholder')}
          onChangeText={type}
          onClear={() => {
            clear();
            Keyboard.dismiss();
          }}
        />
      </View>
      <SymbolTypeTabBar
        tabs={types}
        activeTab={terms.tab}
        onTabChange={selectTab}
        isShowBottomLine={false}
        isShowDivider={false}
        isShowComponent={false}
      />
      <SymbolSearchHead />
      <SymbolResults
        key={asked.id}
        type={types[asked.tab]?.type}
        keyword={asked.keyword}
        source={view.pageSource}
        marks={marks}
        onMark={(symbol, isFavorite) => setMarks((marks) => ({ ...marks, [symbol]: isFavorite }))}
        onChoose={(row) => {
          openSymbol(row, view);
          onClose();
        }}
      />
    </>
  );
}
