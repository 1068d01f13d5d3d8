import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { getLocales } from 'expo-localization';
import { Platform } from 'react-native';

/** The Android id; nothing on other phones. */
export const getAndroidId = (): string | null =>
  Platform.OS === 'android' ? Application.getAndroidId() : null;

export const isPhysicalDevice = (): boolean => Device.isDevice;

/** The version in the installed app's manifest. */
export const getInstalledVersion = (): string | null => Application.nativeApplicationVersion;

/** Older Androids still give Indonesian the code "in" alone; in a tag it is "id" everywhere. */
export const getDeviceLanguage = (): string | null =>
  getLocales()[0]?.languageTag.split('-')[0] ?? null;
