/*
 * Draws one month as a grid of days and turns presses into a range that the parent holds. The
 * month in view is the only state here; `start` and `end` arrive as props. A press goes out
 * through `onChange`, and the range that comes back may move the view. Days are compared as
 * "YYYY-MM-DD" text, whose alphabetical order is also their order in time.
 */
import dayjs, { type Dayjs } from 'dayjs';
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';

import { CalendarDay } from './CalendarDay';
import { monthWeeks } from './monthWeeks';
import { dayText } from './quickRanges';

/** Days are written "YYYY-MM-DD"; "" stands for none. */
interface CalendarProps {
  start: string;
  /**
   * Empty while only the first day is picked, which is what lets the next press count as the
   * second.
   */
  end: string;
  /** The first and the last selectable day. */
  min?: Dayjs;
  max?: Dayjs;
  /** Its month shows while there is no range. */
  reference: Date;
  locale: string;
  /** Told of the first day at one press, and of both at the next. */
  onChange: (start: string, end: string) => void;
}

/** The days of some week from Monday on. */
const WEEK = Array.from({ length: 7 }, (_, i) => new Date(2024, 0, 1 + i));

interface StepProps {
  /**
   * Negative goes back; 12 or -12 is a year and draws a double chevron.
   */
  months: number;
  /** Names the month that it leads to. */
  label: string;
  disabled: boolean;
  onPress: () => void;
}

function Step({ months, label, disabled, onPress }: StepProps) {
  // The two chevrons of a year are 9 wide each, so the pair takes 18 against 16 for a single one.
  const isYear = Math.abs(months) === 12;
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={disabled}
      onPress={onPress}
      className={cn(
        'size-11 flex-row items-center justify-center',
        disabled ? 'opacity-30' : 'active:opacity-60',
      )}
    >
      {(isYear ? [0, 1] : [0]).map((key) => (
        <Icon
          key={key}
          name={months < 0 ? 'chevron-left' : 'Arrow-Right'}
          size={16}
          width={isYear ? 9 : 16}
          className="text-text-900 rtl:-scale-x-100"
        />
      ))}
    </Pressable>
  );
}

/** A month in which a range of days is picked. */
export function Calendar({ start, end, min, max, reference, locale, onChange }: CalendarProps) {
  // A lone first day counts as the end, so the view follows the first press as well as the second.
  const rangeEnd = end || start;
  // The month is stored with the range it was set for, so that a changed range can be told from a
  // step by the arrows, which leaves `rangeEnd` alone.
  const [view, setView] = useState({ rangeEnd, month: dayjs(rangeEnd || reference) });
  // A new range brings its own month into view.
  if (view.rangeEnd !== rangeEnd) {
    // Storing the new `rangeEnd` stops this from repeating on the render it triggers. A cleared
    // range leaves the month where it is.
    setView({ rangeEnd, month: rangeEnd ? dayjs(rangeEnd) : view.month });
  }

  const today = dayText(new Date());
  // Missing bounds become text that sorts outside the days in use: "" comes before "2025-05-14"
  // and "9999" after it.
  const first = min ? dayText(min) : '';
  const last = max ? dayText(max) : '9999';
  // Intl binds `format` to its formatter, so it can be passed on as a plain function.
  const write = (options: Intl.DateTimeFormatOptions) =>
    new Intl.DateTimeFormat(locale, options).format;
  const nameMonth = write({ year: 'numeric', month: 'long' });
  const nameDay = write({ dateStyle: 'full' });

  const press = (day: string) => {
    // With a start of 2025-05-09 and no end, pressing 2025-05-11 completes the range, and pressing
    // 05-09 again makes it one day long. Pressing 2025-05-07 starts over from there.
    const isSecond = start && !end && day >= start;
    if (isSecond) onChange(start, day);
    else onChange(day, '');
  };

  // A step back is disabled when the target month ends before `first`, a step forward when it
  // begins after `last`. With a minimum of 2025-05-06, June can step back because May ends on
  // 05-31, but May cannot because April ends on 04-30.
  const step = (months: number) => {
    // Day.js shortens the day to fit the month, so a step from 31 January lands in February rather
    // than March.
    const month = view.month.add(months, 'month');
    return (
      <Step
        months={months}
        label={nameMonth(month.toDate())}
        disabled={
          months < 0
            ? dayText(month.endOf('month')) < first
            : dayText(month.startOf('month')) > last
        }
        onPress={() => setView({ rangeEnd, month })}
      />
    );
  };

  return (
    <View className="bg-background-0">
      <View className="flex-row items-center">
        {step(-12)}
        {step(-1)}
        <Text role="heading" className="flex-1 text-center text-sm font-medium text-text-900">
          {nameMonth(view.month.toDate())}
        </Text>
        {step(1)}
        {step(12)}
      </View>
      <View aria-hidden className="flex-row py-1">
        {WEEK.map((day) => (
          <Text key={day.getDay()} className="flex-1 text-center text-xs text-text-900">
            {write({ weekday: 'short' })(day)}
          </Text>
        ))}
      </View>
      {monthWeeks(view.month).map((week, i) => (
        <View key={i} className="flex-row">
          {week.map((day, weekday) =>
            day ? (
              <CalendarDay
                key={day}
                day={day}
                label={nameDay(dayjs(day).toDate())}
                start={start}
                end={end}
                isToday={day === today}
                isSelectable={first <= day && day <= last}
                onPress={() => press(day)}
              />
            ) : (
              <View key={weekday} className="h-11 flex-1" />
            ),
          )}
        </View>
      ))}
    </View>
  );
}
