import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import type { Day } from '@/components/forms/timeRange';
import { Wheel } from '@/components/forms/Wheel';

import { dateOptions, nearestDay, type DateKind } from './dateChoice';

interface YearMonthDayProps {
  kind: DateKind;
  day: Day;
  onChangeDate: (day: Day) => void;
}

/** Three wheels for a date; no day can be chosen that its month lacks. */
export function YearMonthDay({ kind, day, onChangeDate }: YearMonthDayProps) {
  const { t } = useTranslation('date');
  const { years, months, days } = dateOptions(kind, day);
  const wheel = (unit: keyof Day, numbers: readonly number[]) => ({
    'aria-label': t(unit).trim(),
    look: 'drum' as const,
    items: numbers.map((number) => String(number).padStart(2, '0')),
    selectedIndex: numbers.indexOf(day[unit]),
    onSelect: (index: number) =>
      onChangeDate(nearestDay(kind, { ...day, [unit]: numbers[index] ?? day[unit] })),
  });
  return (
    <View className="my-1.5 flex-row">
      <Wheel {...wheel('year', years)} />
      <Wheel {...wheel('month', months)} />
      <Wheel {...wheel('day', days)} />
    </View>
  );
}
