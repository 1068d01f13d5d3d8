import { v4 as uuid } from 'uuid';

import { getAndroidId } from '@/platform/device';
import { storage } from '@/platform/storage';

/** The id under which the server knows this install lies under both keys, one of them misspelt for good. */
const DEVICE_ID_KEYS = ['device_id', 'deivce_id'] as const;
const UNIQUE_ID_KEY = 'DEVICE_UNIQUE_ID';

export const normalizeDeviceId = (value: unknown): string => String(value ?? '').trim();

/** The phone's own id, or one made at the first start and kept. */
export async function getUniqueId(): Promise<string> {
  try {
    const known = getAndroidId() || (await storage.getItem(UNIQUE_ID_KEY));
    if (known) return known;
    const created = uuid();
    await storage.setItem(UNIQUE_ID_KEY, created);
    return created;
  } catch {
    return uuid();
  }
}

export async function persistDeviceId(id: string): Promise<void> {
  if (id) await storage.setItems(Object.fromEntries(DEVICE_ID_KEYS.map((key) => [key, id])));
}

/** The device id for requests; null when there is none to be had. */
export async function getPersistedDeviceId(): Promise<string | null> {
  try {
    const stored = await storage.getItems(DEVICE_ID_KEYS);
    const id = normalizeDeviceId(stored.find(Boolean)) || normalizeDeviceId(await getUniqueId());
    if (stored.some((value) => value !== id)) await persistDeviceId(id);
    return id || null;
  } catch {
    return null;
  }
}
