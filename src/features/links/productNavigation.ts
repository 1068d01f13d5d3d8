import { CommonActions } from '@react-navigation/native';

import { navigationRef, resetAction, type RouteParams } from '@/core/navigation/navigationRef';
import type { RootRoute } from '@/core/navigation/routes';
import type { FollowType, PendingNavigation } from '@/core/pendingNavigation';

import { pendingProductId } from './inviteKinds';
import { isFollowOpen } from './visitor';
import { whenNavigationReady } from './whenNavigationReady';

/** Navigates as soon as there is a screen to leave; stays when it is the wanted one. */
export const safeNavigate = (name: RootRoute, params?: RouteParams): void =>
  whenNavigationReady(() => {
    if (navigationRef.getCurrentRoute()?.name !== name) navigationRef.navigate(name, params);
  });

/** Opens a product with the home tabs and its tab of the copy hub beneath. False while copying is switched off. */
export function navigateWithFollowList(
  name: RootRoute,
  params: RouteParams,
  followType?: FollowType,
): boolean {
  if (!isFollowOpen()) return false;
  const hub = followType ? [{ name: 'followTradePage', params: { type: followType } }] : [];
  const routes = [{ name: 'homeTabs' }, ...hub, { name, params }];
  if (navigationRef.isReady()) {
    navigationRef.dispatch(CommonActions.reset({ index: routes.length - 1, routes }));
  } else {
    safeNavigate(name, params);
  }
  return true;
}

function openPending(entry: Partial<PendingNavigation>): boolean {
  const { screen, params, followType } = entry;
  if (!screen || !params) return false;
  if (screen === 'followTradePage') return navigateWithFollowList(screen, { type: params.type });
  const id = pendingProductId(entry);
  if (!id) return false;
  const idParam = screen === 'pammDetail' ? 'pammId' : 'id';
  const referrer_code = params.referrer_code ?? null;
  return navigateWithFollowList(screen, { [idParam]: id, referrer_code }, followType);
}

/** Takes a member who has just signed in to what they wanted before, or home if that is gone. */
export function replayPendingNavigation(entry: Partial<PendingNavigation>): void {
  if (!openPending(entry)) navigationRef.dispatch(resetAction('homeTabs'));
}
