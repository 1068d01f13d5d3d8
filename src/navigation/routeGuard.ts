import type { NavigationState, PartialState } from '@react-navigation/native';

import { REFRESH_FOLLOW_SETTINGS_ROUTES, UPDATE_USER_INFO_ROUTES } from '@/core/constants';
import {
  isAppReviewRouteAllowed,
  requireAuth,
  type AppReviewFeatures,
} from '@/core/navigation/rules';

type State = NavigationState | PartialState<NavigationState>;

const QUIET_AFTER_REDIRECT = 1000;
const QUIET_WHILE_PENDING = 4000;
const TRADING_ACCOUNT_ROUTES = ['trade', 'orders'];

/** What the guard asks and does. */
export interface GuardServices {
  getFeatures: () => AppReviewFeatures;
  isLoggedIn: () => boolean;
  /** A navigation waits for the next sign-in. */
  hasPendingNavigation: () => Promise<boolean>;
  /** 0: no trading account and never a deposit; 2: none after a deposit; 1: all is well. */
  checkAuth: () => Promise<0 | 1 | 2>;
  refreshUserInfo: () => void;
  refreshFollowSettings: () => void;
  resetTo: (route: 'homeTabs' | 'login') => void;
  leaveRoute: () => void;
  askForAccount: () => void;
  tellNoAccount: () => void;
}

const focusedRoute = (state: State) => state.routes[state.index ?? state.routes.length - 1];

function innermostName(state: State): string | undefined {
  const route = focusedRoute(state);
  return route?.state ? innermostName(route.state) : route?.name;
}

/** Applies the rules to wherever a change of route has led, by whatever way. */
export function createRouteGuard(services: GuardServices) {
  let lastRedirect = 0;
  let quietUntil = 0;

  return async function guard(state: State | undefined): Promise<void> {
    const root = state && focusedRoute(state);
    if (!root) return;
    const start = Date.now();
    if (!isAppReviewRouteAllowed(innermostName(state) ?? root.name, services.getFeatures())) {
      return services.resetTo('homeTabs');
    }
    if (UPDATE_USER_INFO_ROUTES.includes(root.name)) services.refreshUserInfo();
    if (REFRESH_FOLLOW_SETTINGS_ROUTES.includes(root.name)) services.refreshFollowSettings();

    if (start - lastRedirect < QUIET_AFTER_REDIRECT) return;
    if (await services.hasPendingNavigation()) {
      quietUntil = Date.now() + QUIET_WHILE_PENDING;
      return;
    }
    if (Date.now() < quietUntil) return;

    const account = await services.checkAuth().catch(() => null);
    if (account === null) return;
    const name =
      (root.name === 'homeTabs' && root.state && focusedRoute(root.state)?.name) || root.name;
    if (account !== 1 && TRADING_ACCOUNT_ROUTES.includes(name)) {
      if (account === 0) lastRedirect = start;
      services.leaveRoute();
      if (account === 0) services.askForAccount();
      else services.tellNoAccount();
    } else if (!requireAuth(name, services.isLoggedIn())) {
      lastRedirect = start;
      services.resetTo('login');
    }
  };
}
