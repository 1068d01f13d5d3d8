import {
  FOLLOW_FEATURE_ROUTES,
  PUBLIC_ROUTES,
  PUBLIC_TAB_ROUTES,
  TRADE_FEATURE_ROUTES,
} from './routes';

/** What the server lets this version of the app show. */
export interface AppReviewFeatures {
  trade_enabled: boolean;
  follow_enabled: boolean;
}

export const DEFAULT_APP_REVIEW_FEATURES: AppReviewFeatures = {
  trade_enabled: true,
  follow_enabled: true,
};

export const isPublicRoute = (name: string): boolean => PUBLIC_ROUTES.includes(name);

export const isPublicTabRoute = (name: string): boolean => PUBLIC_TAB_ROUTES.includes(name);

/** Whether the login rule lets the visitor in. */
export const requireAuth = (name: string, loggedIn: boolean): boolean =>
  loggedIn || isPublicRoute(name) || isPublicTabRoute(name);

export const isAppReviewRouteAllowed = (name: string, features: AppReviewFeatures): boolean =>
  (features.trade_enabled || !TRADE_FEATURE_ROUTES.includes(name)) &&
  (features.follow_enabled || !FOLLOW_FEATURE_ROUTES.includes(name));

/** The same for a navigation, which may name a tab in its parameters. */
export function isAppReviewNavigationAllowed(
  name: string,
  params: unknown,
  features: AppReviewFeatures,
): boolean {
  if (!isAppReviewRouteAllowed(name, features)) return false;
  const tab = name === 'homeTabs' && (params as { screen?: unknown } | undefined)?.screen;
  return typeof tab !== 'string' || isAppReviewRouteAllowed(tab, features);
}
