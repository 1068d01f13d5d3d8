import { storage } from '@/platform/storage';

import { parseRecord } from './records';

const KEY = 'pendingNavigation_afterLogin';

/** A copy product; the copy hub has a tab for each. */
export type FollowType = 'QEL' | 'OriginPlatform' | 'SpanPlatform' | 'PAMM';

export type ProductScreen =
  'signalDetail' | 'originPlatformSignalDetails' | 'spanPlatformSignalDetails' | 'pammDetail';

type Id = string | number;

interface PendingParams {
  id?: Id;
  pammId?: Id;
  uuid?: Id;
  referrer_code?: string | null;
  /** The tab of the copy hub. */
  type?: string;
}

/** The screen to open once the visitor has signed in. At most one waits. */
export interface PendingNavigation {
  screen: ProductScreen | 'followTradePage';
  params: PendingParams;
  /** The tab of the copy hub that lies beneath a product. */
  followType?: FollowType;
}

/**
 * What waits for the sign-in; null when nothing does, and an empty record when the stored text
 * cannot be read. The sign-in screens ask before they store the tokens, since the entry is
 * consumed as soon as the member is signed in.
 */
export async function readPendingNavigation(): Promise<Partial<PendingNavigation> | null> {
  const text = await storage.getItem(KEY).catch(() => null);
  return text ? parseRecord(text) : null;
}

/** A failure to store costs the visitor the way back, never the navigation at hand. */
export const writePendingNavigation = (entry: PendingNavigation): Promise<void> =>
  storage.setItem(KEY, JSON.stringify(entry)).catch(() => {});

export const removePendingNavigation = (): Promise<void> => storage.removeItem(KEY).catch(() => {});
