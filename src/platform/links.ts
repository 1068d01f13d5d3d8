import * as Linking from 'expo-linking';

/** The link that opened the app. */
export const getLaunchUrl = (): Promise<string | null> => Linking.getInitialURL();

/** Hears the links that arrive while the app runs. Returns the way to end it. */
export function onLinkOpened(listener: (url: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}

/** Opens an outside address in the system. */
export const openOutside = async (url: string): Promise<void> => {
  await Linking.openURL(url);
};
