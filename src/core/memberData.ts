import { REWARDS_TOKEN_KEY } from '@/platform/rewardsTokenKey';

/** Holds the link that the member has copied in the app last. */
export const COPIED_LINK_KEY = 'copiedLink';

/** What is stored of the member who is signed in. It goes with their login. */
export const MEMBER_KEYS: readonly string[] = [
  'access_token',
  'refresh_token',
  'token_expire_at',
  'token_expire_time',
  'userInfo',
  'persist:auth',
  REWARDS_TOKEN_KEY,
  COPIED_LINK_KEY,
];

const forgetters = new Set<() => unknown>();

/**
 * For whoever keeps something of a member in memory, where it outlives their screens: names what
 * becomes of it when the login ends. The store's slices hear of that by `endsLogin`.
 */
export const forgetWithLogin = (forget: () => unknown): void => void forgetters.add(forget);

export const forgetMember = (): void => forgetters.forEach((forget) => void forget());
