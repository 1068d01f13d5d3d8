/** The page's address opened the app. Read at once, since the navigation rewrites it. */
const launchUrl = window.location.href;

export const getLaunchUrl = async (): Promise<string | null> => launchUrl;

/** Following a link loads the page anew. */
export const onLinkOpened =
  (_listener: (url: string) => void): (() => void) =>
  () => {};

export const openOutside = async (url: string): Promise<void> => {
  window.open(url, '_blank', 'noopener');
};
