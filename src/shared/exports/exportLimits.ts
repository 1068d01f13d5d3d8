import dayjs from 'dayjs';

import { readAmount } from '@/core/format/amount';
import { isEnvelope } from '@/core/http/envelope';
import { isRecord } from '@/core/records';

/** Days written "YYYY-MM-DD"; "" for none. */
export interface ExportRange {
  startDate: string;
  endDate: string;
}

/** The data of a refused export. */
export interface ExportLimits {
  /** The rows that the file would have; only of a refusal for their number. */
  total?: unknown;
  max_total?: unknown;
  max_export_days?: unknown;
}

/** What a refused export went beyond, and what the next one has to keep to. */
export interface ExceededLimits {
  exceeds: 'rows' | 'days';
  total?: number;
  maxTotal: number;
  /** 0 is no limit. */
  maxExportDays: number;
}

/** Nothing is no number, not even 0. */
const toNumber = (value: unknown): number => readAmount(value)?.toNumber() ?? NaN;

/** Lists give times along with their days. */
export const normalizeReportDateText = (text?: string | null): string =>
  (text ?? '').split(' ', 1)[0] ?? '';

/** Both days count, in whatever order they come; 0 when one is missing. */
export function getReportInclusiveDays(start?: string, end?: string): number {
  const first = dayjs(normalizeReportDateText(start) || null).startOf('day');
  const last = dayjs(normalizeReportDateText(end) || null).startOf('day');
  if (!first.isValid() || !last.isValid()) return 0;
  // A day on which the clocks change is not 24 hours long.
  return Math.round(Math.abs(last.diff(first, 'day', true))) + 1;
}

interface Evaluated extends ExportRange {
  total?: unknown;
  config: ExportLimits;
}

/** Which limits an export would go beyond. One that is missing, or not above 0, does not hold. */
export function evaluateReportExportLimit({ startDate, endDate, total, config }: Evaluated) {
  const goesBeyond = (value: number, limit: unknown) =>
    toNumber(limit) > 0 && value > toNumber(limit);
  const days = getReportInclusiveDays(startDate, endDate);
  const exceedsDays = goesBeyond(days, config.max_export_days);
  const exceedsTotal = goesBeyond(toNumber(total), config.max_total);
  return { days, exceedsDays, exceedsTotal, canExport: !exceedsDays && !exceedsTotal };
}

/** Chinese in every language: the texts have no word for it. */
const ROWS = '条';

export function formatReportExportCount(count: number | string): string {
  const number = Number(count);
  return Number.isFinite(number) ? `${number.toLocaleString()} ${ROWS}` : '';
}

export const getAdjustedExportCountText = (count: number | null | undefined): string =>
  count === null || count === undefined ? '' : formatReportExportCount(count);

/** How many rows a list has in all; the endpoints put it in three places. */
export function getReportListTotal(reply: unknown): number | null {
  const { data, total } = isRecord(reply) ? reply : {};
  const { total: ofData, total_data } = isRecord(data) ? data : {};
  const places = [ofData, total, isRecord(total_data) ? total_data.total : undefined];
  const totals = places.filter((place) => place !== undefined).map((place) => toNumber(place || 0));
  return totals.find(Number.isFinite) ?? null;
}

/** The server's words about a rejected request, whatever the HTTP status that they came with. */
function replyOf(failure: unknown): unknown {
  const response = isRecord(failure) ? failure.response : undefined;
  return (isRecord(response) && response.data) || failure;
}

/** Nothing for a refusal that names no limit, or for any other failure. */
export function readExceededLimits(
  failure: unknown,
  defaults: Pick<ExceededLimits, 'maxTotal' | 'maxExportDays'>,
): ExceededLimits | undefined {
  const reply = replyOf(failure);
  if (!isRecord(reply) || Number(reply.code) !== 500) return undefined;
  const data: ExportLimits = isRecord(reply.data) ? reply.data : {};
  const total = toNumber(data.total);
  const isByRows = Number.isFinite(total);
  const isNamed = isByRows || toNumber(data.max_export_days) > 0 || toNumber(data.max_total) > 0;
  // A server in trouble answers with the same number.
  if (!isEnvelope(failure) && !isNamed) return undefined;

  const maxTotal = toNumber(data.max_total) || defaults.maxTotal;
  const maxExportDays = toNumber(data.max_export_days) || defaults.maxExportDays;
  if (isByRows) return { exceeds: 'rows', total, maxTotal, maxExportDays };
  return maxExportDays > 0 ? { exceeds: 'days', maxTotal, maxExportDays } : undefined;
}
