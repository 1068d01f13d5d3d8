import { useState } from 'react';

import { useForm } from '@/components/forms/useForm';
import { useLoaded } from '@/components/lists/useLoaded';
import { failureMessage, isLoginExpired, isTold } from '@/core/http/envelope';
import { i18n } from '@/core/i18n';
import { Toast } from '@/core/toast';

import {
  formatReportExportCount,
  getAdjustedExportCountText,
  getReportListTotal,
  normalizeReportDateText,
  readExceededLimits,
  type ExceededLimits,
  type ExportRange,
} from './exportLimits';

interface ExportReply {
  module_name?: string;
  /** The same file is being made already. */
  duplicate?: boolean;
}

interface ReportExportOptions<Filters> {
  /** What the report shows now; plain data. */
  filters: Filters;
  /** Asks for the file, with `isBackground`. */
  send: (filters: Filters) => Promise<{ data?: ExportReply | null }>;
  /** Asks for the first ten rows of the report, with `isBackground`, to learn how many there are. */
  count: (filters: Filters) => Promise<unknown>;
  /** The days that the file is about. */
  rangeOf: (filters: Filters) => ExportRange;
  withRange: (filters: Filters, range: ExportRange) => Filters;
  /** Hold when the server names no limits; 0 is none. */
  maxExportDays?: number;
  maxTotal?: number;
  /** Closes the sheet of filters from which the export was started. */
  onSubmitted?: () => void;
  /** Does the same where the limits are told of in its place. */
  onLimitExceeded?: () => void;
  /** Says that the file is being made already. Without it the export counts like any other. */
  onDuplicate?: () => void;
  /** For a failure without a message. */
  failureText?: string;
}

type Outcome<Filters> = (
  | { type: 'submitted'; moduleName: string }
  | { type: 'limitExceeded'; filters: Filters; limits: ExceededLimits }
) & {
  /** Closes the sheet from which the file was asked for, but not one opened since. */
  closeAsker?: () => void;
};

/**
 * Has the server make a file of a report. `ReportExportSheets` shows what became of it: where to find
 * the file, or which limit it went beyond, with the choice of a shorter range.
 */
export function useReportExport<Filters>({
  filters,
  send,
  count,
  rangeOf,
  withRange,
  maxExportDays = 0,
  maxTotal = 10_000_000,
  onSubmitted,
  onLimitExceeded,
  onDuplicate,
  failureText = i18n.t('ibMine:downloadCenterPage.status.failed'),
}: ReportExportOptions<Filters>) {
  const [outcome, setOutcome] = useState<Outcome<Filters>>();
  const [isOpen, setOpen] = useState(false);
  /** The range that is to replace the refused one. */
  const [picked, setPicked] = useState<ExportRange>();

  const request = useForm({
    initial: { filters, onSubmitted, onLimitExceeded },
    async submit({ filters, onSubmitted, onLimitExceeded }): Promise<Outcome<Filters> | undefined> {
      try {
        const { data } = await send(filters);
        if (data?.duplicate && onDuplicate) return undefined;
        return {
          type: 'submitted',
          moduleName: data?.module_name ?? '',
          closeAsker: onSubmitted,
        };
      } catch (failure) {
        const limits = readExceededLimits(failure, { maxExportDays, maxTotal });
        if (!limits) throw failure;
        return { type: 'limitExceeded', filters, limits, closeAsker: onLimitExceeded };
      }
    },
    onDone(outcome) {
      if (!outcome) return onDuplicate?.();
      setOutcome(outcome);
      setPicked(undefined);
      setOpen(true);
      outcome.closeAsker?.();
    },
    // Whoever has turned to another report meanwhile hears of it there.
    onMissed(outcome) {
      if (!outcome) return;
      if (outcome.type === 'submitted') Toast.success(i18n.t('ibReport:exportSubmitted.title'));
      else Toast.warning(i18n.t('ibReport:exportLimit.warning'));
    },
    onFailure(failure) {
      if (isLoginExpired(failure) || isTold(failure)) return;
      Toast.error(failureMessage(failure) ?? failureText);
    },
  });

  function start(next = filters): void {
    request.set({ filters: next, onSubmitted, onLimitExceeded });
    request.submit();
  }

  const refused = outcome?.type === 'limitExceeded' ? outcome : undefined;
  const isCounted = refused?.limits.exceeds === 'rows';
  const recount = useLoaded(
    isOpen && isCounted && picked ? [withRange(refused.filters, picked)] : null,
    async ([filters]) => ({ data: getReportListTotal(await count(filters)) }),
  );

  const { startDate, endDate } = refused
    ? rangeOf(refused.filters)
    : { startDate: '', endDate: '' };
  return {
    isExporting: request.isBusy,
    /** Exports what the report shows, or would show with these filters. */
    start,
    /** The filters of the refused export. */
    refusedFilters: refused?.filters,
    sheets: {
      isOpen,
      close: () => setOpen(false),
      moduleName: outcome?.type === 'submitted' ? outcome.moduleName : undefined,
      refusal: refused && {
        ...refused.limits,
        range: {
          startDate: normalizeReportDateText(startDate),
          endDate: normalizeReportDateText(endDate),
        },
      },
      picked,
      pick: setPicked,
      adjustedCountText:
        isCounted && !picked
          ? formatReportExportCount(refused.limits.total ?? NaN)
          : getAdjustedExportCountText(recount.data),
      isCounting: recount.status === 'loading',
      isExporting: request.isBusy,
      confirm() {
        if (!refused || !picked) return;
        setOpen(false);
        start(withRange(refused.filters, picked));
      },
    },
  };
}

export type ExportSheets = ReturnType<typeof useReportExport>['sheets'];
