/** The pages of the broker's sites whose links open the installed app, wherever in the address they stand. */
export const LINK_PATHS = {
  register: '/login/register',
  smartCopyTrading: '/copy-trading/qel-copy',
  standardMT4MT5: '/copy-trading/in-platform-copy',
  spanPlatform: '/copy-trading/out-platform-copy',
  pamm: '/pamm/pamm-signal',
} as const;

/** All links to this host are invitations. Empty in a build without short links. */
export const SHORT_LINK_HOST: string = (
  process.env.EXPO_PUBLIC_SHORT_LINK_HOST ?? ''
).toLowerCase();

const linkHosts: string = process.env.EXPO_PUBLIC_LINK_HOSTS ?? '';
export const SITE_HOSTS = linkHosts
  .toLowerCase()
  .split(',')
  .filter((host) => host && host !== SHORT_LINK_HOST);

export const OWN_HOSTS = [...SITE_HOSTS, ...(SHORT_LINK_HOST ? [SHORT_LINK_HOST] : [])];

/** Whether the system gives the link to this app. */
export function opensThisApp(link: string): boolean {
  const [, host = '', path = ''] = /^https:\/\/([^/?#]*)([^?#]*)/i.exec(link) ?? [];
  const name = host.toLowerCase();
  if (!OWN_HOSTS.includes(name)) return false;
  return (
    name === SHORT_LINK_HOST || Object.values(LINK_PATHS).some((known) => path.includes(known))
  );
}
