import type { ComponentProps } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, useWindowDimensions, View } from 'react-native';

import { scaleSize } from '@/components/theme/screenSize';
import { SymbolTypeTabBar } from '@/components/widgets/SymbolTypeTabBar';

import { PRICE_COLUMN } from './QuoteListItem';

function ColumnHead() {
  const { t } = useTranslation('home');
  const style = 'text-xs text-text-500';
  const width = scaleSize(PRICE_COLUMN, useWindowDimensions());
  return (
    <View className="min-h-7 flex-row items-center border-b border-border-50 px-3 py-0.5">
      <View className="flex-1 flex-row">
        <Text className={style}>{`${t('product')} / ${t('priceChange')}`}</Text>
      </View>
      <View className="items-end" style={{ width }}>
        <Text className={style}>{t('sellPrice')}</Text>
      </View>
      <View className="items-end" style={{ width }}>
        <Text className={style}>{t('buyPrice')}</Text>
      </View>
    </View>
  );
}

/** The types of symbols and the names of the columns. */
export const QuoteListHead = (
  props: Pick<ComponentProps<typeof SymbolTypeTabBar>, 'tabs' | 'activeTab' | 'onTabChange'>,
) => (
  <View className="bg-background-0">
    <SymbolTypeTabBar
      isShowBottomLine={false}
      isShowDivider={false}
      isShowComponent={false}
      tabTextStyles="font-semibold text-typography-500"
      activeTextClass="font-semibold text-text-950"
      tabItemPadding="px-3"
      {...props}
    />
    <ColumnHead />
  </View>
);
