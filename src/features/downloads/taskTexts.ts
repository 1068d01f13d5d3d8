import dayjs from 'dayjs';

import type { StatusTone } from '@/components/widgets/StatusBadge';
import type { DownloadCenterTask } from '@/core/api/ibApi';
import { i18n } from '@/core/i18n';

import { isDownloadCenterProgressStatus } from './downloadTasks';

const NOTHING = '--';
const UNITS = ['KB', 'MB', 'GB'];

type Value = number | string | null | undefined;

/** Nothing and blanks are no number, not even 0. */
const toNumber = (value: Value): number => (String(value ?? '').trim() ? Number(value) : NaN);

export function formatFileSize(value: Value): string {
  let size = toNumber(value);
  if (!(size >= 0)) return NOTHING;
  if (size < 1024) return `${size} B`;
  let unit = -1;
  do {
    size /= 1024;
    unit++;
  } while (size >= 1024 && unit < UNITS.length - 1);
  return `${size.toFixed(2)} ${UNITS[unit]}`;
}

/** The server gives times in seconds or in milliseconds, which no time of this century leaves open. */
const LEAST_MILLISECONDS = 100_000_000_000;

export function formatTimestamp(value: Value): string {
  const time = toNumber(value);
  if (!(time > 0)) return NOTHING;
  return dayjs(time < LEAST_MILLISECONDS ? time * 1000 : time).format('YYYY-MM-DD HH:mm:ss');
}

export function getStatusText({ status, download_progress }: DownloadCenterTask): {
  text: string;
  tone: StatusTone;
} {
  if (Number(status) === 3) {
    return { text: i18n.t('ibMine:downloadCenterPage.status.failed'), tone: 'error' };
  }
  if (!isDownloadCenterProgressStatus(status)) {
    return { text: i18n.t('ibMine:downloadCenterPage.status.success'), tone: 'muted' };
  }
  const progress = Math.round(Math.min(100, Math.max(0, toNumber(download_progress) || 0)));
  return {
    text: i18n.t('ibMine:downloadCenterPage.status.progress', { progress }),
    tone: 'warning',
  };
}
