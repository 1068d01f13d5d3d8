import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { Select } from '@/components/forms/Select';
import { Icon } from '@/components/theme/Icon';
import { CONTROL_TEXT_SCALE } from '@/components/theme/screenSize';
import { cn } from '@/components/ui/cn';

import { ChartChip } from './ChartChip';
import { KLINE_PERIODS, QUICK_PERIODS } from './periods';

interface PeriodBarProps {
  minutes: number;
  onChoose: (minutes: number) => void;
  isLandscape: boolean;
  onFullScreen: () => void;
}

/** The periods of the candles: all of them in landscape, else the usual ones and a list of all. */
export function PeriodBar({ minutes, onChoose, isLandscape, onFullScreen }: PeriodBarProps) {
  const { t } = useTranslation('trade');
  const chips = KLINE_PERIODS.filter(({ value }) => isLandscape || QUICK_PERIODS.includes(value));
  const other = KLINE_PERIODS.find(
    ({ value }) => value === minutes && !chips.some((chip) => chip.value === value),
  );
  return (
    <View role="radiogroup" aria-label={t('selectTime')} className="h-7 flex-row items-center px-2">
      {chips.map(({ label, value }) => (
        <ChartChip
          key={value}
          text={label}
          isChosen={value === minutes}
          onPress={() => onChoose(value)}
          isFramed
          textClassName={isLandscape ? 'text-xs' : 'text-[10px]'}
        />
      ))}
      {!isLandscape && (
        <>
          <Select
            options={KLINE_PERIODS}
            value={minutes}
            title={t('selectTime')}
            onChange={({ value }) => onChoose(value)}
            triggerClassName="h-7 justify-center px-1.5"
          >
            <View
              className={cn(
                'flex-row items-center gap-0.5 rounded border border-transparent px-1.5 py-0.5',
                other && 'border-border-800',
              )}
            >
              <Text
                maxFontSizeMultiplier={CONTROL_TEXT_SCALE}
                className={cn(
                  'text-[10px]',
                  other ? 'font-bold text-text-950' : 'text-text-600 dark:text-text-500',
                )}
              >
                {other ? `${t('more')} ${other.label}` : t('more')}
              </Text>
              <Icon name="triangle" size={10} className="text-text-600" />
            </View>
          </Select>
          <Pressable
            role="button"
            aria-label={t('guide.klineFullscreenTitle')}
            hitSlop={10}
            onPress={onFullScreen}
            className="ps-1 active:opacity-60"
          >
            <Icon name="full-screen" size={16} className="text-text-800" />
          </Pressable>
        </>
      )}
    </View>
  );
}
