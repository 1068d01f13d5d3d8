import { Platform } from 'react-native';

import type { VersionInfo } from '@/core/types';
import { getInstalledVersion } from '@/platform/device';
import { storage } from '@/platform/storage';

import {
  checkForUpdate,
  getCurrentPlatformConfig,
  setDontRemindForVersion,
  setRemindLater,
} from './updateCheck';
import { compareVersions } from './versions';

jest.mock('@/platform/device');
jest.mocked(getInstalledVersion).mockReturnValue('2.9.1');

const DAY = 24 * 60 * 60 * 1000;

beforeEach(async () => {
  jest.useFakeTimers();
  await storage.removeItems(['app_update_remind_later', 'app_update_dont_remind_version']);
});

test.each([
  ['1.2.10', '1.2.9', 1],
  ['1.2', '1.2.0', 0],
  ['2.0.0', '10.0.0', -1],
  ['1.0.0-beta', '1.0.0', 0],
  ['1.2.x', '1.2.0', 0],
  ['1. 3 .0', '1.2.9', 1],
])('%s against %s is %i', (a, b, expected) => {
  expect(compareVersions(a, b)).toBe(expected);
});

test.each([
  ['ios', 'App Store'],
  ['android', 'download'],
  ['web', 'download'],
] as const)('%s is offered the version of the %s', (system, place) => {
  const platform = jest.replaceProperty(Platform, 'OS', system);
  const offered = getCurrentPlatformConfig({ url: 'download' }, { url: 'App Store' });
  platform.restore();
  expect(offered).toEqual({ url: place });
});

const url = 'https://store.example/app';

const isOffered = async (ver: string | undefined, must_new = '0') =>
  (await checkForUpdate({ ver, must_new, url })).shouldShowDialog;

test('offers newer versions alone, and forces only when told to in so many words', async () => {
  expect(await isOffered('2.10.0')).toBe(true);
  expect(await isOffered('2.9.1', '1')).toBe(false);
  expect(await isOffered(undefined, '1')).toBe(false);
  const isForced = async (offer: VersionInfo) =>
    (await checkForUpdate({ ver: '3.0', ...offer })).isForceUpdate;
  expect(await isForced({ must_new: '1', url })).toBe(true);
  expect(await isForced({ must_new: 1, url })).toBe(false);
  // Nobody could follow it.
  expect(await isForced({ must_new: '1', url: '' })).toBe(false);
  expect(await checkForUpdate(undefined)).toEqual({
    needUpdate: false,
    isForceUpdate: false,
    versionInfo: null,
    shouldShowDialog: false,
  });
});

test('"Cancel" holds every offer back for a day, but no forced one', async () => {
  await setRemindLater();
  expect(await isOffered('2.10.0')).toBe(false);
  expect(await isOffered('3.0.0')).toBe(false);
  expect(await isOffered('3.0.0', '1')).toBe(true);

  jest.setSystemTime(Date.now() + DAY);
  expect(await isOffered('2.10.0')).toBe(true);

  await storage.setItem('app_update_remind_later', 'later');
  expect(await isOffered('2.10.0')).toBe(true);
});

test('a muted version stays muted, a newer one is offered', async () => {
  await setDontRemindForVersion('2.10.0');
  expect(await isOffered('2.10.0')).toBe(false);
  expect(await isOffered('2.10.1')).toBe(true);
});
