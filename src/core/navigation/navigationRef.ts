import {
  CommonActions,
  StackActions,
  createNavigationContainerRef,
  type NavigationAction,
} from '@react-navigation/native';
import { shallowEqual } from 'react-redux';

import { closePastEntries } from '@/platform/pastEntries';

import { forgetWithLogin } from '../memberData';

import type { ParamArgs, ParamsGiven } from './routeParams';
import { RECORD_ROUTES, type RootRoute } from './routes';
import {
  DEFAULT_APP_REVIEW_FEATURES,
  isAppReviewNavigationAllowed,
  requireAuth,
  type AppReviewFeatures,
} from './rules';

export type RootParamList = { [Name in RootRoute]: ParamsGiven<Name> };

/** Of any route; callers name theirs and give what its table says. */
export type RouteParams = object | undefined;

/** The navigation container itself; only the component that renders it needs more than `navigationRef`. */
export const containerRef = createNavigationContainerRef<RootParamList>();

/** What the rules ask at the moment of each navigation. The store answers once it is there. */
interface NavigationState {
  getFeatures: () => AppReviewFeatures;
  isLoggedIn: () => boolean;
}

let state: NavigationState = {
  getFeatures: () => DEFAULT_APP_REVIEW_FEATURES,
  isLoggedIn: () => false,
};

export const connectNavigation = (next: NavigationState): void => {
  state = next;
};

/**
 * Where a navigation may lead: to the wanted route, to "login" when the login rule refuses it,
 * or nowhere when the remote switches close it. The caller's own word on the login can only refuse.
 */
export function allowedRoute(
  name: RootRoute,
  params?: RouteParams,
  loggedIn = true,
): { name: RootRoute; params?: RouteParams } | null {
  if (!isAppReviewNavigationAllowed(name, params, state.getFeatures())) return null;
  return requireAuth(name, loggedIn && state.isLoggedIn()) ? { name, params } : { name: 'login' };
}

/** Whether the screen in front was opened with this. */
function isInFront(name: string, params: RouteParams): boolean {
  const front = getFrontRoute();
  return front?.name === name && shallowEqual(front.params ?? {}, params ?? {});
}

/**
 * A record opens above the others, so that they are there on the way back. Any other screen that is
 * open already is returned to.
 */
export const navigateAction = (name: string, params?: RouteParams) =>
  // A hasty second press means the record that the first has opened.
  RECORD_ROUTES.includes(name) && !isInFront(name, params)
    ? StackActions.push(name, params)
    : CommonActions.navigate(name, params, { pop: true });

const dispatch = (action: NavigationAction): void => {
  if (containerRef.isReady()) containerRef.dispatch(action);
};

/** The container's reference, usable anywhere. Only `navigate` applies the rules. */
export const navigationRef = {
  isReady: (): boolean => containerRef.isReady(),
  getCurrentRoute: () => (containerRef.isReady() ? containerRef.getCurrentRoute() : undefined),
  dispatch,
  canGoBack: (): boolean => containerRef.isReady() && containerRef.canGoBack(),
  goBack(): void {
    if (navigationRef.canGoBack()) containerRef.goBack();
  },
  navigate<Name extends RootRoute>(name: Name, ...[params]: ParamArgs<Name>): void {
    const target = containerRef.isReady() && allowedRoute(name, params);
    if (target) dispatch(navigateAction(target.name, target.params));
  },
};

/** The innermost route on screen: a tab's name inside the main tabs. */
export const getCurrentRouteName = (): string | undefined => navigationRef.getCurrentRoute()?.name;

/** The screen of the main stack that is in front. */
function getFrontRoute() {
  const state = containerRef.isReady() ? containerRef.getRootState() : undefined;
  return state?.routes[state.index];
}

/** Tells the screens of the main stack apart, also two of one route. */
export const getFrontScreen = (): string | undefined => getFrontRoute()?.key;

// What the member before has opened stays closed.
forgetWithLogin(closePastEntries);

/** Closes all screens but the one in front, which stays as it is over new main tabs. */
export function closeOthers(): void {
  const front = getFrontRoute();
  if (!front) return;
  const { key, name, params } = front;
  const routes =
    name === 'homeTabs'
      ? [{ name, params: { screen: getCurrentRouteName() } }]
      : [{ name: 'homeTabs' }, { key, name, params }];
  dispatch(CommonActions.reset({ index: routes.length - 1, routes }));
}

export const resetAction = (name: RootRoute, params?: RouteParams) =>
  CommonActions.reset({ index: 0, routes: [{ name, params }] });

export const replaceAction = (name: RootRoute, params?: RouteParams) =>
  StackActions.replace(name, params);

/** Back to the screen where it is open; else it takes the place of the one in front. */
export const returnAction = (name: RootRoute, params?: RouteParams) =>
  StackActions.popTo(name, params);
