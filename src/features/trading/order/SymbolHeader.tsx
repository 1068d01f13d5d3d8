import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard, Pressable, Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { Spinner } from '@/components/ui/Spinner';
import { SymbolIcon } from '@/components/widgets/SymbolIcon';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { PAGE_SOURCE } from '@/core/trading/constants';
import type { SymbolInfo } from '@/core/trading/types';
import { SymbolSearch } from '@/shared/symbols/SymbolSearch';

import { ChartGuide } from './ChartGuide';
import { CompactKLineChartView } from './CompactKLineChartView';
import type { Side } from './orderForm';

interface SymbolHeaderProps {
  /** "" while there is none. */
  currentSymbol: string;
  /** Whether there is such a symbol. */
  isKnown: boolean;
  /** Whether more of it is on its way. */
  isLoading: boolean;
  info: SymbolInfo | undefined;
  digits: number | undefined;
  /** What the form below does. */
  side: Side;
}

/** The symbol to trade, with the ways to another one and to its charts. */
export function SymbolHeader(props: SymbolHeaderProps) {
  const { currentSymbol, isKnown, isLoading, info, digits, side } = props;
  const { t } = useTranslation('trade');
  const { navigate } = useAppNavigation();
  const [isSearching, setIsSearching] = useState(false);
  const [hasChart, setHasChart] = useState(false);
  const chartButton = useRef<View>(null);

  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      onPress={Keyboard.dismiss}
      className="mx-3 mt-3 cursor-auto gap-2 rounded-lg bg-background-0 p-3"
    >
      <View className="flex-row items-center justify-between gap-3">
        <Pressable
          role="button"
          hitSlop={10}
          onPress={() => setIsSearching(true)}
          className="shrink flex-row items-center gap-1.5 active:opacity-60"
        >
          {isKnown && <SymbolIcon symbol={currentSymbol} svg={info?.symbol_svg} size={20} />}
          <Text numberOfLines={1} className="shrink text-base font-bold text-text-950">
            {isKnown ? currentSymbol : t('search.symbol')}
          </Text>
          {isLoading ? <Spinner /> : <Icon name="triangle" size={20} className="text-text-800" />}
        </Pressable>
        <View className="flex-row gap-5">
          <Pressable
            ref={chartButton}
            role="button"
            aria-label={t('guide.klineExpandTitle')}
            aria-expanded={hasChart}
            hitSlop={10}
            onPress={() => {
              Keyboard.dismiss();
              setHasChart(!hasChart);
            }}
            className="active:opacity-60"
          >
            <Icon
              name={hasChart ? 'picture' : 'a-open_kline1'}
              size={16}
              className="text-text-900"
            />
          </Pressable>
          <Pressable
            role="button"
            aria-label={t('tradeHeader.quoteDetails')}
            hitSlop={10}
            disabled={!currentSymbol}
            onPress={() =>
              navigate('kline', {
                symbolName: currentSymbol,
                description: info?.description,
                digits,
              })
            }
            className="active:opacity-60"
          >
            <Icon name="sysbol" size={16} className="text-text-900" />
          </Pressable>
        </View>
      </View>
      {hasChart && digits !== undefined && (
        <CompactKLineChartView key={currentSymbol} currentSymbol={currentSymbol} digits={digits} />
      )}
      <ChartGuide button={chartButton} />
      <SymbolSearch
        isOpen={isSearching}
        onClose={() => setIsSearching(false)}
        pageSource={PAGE_SOURCE.TRADE}
        SellBuy={side}
      />
    </Pressable>
  );
}
