import type { TFunction } from 'i18next';
import { useTranslation } from 'react-i18next';

import { Toast } from '@/core/toast';

import { DateField } from './DateField';
import { validateCommissionDetailsCloseDateRange, type Days } from './dateRules';

const FAULTS = {
  required: 'tradeFilter.closeDateRequired',
  differentMonth: 'tradeFilter.closeDateSameMonth',
} as const;

/** Says what is wrong with the days on which trades were closed. */
export function closingFault({ start, end }: Days, t: TFunction<'ibReport'>): string | undefined {
  const fault = validateCommissionDetailsCloseDateRange(start, end);
  return fault ? t(FAULTS[fault]) : undefined;
}

/** Today, yesterday, this month and the last one: no other quick choice lies within one month. */
const WITHIN_A_MONTH = [1, 2, 5, 6];

interface ClosingDaysProps {
  heading: string;
  placeholder: string;
  days: Days;
  onChange: (days: Days) => void;
}

/** The field for the days on which trades were closed. */
export function ClosingDays({ heading, placeholder, days, onChange }: ClosingDaysProps) {
  const { t } = useTranslation('ibReport');
  return (
    <DateField
      heading={heading}
      title={heading}
      placeholder={placeholder}
      range={{ ...days, label: '' }}
      maxDate={new Date()}
      visibleQuickOptionIndexes={WITHIN_A_MONTH}
      clearOnClose={false}
      validateDateRange={(start, end) => closingFault({ start, end }, t)}
      onValidationError={Toast.error}
      onChange={({ start, end }) => onChange({ start, end })}
    />
  );
}
