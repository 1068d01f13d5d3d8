/*
 * Offers moves between screens as plain functions that need no hook, acting on the one container
 * behind `navigationRef`. The go-to operations pass through `navigationRef.navigate`, which asks
 * `allowedRoute` first; `navigate` and `replace` ask it themselves, and `reset` does not. A move
 * made before the container is ready is dropped, not kept for later.
 */
import {
  allowedRoute,
  navigateAction,
  navigationRef,
  replaceAction,
  resetAction,
  type RouteParams,
} from './navigationRef';
import type { Id, ParamArgs, ParamsGiven } from './routeParams';
import type { RootRoute } from './routes';

const { navigate } = navigationRef;

/**
 * Leaves this one route with nothing beneath it. `allowedRoute` is not asked, so the choice of
 * route rests with the caller.
 */
const reset = <Name extends RootRoute>(name: Name, ...[params]: ParamArgs<Name>): void =>
  navigationRef.dispatch(resetAction(name, params));

const opener =
  <Name extends RootRoute>(name: Name) =>
  (...args: ParamArgs<Name>): void =>
    navigate(name, ...args);

/** Moves between screens, for code that is no screen. The rules apply at the moment of the call. */
export const NavigationService = {
  /** A `loggedIn` of false sends to the login screen. */
  navigate<Name extends RootRoute>(
    name: Name,
    ...args: [...ParamArgs<Name>, loggedIn?: boolean]
  ): void {
    // The login comes second even without parameters: `navigate('withdraw', undefined, false)`
    // leads to login. Left out, it defaults to true in `allowedRoute`, and the connected state
    // decides.
    const [params, loggedIn] = args as readonly unknown[] as [RouteParams?, boolean?];
    const target = allowedRoute(name, params, loggedIn);
    if (target) navigationRef.dispatch(navigateAction(target.name, target.params));
  },
  replace<Name extends RootRoute>(name: Name, ...[params]: ParamArgs<Name>): void {
    const target = allowedRoute(name, params);
    if (!target) return;
    // A refusal does not put login in place of the screen in front: `replace('withdraw')` by a
    // visitor dispatches `navigateAction('login')`.
    navigationRef.dispatch(
      target.name === name ? replaceAction(name, params) : navigateAction(target.name),
    );
  },
  goBack: (): void => navigationRef.goBack(),
  reset,
  resetAndNavigate: reset,
  goHome: (): void => navigate('homeTabs', { screen: 'home' }),
  goOder: (params?: ParamsGiven<'orders'>): void =>
    navigate('homeTabs', { screen: 'orders', params }),
  goToLogin: (): void => navigate('login'),
  goToArchive: (): void => navigate('archive'),
  goToDepositType: (): void => navigate('depositType'),
  goToCurrencyWallet: opener('currencyWallet'),
  goToAddBankCard: opener('addBankCard'),
  goToFollowTradePage: (type = 'PAMM'): void => navigate('followTradePage', { type }),
  goToPammDetail: (pammId: Id, name?: string, signal_search_status?: number): void =>
    navigate('pammDetail', { pammId, name, signal_search_status }),
  depositChannel: (): void => navigate('depositChannel'),
  withdraw: opener('withdraw'),
  transfer: opener('transfer'),
  confirmDeposit: opener('confirmDeposit'),
  goToDemoComponents: (): void => navigate('demo'),
  goToNotFound: (): void => navigate('notFound'),
  goToSecurityCenter: (type?: string): void => navigate('securityCenter', { type }),
};
