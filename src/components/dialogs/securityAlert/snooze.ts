import dayjs from 'dayjs';

import { parseRecord } from '@/core/records';
import type { UserInfo } from '@/core/types';
import { storage } from '@/platform/storage';

type UserId = UserInfo['id'];

export const SECURITY_ALERT_SNOOZE_STORAGE_KEY = 'SECURITY_ALERT_SNOOZE_V1';

export const getLocalDateYmd = (): string => dayjs().format('YYYY-MM-DD');

/** The day of each member's last snooze; empty when what is stored cannot be read. */
export async function readSecurityAlertSnoozeMap(): Promise<Record<string, unknown>> {
  return parseRecord(await storage.getItem(SECURITY_ALERT_SNOOZE_STORAGE_KEY).catch(() => null));
}

export async function isUserSecurityAlertSnoozedToday(userId?: UserId): Promise<boolean> {
  if (!userId) return false;
  return (await readSecurityAlertSnoozeMap())[userId] === getLocalDateYmd();
}

export async function writeSecurityAlertSnoozeForUser(userId: UserId, date: string): Promise<void> {
  const map = { ...(await readSecurityAlertSnoozeMap()), [userId]: date };
  await storage.setItem(SECURITY_ALERT_SNOOZE_STORAGE_KEY, JSON.stringify(map));
}
