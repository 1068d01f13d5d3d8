import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { Footer } from '@/components/page/Footer';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { SheetScrollView } from '@/components/sheets/SheetScroll';
import { Button, ButtonText } from '@/components/ui/Button';
import { cn } from '@/components/ui/cn';
import { chosen } from '@/platform/chosen';

import { QuickOptions } from './DatePicker/QuickOptions';
import {
  closestDay,
  dayAt,
  describeRange,
  dottedDay,
  FIRST_YEAR,
  generateDays,
  generateMonths,
  generateYears,
  getToday,
  matchingQuickKey,
  QUICK_KEYS,
  quickRange,
  type Day,
  type DayRange,
  type TimeSelectResult,
} from './timeRange';
import { Wheel } from './Wheel';

interface RangeWheelsProps {
  /** Given the chosen days, of which the first may come after the last. The owner closes the sheet. */
  onchange: (range: TimeSelectResult) => void;
  /** Milliseconds of the range in force; both or none, which stands for all days. */
  startTime?: number;
  endTime?: number;
}

interface TimeSelectProps extends RangeWheelsProps {
  isOpen: boolean;
  /** Called when the sheet is left without a choice. */
  onClose: () => void;
}

/** The sheet in which the days of a statistic are chosen, by wheels or quick choices. */
export function TimeSelect({ isOpen, onClose, ...range }: TimeSelectProps) {
  const { t } = useTranslation('date');
  return (
    <CustomActionsheet
      isOpen={isOpen}
      onClose={onClose}
      title={t('dateSelection')}
      useBottomSafeArea={false}
      isShowContentPadding={false}
    >
      <RangeWheels {...range} />
    </CustomActionsheet>
  );
}

/** Made afresh whenever the sheet opens, and so begins with the range in force. */
function RangeWheels({ onchange, startTime, endTime }: RangeWheelsProps) {
  const { t } = useTranslation('date');
  const [today] = useState(getToday);
  const [initial] = useState<DayRange>(() =>
    startTime === undefined
      ? quickRange(today, 'all')
      : { start: dayAt(today, startTime), end: dayAt(today, endTime) },
  );
  const [range, setRange] = useState(initial);
  const [edited, setEdited] = useState<keyof DayRange>('start');

  const [given, setGiven] = useState({ startTime, endTime });
  if (startTime !== given.startTime || endTime !== given.endTime) {
    setGiven({ startTime, endTime });
    const renewed = (time: number | undefined, before: number | undefined, day: Day) =>
      time === undefined || time === before ? day : dayAt(today, time);
    setRange({
      start: renewed(startTime, given.startTime, range.start),
      end: renewed(endTime, given.endTime, range.end),
    });
  }

  const { year, month, day } = range[edited];
  const turn = (change: Partial<Day>) =>
    setRange((range) => ({
      ...range,
      [edited]: closestDay(today, { ...range[edited], ...change }),
    }));
  // "年" belongs to its number; a word of its own stands above the wheel.
  const isHeaded = t('year').startsWith(' ');
  const wheel = (unit: keyof Day, numbers: number[]) => ({
    'aria-label': t(unit).trim(),
    items: numbers.map((number) => (isHeaded ? `${number}` : `${number}${t(unit)}`)),
  });
  const quickKey = matchingQuickKey(today, range);

  return (
    <>
      <SheetScrollView contentContainerClassName="px-4 pt-4">
        <QuickOptions
          names={QUICK_KEYS.map((key) => t(`quickOptions.${key}`))}
          marked={quickKey ? QUICK_KEYS.indexOf(quickKey) : -1}
          onPress={(index) => setRange(quickRange(today, QUICK_KEYS[index] ?? 'all'))}
        />
      </SheetScrollView>
      <View className="gap-4 px-4 pt-4">
        <View className="flex-row gap-4">
          {(['start', 'end'] as const).map((slot) => (
            <DayButton
              key={slot}
              label={t(`${slot}Date`)}
              day={range[slot]}
              isEdited={slot === edited}
              onPress={() => setEdited(slot)}
            />
          ))}
        </View>
        {isHeaded && (
          <View aria-hidden className="-mb-2 flex-row">
            {(['year', 'month', 'day'] as const).map((unit) => (
              <Text key={unit} className="flex-1 text-center text-xs text-text-500">
                {t(unit).trim()}
              </Text>
            ))}
          </View>
        )}
        <View className="flex-row">
          <Wheel
            {...wheel('year', generateYears(today))}
            selectedIndex={year - FIRST_YEAR}
            onSelect={(index) => turn({ year: FIRST_YEAR + index })}
          />
          <Wheel
            {...wheel('month', generateMonths(today, year))}
            selectedIndex={month - 1}
            onSelect={(index) => turn({ month: index + 1 })}
          />
          <Wheel
            {...wheel('day', generateDays(today, year, month))}
            selectedIndex={day - 1}
            onSelect={(index) => turn({ day: index + 1 })}
          />
        </View>
      </View>
      <Footer className="flex-row gap-2.5">
        <Button className="h-12 flex-1 bg-background-100" onPress={() => setRange(initial)}>
          <ButtonText className="text-base text-text-900">{t('clear')}</ButtonText>
        </Button>
        <Button className="h-12 flex-1" onPress={() => onchange(describeRange(today, range))}>
          <ButtonText className="text-base">{t('confirm')}</ButtonText>
        </Button>
      </Footer>
    </>
  );
}

interface DayButtonProps {
  label: string;
  day: Day;
  /** The wheels turn this day. */
  isEdited: boolean;
  onPress: () => void;
}

function DayButton({ label, day, isEdited, onPress }: DayButtonProps) {
  const ink = isEdited ? 'text-info-500' : 'text-text-500';
  return (
    <Pressable
      role="button"
      {...chosen(isEdited)}
      onPress={onPress}
      className={cn(
        'flex-1 items-center gap-1 border-b pb-2 active:opacity-60',
        isEdited ? 'border-info-500' : 'border-transparent',
      )}
    >
      <Text className={cn('text-xs', ink)}>{label}</Text>
      <Text className={cn('text-base font-medium', ink)}>{dottedDay(day)}</Text>
    </Pressable>
  );
}
