import type { ComponentProps } from 'react';
import { useTranslation } from 'react-i18next';

import { DateRangeButton } from '@/components/forms/DateRangeButton';

/** The days of a filter, in a box beside others. */
export function DatesField(
  filter: Pick<ComponentProps<typeof DateRangeButton>, 'range' | 'onChange' | 'clearOnClose'> & {
    placeholder?: string;
  },
) {
  const { t } = useTranslation('qelRelease', { keyPrefix: 'datePicker' });
  return (
    <DateRangeButton
      placeholder={`${t('startDate')} - ${t('endDate')}`}
      glyph="date-icon"
      className="min-h-12 flex-1 justify-between rounded-lg border border-border-200 bg-background-0 px-3"
      {...filter}
    />
  );
}
