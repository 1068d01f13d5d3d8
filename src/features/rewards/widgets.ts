import type { ColorMode } from '@/components/theme/colors';

/** A page of the rewards service. */
export interface Widget {
  /** The key of what its tab says. */
  key: string;
  page: string;
  /** What the page calls dark colours. */
  darkColor?: string;
  /** Where the page gets the member's token. */
  tokenOrigin: string;
  /** Shows something without the token too. */
  isPublic?: boolean;
}

const ORIGIN = process.env.EXPO_PUBLIC_REWARDS_WIDGET_ORIGIN ?? '';
const STORE_ORIGIN = process.env.EXPO_PUBLIC_REWARDS_STORE_ORIGIN ?? '';
const OVERVIEW_PAGE = process.env.EXPO_PUBLIC_REWARDS_OVERVIEW_PAGE ?? '';
const COMMUNITY = process.env.EXPO_PUBLIC_REWARDS_COMMUNITY_ID ?? '';
const SOCIAL_TASKS = process.env.EXPO_PUBLIC_REWARDS_SOCIAL_TASK_WIDGET_ID ?? '';
const MINI_GAME = process.env.EXPO_PUBLIC_REWARDS_MINI_GAME_WIDGET_ID ?? '';

const standard = (kind: string) => ({
  page: `${ORIGIN}/${kind}/${btoa(COMMUNITY)}`,
  tokenOrigin: ORIGIN,
});
const custom = (id: string) => ({ page: `${ORIGIN}/custom-widget/${id}`, tokenOrigin: ORIGIN });

export const PARTNER_WIDGETS = [
  { key: 'vipStore', ...standard('store-widget'), darkColor: 'black' },
  { key: 'coinOverview', ...standard('currency-overview-widget') },
  { key: 'socialActivity', ...custom(SOCIAL_TASKS) },
] as const satisfies Widget[];

export const MEMBER_WIDGETS = [
  { key: 'overview', page: OVERVIEW_PAGE, tokenOrigin: ORIGIN, isPublic: true },
  {
    key: 'store',
    page: `${STORE_ORIGIN}/widgets/store/${COMMUNITY}?mode=private`,
    tokenOrigin: STORE_ORIGIN,
  },
  { key: 'socialTask', ...custom(SOCIAL_TASKS) },
  { key: 'task', ...standard('milestone-widget') },
  { key: 'miniGame', ...custom(MINI_GAME) },
  { key: 'coinRecord', ...standard('currency-overview-widget') },
] as const satisfies Widget[];

/** Lets pages scroll that would not on some Android phones. */
export const LET_SCROLL = `
const letScroll = () => {
  const scroll = 'overflow: auto; -webkit-overflow-scrolling: touch;';
  for (const element of [document.documentElement, document.body])
    if (element) element.style.cssText += scroll + 'touch-action: pan-y;';
  for (const frame of document.querySelectorAll('iframe')) frame.style.cssText += scroll;
};
setTimeout(letScroll, 100);
addEventListener('load', letScroll);`;

export function addressOf({ page, darkColor = 'dark' }: Widget, colorMode: ColorMode): string {
  const color = colorMode === 'dark' ? darkColor : 'light';
  return `${page}${page.includes('?') ? '&' : '?'}color=${color}`;
}
