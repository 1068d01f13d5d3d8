import { storage } from '@/platform/storage';

import { parseRecord } from './records';

const KEY = 'uuid_referrer_mapping';

const readMapping = async () => parseRecord(await storage.getItem(KEY)) as Record<string, string>;

/** Remembers who brought the user to a copy product, for a subscription made there later. */
export async function saveUuidReferrerMapping(
  uuid: string | null | undefined,
  code: string | null | undefined,
): Promise<void> {
  if (!uuid || !code) return;
  try {
    await storage.setItem(KEY, JSON.stringify({ ...(await readMapping()), [uuid]: code }));
  } catch {
    // The subscription then goes without the code.
  }
}

export async function getReferrerCodeFromStorage(
  uuid: string | null | undefined,
): Promise<string | undefined> {
  if (!uuid) return undefined;
  const mapping = await readMapping().catch(() => ({}) as Record<string, string>);
  return mapping[uuid] || undefined;
}
