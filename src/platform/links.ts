import * as Linking from 'expo-linking';
import { Platform } from 'react-native';

import { opensThisApp } from './appLinks';

/** The link that opened the app. */
export const getLaunchUrl = (): Promise<string | null> => Linking.getInitialURL();

/** Hears the links that arrive while the app runs. Returns the way to end it. */
export function onLinkOpened(listener: (url: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}

/** Android would lead such a link back into the app. False if there is no browser to name. */
async function openInBrowser(url: string): Promise<boolean> {
  const { getCustomTabsSupportingBrowsersAsync, openBrowserAsync } =
    await import('expo-web-browser');
  const { preferredBrowserPackage } = await getCustomTabsSupportingBrowsersAsync();
  if (!preferredBrowserPackage) return false;
  await openBrowserAsync(url, { browserPackage: preferredBrowserPackage });
  return true;
}

/** Opens an outside address in the system. */
export async function openOutside(url: string): Promise<void> {
  if (Platform.OS === 'android' && opensThisApp(url) && (await openInBrowser(url))) return;
  await Linking.openURL(url);
}
