import { storage } from '@/platform/storage';

import { getReferrerCodeFromStorage, saveUuidReferrerMapping } from './referrers';

const KEY = 'uuid_referrer_mapping';

test('keeps the latest code of each product', async () => {
  await saveUuidReferrerMapping('p1', 'first');
  await saveUuidReferrerMapping('p2', 'other');
  await saveUuidReferrerMapping('p1', 'second');
  await saveUuidReferrerMapping('p1', '');
  await saveUuidReferrerMapping(null, 'nobody');

  expect(await getReferrerCodeFromStorage('p1')).toBe('second');
  expect(await getReferrerCodeFromStorage('p2')).toBe('other');
  expect(await getReferrerCodeFromStorage('p3')).toBeUndefined();
});

test.each(['not json', '["p1"]', '7', 'null'])('starts anew over a stored %s', async (stored) => {
  await storage.setItem(KEY, stored);
  expect(await getReferrerCodeFromStorage('p1')).toBeUndefined();
  await saveUuidReferrerMapping('p1', 'code');
  expect(JSON.parse((await storage.getItem(KEY)) ?? '')).toEqual({ p1: 'code' });
});
