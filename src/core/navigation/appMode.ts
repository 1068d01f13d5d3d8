import { storage } from '@/platform/storage';

const KEY = 'app_mode';

/** "user" shows the customer's tabs, "ib" the introducing broker's. */
export type AppMode = 'user' | 'ib';

/** The stored mode as it stands; "user" without one. */
export async function getCurrentAppMode(): Promise<string> {
  return (await storage.getItem(KEY).catch(() => null)) || 'user';
}

export async function switchAppMode(mode: AppMode): Promise<void> {
  await storage.setItem(KEY, mode).catch(() => {});
}

export const shouldEnterIBMode = async (): Promise<boolean> => (await getCurrentAppMode()) === 'ib';
