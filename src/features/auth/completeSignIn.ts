import { setAppsFlyerUserId } from '@/core/attribution/sdk';
import { hideLoading } from '@/core/events';
import type { ApiEnvelope } from '@/core/http/envelope';
import { i18n } from '@/core/i18n';
import { NavigationService } from '@/core/navigation/NavigationService';
import { readPendingNavigation } from '@/core/pendingNavigation';
import { Toast } from '@/core/toast';
import type { AuthTokens, UserInfo } from '@/core/types';
import { store } from '@/store';
import { forceUpdateUserInfo, setToken } from '@/store/session';
import { selectToken } from '@/store/slice/AuthSlice';

/** Waits for the tokens of a new arrival; null when somebody has signed in another way meanwhile. */
export async function receiveTokens(
  request: Promise<ApiEnvelope<AuthTokens>>,
): Promise<AuthTokens | null> {
  const before = selectToken(store.getState());
  const { data } = await request;
  return selectToken(store.getState()) === before ? data : null;
}

interface Arrival {
  /** Told once the member is in. */
  greeting?: string;
  /** What this way in has to store before its screen goes. */
  settle?: () => Promise<unknown>;
  /** The attribution service learns nothing of the member. */
  isUncounted?: boolean;
}

/**
 * Lets a member in, whichever way they came. With their tokens stored they are signed in: what fails
 * after that is no failure of theirs, and keeps nothing else from happening. Gives the profile, if
 * it can be had.
 */
export async function completeSignIn(
  tokens: AuthTokens,
  { greeting, settle, isUncounted = false }: Arrival = {},
): Promise<UserInfo | undefined> {
  // What waits for the sign-in is consumed as soon as the tokens are stored.
  const pending = await readPendingNavigation();
  try {
    if (!tokens.access_token) throw new Error('The server has let the member in without a token');
    await setToken(tokens);
  } catch {
    hideLoading();
    Toast.error(i18n.t('login:errors.loginProcessFailed'));
    return undefined;
  }
  await settle?.().catch(() => {});
  hideLoading();
  if (greeting) Toast.success(greeting);
  if (!pending) NavigationService.reset('homeTabs');

  const member = await forceUpdateUserInfo();
  if (!member) return undefined;
  if (!isUncounted) await setAppsFlyerUserId(member.id);
  return member;
}
