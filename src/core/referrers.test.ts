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

test('keeps the codes of products that are opened at once', async () => {
  await Promise.all([saveUuidReferrerMapping('p4', 'one'), saveUuidReferrerMapping('p5', 'two')]);
  expect(await getReferrerCodeFromStorage('p4')).toBe('one');
  expect(await getReferrerCodeFromStorage('p5')).toBe('two');
});

test('a save that fails holds no later one up', async () => {
  jest.spyOn(storage, 'setItem').mockRejectedValueOnce(new Error('The phone is full'));
  await saveUuidReferrerMapping('p6', 'lost');
  await saveUuidReferrerMapping('p7', 'kept');
  expect(await getReferrerCodeFromStorage('p6')).toBeUndefined();
  expect(await getReferrerCodeFromStorage('p7')).toBe('kept');
});

test.each(['constructor', '__proto__'])('nobody has brought the user to %s', async (uuid) => {
  expect(await getReferrerCodeFromStorage(uuid)).toBeUndefined();
});

test.each(['not json', '["p1"]', '7', 'null'])('starts anew over a stored %s', async (stored) => {
  await storage.setItem(KEY, stored);
  expect(await getReferrerCodeFromStorage('p1')).toBeUndefined();
  await saveUuidReferrerMapping('p1', 'code');
  expect(JSON.parse((await storage.getItem(KEY)) ?? '')).toEqual({ p1: 'code' });
});
