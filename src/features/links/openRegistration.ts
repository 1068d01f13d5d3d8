import { getShortLinkInviteCode, type DeepLinkContext } from '@/core/attribution/context';
import { cacheInviteCodeFromDeepLink } from '@/core/attribution/inviteAttribution';
import { navigationRef } from '@/core/navigation/navigationRef';

import { isLoggedIn } from './visitor';
import { whenNavigationReady } from './whenNavigationReady';

/** The phone and the attribution service both report the same short link. */
const REPEAT_TIME = 3000;

let last: { code: string; at: number } | undefined;

/** Takes a visitor who followed an invitation's short link straight to the registration. */
export async function tryNavigateToRegisterFromShortLinkInvite(
  input: string | DeepLinkContext,
): Promise<boolean> {
  const code = getShortLinkInviteCode(input);
  if (!code || isLoggedIn()) return false;
  if (last?.code === code && Date.now() - last.at < REPEAT_TIME) return true;
  last = { code, at: Date.now() };
  await cacheInviteCodeFromDeepLink(code);
  whenNavigationReady(() =>
    navigationRef.navigate('register', { inviteCode: code, inviteCodeLocked: true }),
  );
  return true;
}
