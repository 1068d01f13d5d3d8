import {
  useNavigation as useNavigator,
  useRoute,
  type NavigationProp,
} from '@react-navigation/native';
import { useMemo } from 'react';

import { switchAppMode } from './appMode';
import {
  allowedRoute,
  navigateAction,
  replaceAction,
  type RootParamList,
  type RouteParams,
} from './navigationRef';
import { NavigationService } from './NavigationService';
import type { RootRoute } from './routes';

type Id = string | number;

/**
 * Moves between screens, for screens. `navigate` and `replace` apply the rules at once; the go-to
 * operations leave that to the container, which checks every change of route.
 */
function operations(navigator: NavigationProp<RootParamList>) {
  const open = (name: RootRoute, params?: RouteParams) =>
    navigator.dispatch(navigateAction(name, params));
  const openOrReplace = (name: RootRoute, params: RouteParams, replace?: boolean) =>
    replace ? navigator.dispatch(replaceAction(name, params)) : open(name, params);
  const { goBack, reset, goHome, goOder, goToArchive, goToFollowTradePage } = NavigationService;

  return {
    useRoute,
    goBack,
    reset,
    goHome,
    goOder,
    goToArchive,
    goToFollowTradePage,
    navigate(name: RootRoute, params?: RouteParams) {
      const target = allowedRoute(name, params);
      if (target) open(target.name, target.params);
    },
    replace(name: RootRoute, params?: RouteParams) {
      const target = allowedRoute(name, params);
      if (target) openOrReplace(target.name, target.params, target.name === name);
    },

    resetAndNavigate: reset,
    goToLogin: () => open('login'),
    goToDepositType: () => open('depositType'),
    goToCurrencyWallet: (params: RouteParams) => open('currencyWallet', params),
    goToAddBankCard: (params: RouteParams) => open('addBankCard', params),
    goToSecurityCenter: (type?: string) => open('securityCenter', { type }),
    goToPammDetail: (pammId: Id, name?: string, signal_search_status?: unknown) =>
      open('pammDetail', { pammId, name, signal_search_status }),
    goToSubscribePamm: () => open('subscribePamm'),
    goToReleasePamm: () => open('releasePamm'),
    goToQELMore: (type: unknown) => open('qelMore', { type }),
    goToSignalDetail: (id: Id, signal_audit_status?: unknown) =>
      open('signalDetail', { id, signal_audit_status }),
    goToQelMyRelease: () => open('qelMyRelease'),
    goToQelEditSignal: (params: RouteParams) => open('qelEditSignal', params),
    goToQelMyCopy: () => open('qelMyCopy'),
    goToQelRelease: (params?: RouteParams) => open('qelRelease', params),
    goToQelReleaseDetail: (id: Id, signal_audit_status?: unknown) =>
      open('qelReleaseDetail', { id, signal_audit_status }),
    goToOriginPlatformSignalDetails: (id: Id, status?: unknown) =>
      open('originPlatformSignalDetails', { id, status }),
    goToOriginMyRelease: () => open('originMyRelease'),
    goToOriginReleaseForm: (params?: RouteParams) => open('originReleaseForm', params),
    goToOriginEditSignal: (params: RouteParams) => open('originEditSignal', params),
    goToOriginPlatformMore: (type: unknown) => open('originPlatformMore', { type }),
    goToSpanPlatformSignalDetails: (id: Id, status?: unknown) =>
      open('spanPlatformSignalDetails', { id, status }),
    goToSpanPlatformMore: (type: unknown) => open('spanPlatformMore', { type }),
    goToSpanMyRelease: () => open('spanMyRelease'),
    goToSpanReleaseForm: (params?: RouteParams) => open('spanReleaseForm', params),
    goToSpanEditSignal: (params: RouteParams) => open('spanEditSignal', params),
    depositChannel: () => open('depositChannel'),
    withdraw: (params?: RouteParams) => open('withdraw', params),
    transfer: (params?: RouteParams) => open('transfer', params),
    confirmDeposit: (params: RouteParams, replace?: boolean) =>
      openOrReplace('confirmDeposit', params, replace),
    localBankDeposit: (params: RouteParams, replace?: boolean) =>
      openOrReplace('localBankDeposit', params, replace),
    goToIBAppMain() {
      void switchAppMode('ib');
      reset('IBAppMain');
    },
    goToUserHome() {
      void switchAppMode('user');
      reset('homeTabs');
    },
    goToDemoComponents: () => open('demo'),
    goToNotFound: () => open('notFound'),
  };
}

export function useAppNavigation() {
  const navigator = useNavigator<NavigationProp<RootParamList>>();
  // Screens name this object in their dependencies, so it changes with the navigator alone.
  return useMemo(() => operations(navigator), [navigator]);
}

export { useAppNavigation as useNavigation };

/** The name and the parameters of the calling screen's route; the same object until one changes. */
export function useAppRoute<Params = RouteParams>(): { name: string; params: Params } {
  const { name, params } = useRoute();
  return useMemo(() => ({ name, params: params as Params }), [name, params]);
}
