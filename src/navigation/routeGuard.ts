import type { NavigationState, PartialState } from '@react-navigation/native';

import {
  BROKER_ROUTES,
  REFRESH_FOLLOW_SETTINGS_ROUTES,
  UPDATE_USER_INFO_ROUTES,
} from '@/core/navigation/routes';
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
  /** Whether the member who is signed in is a broker, as far as that can be known. */
  isBroker: () => Promise<boolean>;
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

/** The routes on screen, outermost first. */
function focusedRoutes(state: State | undefined): { key?: string; name: string }[] {
  const route = state?.routes[state.index ?? state.routes.length - 1];
  return route ? [route, ...focusedRoutes(route.state)] : [];
}

/** Applies the rules to wherever a change of route has led, by whatever way. */
export function createRouteGuard(services: GuardServices) {
  let lastRedirect = 0;
  let quietUntil = 0;
  let lastPlace = '';

  return async function guard(state: State | undefined): Promise<void> {
    const routes = focusedRoutes(state);
    const [root, tab] = routes;
    // New parameters are no change of route.
    const place = routes.map(({ key, name }) => key ?? name).join('/');
    if (!root || place === lastPlace) return;
    lastPlace = place;
    const start = Date.now();
    if (!isAppReviewRouteAllowed((routes.at(-1) ?? root).name, services.getFeatures())) {
      return services.resetTo('homeTabs');
    }
    if (
      BROKER_ROUTES.includes(root.name) &&
      services.isLoggedIn() &&
      !(await services.isBroker())
    ) {
      if (place === lastPlace) services.resetTo('homeTabs');
      return;
    }
    if (UPDATE_USER_INFO_ROUTES.includes(root.name)) services.refreshUserInfo();
    if (REFRESH_FOLLOW_SETTINGS_ROUTES.includes(root.name)) services.refreshFollowSettings();

    if (start - lastRedirect < QUIET_AFTER_REDIRECT) return;
    // A visitor's waits for as long as they look around, and protects nothing meanwhile.
    if (services.isLoggedIn() && (await services.hasPendingNavigation())) {
      quietUntil = Date.now() + QUIET_WHILE_PENDING;
      return;
    }
    if (Date.now() < quietUntil) return;

    const account = await services.checkAuth().catch(() => null);
    // Whoever has gone on meanwhile must not be led away from there.
    if (account === null || place !== lastPlace) return;
    const { name } = (root.name === 'homeTabs' && tab) || root;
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
