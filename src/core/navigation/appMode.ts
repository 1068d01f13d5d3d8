import { storage } from '@/platform/storage';

import { forgetWithLogin } from '../memberData';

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
forgetWithLogin(() => switchAppMode('user'));

export const shouldEnterIBMode = async (): Promise<boolean> => (await getCurrentAppMode()) === 'ib';

/** The side that the routes of the main stack show, or that lies beneath them. */
const sideOf = (routes: readonly { name: string }[]): AppMode | undefined => {
  const tabs = routes.findLast(({ name }) => name === 'homeTabs' || name === 'IBAppMain');
  return tabs && (tabs.name === 'IBAppMain' ? 'ib' : 'user');
};

/** Has the next start open the side that was on screen last, by whatever way it came there. */
export function createSideMemory() {
  let last: AppMode | undefined;
  return function remember(state: { routes: readonly { name: string }[] } | undefined): void {
    const side = sideOf(state?.routes ?? []);
    if (side && side !== last) void switchAppMode(side);
    last = side ?? last;
  };
}
