import dayjs from 'dayjs';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { Footer } from '@/components/page/Footer';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { SheetScrollView } from '@/components/sheets/SheetScroll';
import { Button, ButtonText } from '@/components/ui/Button';
import { LOCALES_MAPS } from '@/core/languages';
import { useAppSelector } from '@/store/hooks';
import { selectLanguage } from '@/store/slice/LanguageSlice';

import { Calendar } from './Calendar';
import { QuickOptions } from './QuickOptions';
import {
  ALL,
  dayText,
  getDatePickerQuickRange,
  getMatchingQuickOption,
  normalizeDatePickerMaxDate,
  normalizeDatePickerMinDate,
  YESTERDAY,
} from './quickRanges';

interface DatePickerProps {
  datePickerOpen: boolean;
  /** Called after OK has handed over the range, and when the sheet is left without it. */
  onClose: () => void;
  /** Given two days written "YYYY-MM-DD", both "" for no limit, and the name of their quick option. */
  onDateRangeConfirm: (startDate: string, endDate: string, label: string) => void;
  /** Told the name of a pressed quick option, and "" after a pick in the calendar. */
  onTabChange?: (label: string) => void;
  /** The screen's current range. */
  initialStartDate?: string;
  initialEndDate?: string;
  /** False opens the sheet as it was left, without looking at the screen's range. */
  enableInitialDateEcho?: boolean;
  minDate?: string;
  maxDate?: Date;
  title?: string;
  showQuickOptions?: boolean;
  visibleQuickOptionIndexes?: readonly number[];
  /** False keeps the screen's range when the sheet is left without OK. */
  clearOnClose?: boolean;
  /** A message refuses the range. */
  validateDateRange?: (startDate: string, endDate: string) => string | undefined;
  onValidationError?: (message: string) => void;
}

interface Range {
  /** The marked quick option, or -1. */
  option: number;
  start: string;
  end: string;
  /** The first day is picked, and `end` stands in for the second. */
  isHalf?: boolean;
}

function quickRange(option: number, maxDate?: Date): Range {
  const range = getDatePickerQuickRange(option, dayjs(), maxDate);
  return {
    option,
    start: range ? dayText(range.startDate) : '',
    end: range ? dayText(range.endDate) : '',
  };
}

/** The bottom sheet in which the range of a filter is picked. */
export function DatePicker({
  datePickerOpen,
  onClose,
  onDateRangeConfirm,
  onTabChange,
  initialStartDate = '',
  initialEndDate = '',
  enableInitialDateEcho = true,
  minDate,
  maxDate,
  title,
  showQuickOptions = true,
  visibleQuickOptionIndexes,
  clearOnClose = true,
  validateDateRange,
  onValidationError,
}: DatePickerProps) {
  const { t } = useTranslation('common');
  const locale = LOCALES_MAPS[useAppSelector(selectLanguage)] ?? 'en';
  const [reference] = useState(() => new Date());

  const rangeOfScreen = (whenMissing: number): Range => {
    if (!initialStartDate || !initialEndDate) return quickRange(whenMissing, maxDate);
    const [start, end] = [dayText(dayjs(initialStartDate)), dayText(dayjs(initialEndDate))];
    return { option: getMatchingQuickOption(start, end, maxDate), start, end };
  };
  const [range, setRange] = useState(() => rangeOfScreen(YESTERDAY));
  const { option, start, end, isHalf } = range;

  // Each opening, and each new range of the screen while open, starts from that range.
  const occasion =
    datePickerOpen && enableInitialDateEcho && `${initialStartDate} ${initialEndDate}`;
  const [lastOccasion, setLastOccasion] = useState<string | false>(false);
  if (occasion !== lastOccasion) {
    setLastOccasion(occasion);
    if (occasion !== false) setRange(rangeOfScreen(ALL));
  }

  const names: string[] = t('datePicker.quick', { returnObjects: true });

  const press = (index: number) => {
    setRange(quickRange(index, maxDate));
    onTabChange?.(names[index] ?? '');
  };
  const pick = (first: string, second: string) => {
    const today = dayText(new Date());
    // Until the second press the range runs to today, or is the one day when that lies ahead.
    const last = second || (first > today ? first : today);
    setRange({
      option: getMatchingQuickOption(first, last, maxDate),
      start: first,
      end: last,
      isHalf: !second,
    });
    onTabChange?.('');
  };
  const confirm = () => {
    const problem = validateDateRange?.(start, end);
    if (problem) {
      onValidationError?.(problem);
      return;
    }
    onDateRangeConfirm(start, end, names[option] ?? '全部');
    onClose();
  };
  const leave = () => {
    onClose();
    if (clearOnClose) onDateRangeConfirm('', '', '');
  };

  return (
    <CustomActionsheet
      isOpen={datePickerOpen}
      onClose={leave}
      title={title ?? t('datePicker.title')}
      useBottomSafeArea={false}
      isShowContentPadding={false}
    >
      <SheetScrollView contentContainerClassName="gap-4 px-4 pt-4">
        {showQuickOptions && (
          <QuickOptions
            names={names}
            indexes={visibleQuickOptionIndexes}
            marked={option}
            minDate={minDate}
            maxDate={maxDate}
            onPress={press}
          />
        )}
        <View className="flex-row flex-wrap justify-between gap-x-4 gap-y-2">
          <Day caption={t('datePicker.startLabel')} text={start || t('datePicker.selectStart')} />
          <Day caption={t('datePicker.endLabel')} text={end || t('datePicker.selectEnd')} />
        </View>
        <Calendar
          start={start}
          end={isHalf ? '' : end}
          min={normalizeDatePickerMinDate(minDate)}
          max={normalizeDatePickerMaxDate(maxDate)}
          reference={reference}
          locale={locale}
          onChange={pick}
        />
      </SheetScrollView>
      <Footer className="flex-row gap-2.5">
        <Button className="h-12 flex-1 bg-background-100" onPress={leave}>
          <ButtonText className="text-base font-bold text-text-900">
            {t('datePicker.cancel')}
          </ButtonText>
        </Button>
        <Button className="h-12 flex-1" onPress={confirm}>
          <ButtonText className="text-base font-bold">{t('datePicker.ok')}</ButtonText>
        </Button>
      </Footer>
    </CustomActionsheet>
  );
}

function Day({ caption, text }: { caption: string; text: string }) {
  return (
    <View className="gap-1">
      <Text className="text-xs text-text-700">{caption}</Text>
      <Text className="text-base font-medium text-text-700">{text}</Text>
    </View>
  );
}
