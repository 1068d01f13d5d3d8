import { storage } from '@/platform/storage';

import { parseRecord } from './records';

const KEY = 'uuid_referrer_mapping';

const readMapping = async () => parseRecord(await storage.getItem(KEY));

/** Each save writes the whole mapping, so that one must not begin before the last has ended. */
let lastSave = Promise.resolve();

/** Remembers who brought the user to a copy product, for a subscription made there later. */
export function saveUuidReferrerMapping(
  uuid: string | null | undefined,
  code: string | null | undefined,
): Promise<void> {
  if (!uuid || !code) return lastSave;
  lastSave = lastSave
    .then(async () =>
      storage.setItem(KEY, JSON.stringify({ ...(await readMapping()), [uuid]: code })),
    )
    // The subscription then goes without the code.
    .catch(() => {});
  return lastSave;
}

export async function getReferrerCodeFromStorage(
  uuid: string | null | undefined,
): Promise<string | undefined> {
  if (!uuid) return undefined;
  await lastSave;
  const mapping = await readMapping().catch(() => ({}));
  // An id out of a link can be a word that every object answers to.
  const code = Object.entries(mapping).find(([id]) => id === uuid)?.[1];
  return typeof code === 'string' && code ? code : undefined;
}
