import {
  allowedRoute,
  navigateAction,
  navigationRef,
  replaceAction,
  resetAction,
  type RouteParams,
} from './navigationRef';
import type { RootRoute } from './routes';

const { navigate } = navigationRef;

const reset = (name: RootRoute, params?: RouteParams): void =>
  navigationRef.dispatch(resetAction(name, params));

/** Moves between screens, for code that is no screen. The rules apply at the moment of the call. */
export const NavigationService = {
  /** A given `loggedIn` of false sends to the login screen; true opens nothing that the login state refuses. */
  navigate(name: RootRoute, params?: RouteParams, loggedIn?: boolean): void {
    const target = allowedRoute(name, params, loggedIn);
    if (target) navigate(target.name, target.params);
  },
  replace(name: RootRoute, params?: RouteParams): void {
    const target = allowedRoute(name, params);
    if (!target) return;
    navigationRef.dispatch(
      target.name === name ? replaceAction(name, params) : navigateAction(target.name),
    );
  },
  goBack: (): void => navigationRef.goBack(),
  reset,
  resetAndNavigate: reset,
  goHome: (): void => navigate('homeTabs', { screen: 'home' }),
  goOder: (params?: RouteParams): void => navigate('homeTabs', { screen: 'orders', params }),
  goToLogin: (): void => navigate('login'),
  goToArchive: (): void => navigate('archive'),
  goToDepositType: (): void => navigate('depositType'),
  goToCurrencyWallet: (params: RouteParams): void => navigate('currencyWallet', params),
  goToAddBankCard: (params: RouteParams): void => navigate('addBankCard', params),
  goToFollowTradePage: (type = 'PAMM'): void => navigate('followTradePage', { type }),
  goToPammDetail: (pammId: string, name?: string, signal_search_status?: unknown): void =>
    navigate('pammDetail', { pammId, name, signal_search_status }),
  depositChannel: (): void => navigate('depositChannel'),
  withdraw: (params?: RouteParams): void => navigate('withdraw', params),
  transfer: (params?: RouteParams): void => navigate('transfer', params),
  confirmDeposit: (params: RouteParams): void => navigate('confirmDeposit', params),
  goToDemoComponents: (): void => navigate('demo'),
  goToNotFound: (): void => navigate('notFound'),
  goToSecurityCenter: (type?: string): void => navigate('securityCenter', { type }),
};
