/*
 * Holds the state of the export sheet: the chosen copies, whether the sheet is open, and the
 * export under way. The choice goes to useReportExport together with the ways to send it, to count
 * its records and to change its dates. Sending and counting both pass through toExportFilter, so
 * the count is about the same copies as the file.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { NO_DATES, periodOf, type DateRange } from '@/components/forms/dateRange';
import {
  exportMyShareAndInviteSum,
  getSharedQelCopies,
  type SharedCopiesFilter,
} from '@/core/api/smartCopySharesApi';
import { useReportExport } from '@/shared/exports/useReportExport';

/** Which copies a file lists. */
interface ExportChoice {
  type: 1 | 2 | 3;
  m_status: 1 | 2 | 3;
  /** When the copies were started. */
  range: DateRange;
}

const FIRST_CHOICE: ExportChoice = { type: 3, m_status: 1, range: NO_DATES };

/** As the server takes it; without both days there is no limit. */
function toExportFilter({ range, ...filter }: ExportChoice): SharedCopiesFilter {
  const { start_time, end_time } = periodOf(range);
  // The start alone decides, so both days are sent or neither.
  return start_time === ''
    ? filter
    : { ...filter, copy_created_start: start_time, copy_created_end: end_time };
}

/** Has the server make a file of what copies of others earn the member. */
export function useEarningsExport() {
  const { t } = useTranslation('qelRecommend', { keyPrefix: 'downloadExport' });
  const [choice, setChoice] = useState(FIRST_CHOICE);
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  const { isExporting, start, sheets } = useReportExport({
    filters: choice,
    send: (choice) => exportMyShareAndInviteSum(toExportFilter(choice)),
    count: (choice) =>
      getSharedQelCopies(
        { ...toExportFilter(choice), page: 1, page_size: 10 },
        { isBackground: true },
      ),
    rangeOf: ({ range }) => ({ startDate: range.start, endDate: range.end }),
    // The label is emptied with the new dates, so that the one of the old range does not stay
    // beside them.
    withRange: (choice, { startDate, endDate }) => ({
      ...choice,
      range: { start: startDate, end: endDate, label: '' },
    }),
    onSubmitted: close,
    onLimitExceeded: close,
    failureText: t('exportFailedRetry'),
  });
  return {
    choice,
    // Merges into the latest choice, so two parts set before the next render both hold.
    choose: (part: Partial<ExportChoice>) => setChoice((choice) => ({ ...choice, ...part })),
    isOpen,
    open: () => setOpen(true),
    close,
    isExporting,
    // The wrapper keeps the event of a press from reaching start as an argument.
    start: () => start(),
    sheets,
  };
}

export type EarningsExport = ReturnType<typeof useEarningsExport>;
