import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { Divider } from '@/components/ui/Divider';
import { SymbolIcon } from '@/components/widgets/SymbolIcon';
import { PAGE_SOURCE } from '@/core/trading/constants';
import type { SymbolInfo } from '@/core/trading/types';
import { QuotePrice } from '@/shared/trading/liveFigures';
import { useAppSelector } from '@/store/hooks';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';

import { FavoriteButton } from './FavoriteButton';
import { DayChange, DayPrice, TradingTime } from './quoteFigures';

interface HeaderProps {
  symbol: string;
  digits: number;
  info: SymbolInfo | undefined;
}

const DAY_PRICES = [
  ['high', 'highest'],
  ['low', 'lowest'],
  ['open', 'todayOpen'],
  ['close', 'yesterdayClose'],
] as const;

const Bid = ({ symbol, digits }: Pick<HeaderProps, 'symbol' | 'digits'>) => (
  <QuotePrice side="bid" source={PAGE_SOURCE.QUOTECHAT} symbol={symbol} digits={digits} />
);

interface BaseInfoProps extends HeaderProps {
  description: string | undefined;
  onSearch: () => void;
}

/** The symbol with its live price and the figures of its day. */
export function BaseInfo({ symbol, digits, info, description, onSearch }: BaseInfoProps) {
  const { t } = useTranslation('trade');
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  return (
    <View className="gap-2 px-3 py-2">
      <View className="flex-row items-center justify-between gap-3">
        <Pressable
          role="button"
          hitSlop={6}
          onPress={onSearch}
          className="shrink active:opacity-70"
        >
          <View className="flex-row items-center gap-1.5">
            <SymbolIcon symbol={symbol} svg={info?.symbol_svg} size={20} />
            <Text numberOfLines={1} className="shrink text-base font-bold text-text-950">
              {symbol}
            </Text>
            <Icon name="triangle" size={20} className="text-text-800" />
          </View>
          {description ? (
            <Text numberOfLines={1} className="text-xs text-text-600">
              {description}
            </Text>
          ) : null}
        </Pressable>
        {isLoggedIn && info && <FavoriteButton info={info} />}
      </View>
      <View className="flex-row items-end justify-between gap-3">
        <View className="shrink">
          <Text numberOfLines={1} adjustsFontSizeToFit className="text-3xl font-bold text-text-950">
            <Bid symbol={symbol} digits={digits} />
          </Text>
          <Text className="text-xs">
            <DayChange symbol={symbol} digits={digits} />
          </Text>
          <Text className="mt-0.5 text-[11px] text-text-600">
            <TradingTime symbol={symbol} />
          </Text>
        </View>
        <View className="w-2/5 flex-row flex-wrap gap-y-1.5">
          {DAY_PRICES.map(([label, field]) => (
            <View key={field} className="w-1/2">
              <Text className="pr-1 text-[11px] text-text-600">{t(label)}</Text>
              <Text numberOfLines={1} adjustsFontSizeToFit className="text-xs text-text-950">
                <DayPrice symbol={symbol} digits={digits} field={field} />
              </Text>
            </View>
          ))}
        </View>
      </View>
    </View>
  );
}

interface LandscapeInfoProps extends HeaderProps {
  onLeave: () => void;
}

/** The same in one line over a chart that takes the whole screen. */
export function LandscapeInfo({ symbol, digits, info, onLeave }: LandscapeInfoProps) {
  const { t } = useTranslation();
  return (
    <View className="h-10 flex-row items-center gap-2 px-3">
      <SymbolIcon symbol={symbol} svg={info?.symbol_svg} size={20} />
      <Text className="text-sm font-bold text-text-950">{symbol}</Text>
      <Divider orientation="vertical" className="my-3" />
      <Text className="text-sm font-bold text-text-950">
        <Bid symbol={symbol} digits={digits} />
      </Text>
      <Text numberOfLines={1} className="flex-1 text-xs">
        <DayChange symbol={symbol} digits={digits} />
      </Text>
      <Pressable
        role="button"
        aria-label={t('close')}
        hitSlop={10}
        onPress={onLeave}
        className="active:opacity-60"
      >
        <Icon name="exit-full-screen" size={20} className="text-text-950" />
      </Pressable>
    </View>
  );
}
