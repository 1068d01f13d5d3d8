import { useState, type ComponentProps } from 'react';
import { Pressable, Text } from 'react-native';

import { Icon, type IconName } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';
import { figuresInOrder } from '@/core/format/figuresInOrder';

import { DatePicker } from './DatePicker/DatePicker';
import { periodOf, type DateRange } from './dateRange';

type Sheet = ComponentProps<typeof DatePicker>;

interface DateRangeButtonProps extends Pick<
  Sheet,
  | 'minDate'
  | 'maxDate'
  | 'title'
  | 'clearOnClose'
  | 'visibleQuickOptionIndexes'
  | 'validateDateRange'
  | 'onValidationError'
> {
  range: DateRange;
  /**
   * Told of each choice, the same one too. The sheet left without OK means no limit, unless
   * `clearOnClose` is false.
   */
  onChange: (range: DateRange, period: ReturnType<typeof periodOf>) => void;
  /** Stands there without a range. */
  placeholder: string;
  /** What screen readers call it while only the glyph shows. */
  label?: string;
  /** Between the two days. */
  joint?: string;
  glyph?: IconName;
  /** False opens the sheet without the current range. */
  startsFromRange?: boolean;
  className?: string;
  textClassName?: string;
}

/** The button that shows the days of a filter and opens the sheet in which they are picked. */
export function DateRangeButton({
  range,
  onChange,
  placeholder,
  label: name,
  joint = '-',
  glyph = 'triangle',
  startsFromRange = true,
  className,
  textClassName,
  ...sheet
}: DateRangeButtonProps) {
  const [isOpen, setOpen] = useState<boolean>();
  const { start, end, label } = range;

  const choose: Sheet['onDateRangeConfirm'] = (...choice) => {
    const next = { start: choice[0], end: choice[1], label: choice[2] };
    onChange(next, periodOf(next));
  };

  return (
    <>
      <Pressable
        role="button"
        aria-label={start ? undefined : name}
        onPress={() => setOpen(true)}
        hitSlop={12}
        className={cn('shrink flex-row items-center gap-1 active:opacity-60', className)}
      >
        <Text className={cn('shrink text-xs text-text-700', textClassName)}>
          {start && end ? (
            <Days text={figuresInOrder(`${start} ${joint} ${end}`)} />
          ) : (
            label || placeholder
          )}
        </Text>
        <Icon name={glyph} size={12} className="text-text-700" />
      </Pressable>
      {isOpen !== undefined && (
        <DatePicker
          datePickerOpen={isOpen}
          onClose={() => setOpen(false)}
          onDateRangeConfirm={choose}
          initialStartDate={startsFromRange ? start : ''}
          initialEndDate={startsFromRange ? end : ''}
          {...sheet}
        />
      )}
    </>
  );
}

/** Where two days need two lines, browsers would part the second at its dashes. */
function Days({ text }: { text: string }) {
  const second = text.lastIndexOf(' ') + 1;
  return (
    <>
      {text.slice(0, second)}
      <Text className="web:whitespace-nowrap">{text.slice(second)}</Text>
    </>
  );
}
