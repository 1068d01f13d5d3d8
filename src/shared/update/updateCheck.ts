import { Platform } from 'react-native';

import { getVersion, isGoogle } from '@/core/environment';
import type { VersionInfo } from '@/core/types';
import { getInstalledVersion } from '@/platform/device';
import { openOutside } from '@/platform/links';
import { storage } from '@/platform/storage';

import { compareVersions } from './versions';

const REMIND_LATER_KEY = 'app_update_remind_later';
const MUTED_VERSION_KEY = 'app_update_dont_remind_version';
const REMIND_LATER_PERIOD = 24 * 60 * 60 * 1000;

/** The version that members know the app by. */
export const getDisplayVersion = (): string => getInstalledVersion() ?? getVersion();

interface UpdateCheck {
  needUpdate: boolean;
  isForceUpdate: boolean;
  versionInfo: VersionInfo | null;
  shouldShowDialog: boolean;
}

/** The version that is offered to this build: each store has one of its own. */
export const getCurrentPlatformConfig = (
  android?: VersionInfo,
  ios?: VersionInfo,
  google?: VersionInfo,
): VersionInfo | undefined => {
  if (Platform.OS === 'ios') return ios;
  return isGoogle ? google : android;
};

async function isPutOff(version: string): Promise<boolean> {
  try {
    const [muted, later] = await storage.getItems([MUTED_VERSION_KEY, REMIND_LATER_KEY]);
    return muted === version || Date.now() - parseInt(later ?? '', 10) < REMIND_LATER_PERIOD;
  } catch {
    return false;
  }
}

/** Whether the installed app is older than the offered version, and whether to say so now. */
export async function checkForUpdate(versionInfo?: VersionInfo | null): Promise<UpdateCheck> {
  const version = versionInfo?.ver ?? '';
  const needUpdate = compareVersions(getDisplayVersion(), version) === -1;
  // Nobody gets past a forced one without a place to have it from.
  const isForceUpdate = versionInfo?.must_new === '1' && getAppStoreUrl(versionInfo) !== '';
  return {
    needUpdate,
    isForceUpdate,
    versionInfo: versionInfo ?? null,
    shouldShowDialog: needUpdate && (isForceUpdate || !(await isPutOff(version))),
  };
}

const store = (key: string, value: string): Promise<void> =>
  storage.setItem(key, value).catch(() => {});

export const setRemindLater = (): Promise<void> => store(REMIND_LATER_KEY, String(Date.now()));

export const setDontRemindForVersion = (version: string): Promise<void> =>
  store(MUTED_VERSION_KEY, version);

export const getAppStoreUrl = (versionInfo?: VersionInfo | null): string => versionInfo?.url ?? '';

/** Opens the place where the offered version can be had. */
export async function handleUpdate(versionInfo?: VersionInfo | null): Promise<void> {
  const url = getAppStoreUrl(versionInfo);
  if (url) await openOutside(url).catch(() => {});
}
