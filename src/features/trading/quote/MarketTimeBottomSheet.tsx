import { Fragment } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';

interface MarketTimeBottomSheetProps {
  countdown: { hours: string; minutes: string; seconds: string };
  marketOpenTime?: string;
  isMarketClosed: boolean;
}

/** Stands in place of the price buttons while nobody can trade the symbol. */
export function MarketTimeBottomSheet(props: MarketTimeBottomSheetProps) {
  const { countdown, marketOpenTime, isMarketClosed } = props;
  const { t } = useTranslation('trade');
  const parts = [countdown.hours, countdown.minutes, countdown.seconds];
  return (
    <View className="gap-3 border-t border-border-100 px-4 py-3">
      <View className="flex-row items-center gap-2">
        <Icon name="clock-xmark" size={20} className="text-text-900" />
        <Text className="text-sm font-semibold text-text-950">
          {t(isMarketClosed ? 'marketIsClosed' : 'marketIsOpen')}
        </Text>
      </View>
      {isMarketClosed && (
        <View className="flex-row justify-between gap-4">
          <View className="gap-1.5">
            <Text className="text-xs text-text-600">{`${t('countdown')} (hh:mm:ss)`}</Text>
            <View role="timer" aria-label={parts.join(':')} className="flex-row items-center gap-1">
              {parts.map((part, index) => (
                <Fragment key={index}>
                  {index > 0 && <Text className="text-sm text-text-600">:</Text>}
                  <View className="min-w-7 items-center rounded bg-background-100 px-1.5 py-1">
                    <Text
                      className="text-sm font-medium text-text-950"
                      style={{ fontVariant: ['tabular-nums'] }}
                    >
                      {part}
                    </Text>
                  </View>
                </Fragment>
              ))}
            </View>
          </View>
          {marketOpenTime ? (
            <View className="shrink gap-1.5">
              <Text className="text-xs text-text-600">{t('marketOpeningTime')}</Text>
              <Text
                numberOfLines={1}
                adjustsFontSizeToFit
                className="py-1 text-sm font-medium text-primary-500"
              >
                {marketOpenTime}
              </Text>
            </View>
          ) : null}
        </View>
      )}
    </View>
  );
}
