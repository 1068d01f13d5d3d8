import type { AttributionSdk } from '@/platform/attribution.types';

import { env } from '../environment';

/** Null in a build that leaves the attribution service out. */
export const loadAttributionSdk = async (): Promise<AttributionSdk | null> =>
  env ? null : (await import('@/platform/attribution')).attribution;

/** Tells the attribution service which member uses this install. */
export async function setAppsFlyerUserId(id: string | number): Promise<void> {
  try {
    (await loadAttributionSdk())?.setUserId(String(id));
  } catch {
    // The service only counts; nothing in the app waits for it.
  }
}
