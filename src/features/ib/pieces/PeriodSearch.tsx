import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { DatePicker } from '@/components/forms/DatePicker/DatePicker';
import { periodOf } from '@/components/forms/dateRange';
import { SearchField } from '@/components/forms/SearchField';
import { useOpening } from '@/components/sheets/useOpening';
import { GlyphButton } from '@/components/widgets/GlyphButton';

/** Unix seconds; "" for no limit. */
export type SearchPeriod = ReturnType<typeof periodOf>;

export const ALL_TIME: SearchPeriod = { start_time: '', end_time: '' };

interface PeriodSearchProps {
  placeholder: string;
  text: string;
  /** Called with every letter. */
  onChange: (text: string) => void;
  period: SearchPeriod;
  onPeriod: (period: SearchPeriod) => void;
}

/** Finds records by a text and by the days that they are of. */
export function PeriodSearch({ placeholder, text, onChange, period, onPeriod }: PeriodSearchProps) {
  const { t } = useTranslation('panelIb');
  const picker = useOpening();
  return (
    <View className="flex-row items-center gap-1 bg-background-0 px-3 pb-2">
      <View className="flex-1">
        <SearchField placeholder={placeholder} text={text} onChange={onChange} />
      </View>
      <GlyphButton
        glyph="daterange"
        label={t('selectDate')}
        isActive={period.start_time !== ''}
        onPress={() => picker.open()}
      />
      {picker.key > 0 && (
        <DatePicker
          key={picker.key}
          datePickerOpen={picker.isOpen}
          onClose={picker.close}
          onDateRangeConfirm={(start, end, label) => onPeriod(periodOf({ start, end, label }))}
        />
      )}
    </View>
  );
}
