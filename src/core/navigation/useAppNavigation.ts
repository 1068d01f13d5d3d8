/*
 * Gives screens their navigation operations and their typed parameters. `useAppNavigation` builds
 * one set of operations for each navigator; most of them go through `openAny`, which turns a route
 * into an action and dispatches it on that navigator, while a few are taken from
 * `NavigationService` and act on the container. On the receiving side, `useAppRoute` reads what
 * the route was opened with through its table in `ROUTE_PARAMS`.
 */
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
  returnAction,
  type RootParamList,
  type RouteParams,
} from './navigationRef';
import { NavigationService } from './NavigationService';
import { readParams } from './param';
import {
  ROUTE_PARAMS,
  type Id,
  type ParamArgs,
  type ParamsGiven,
  type ParamsRead,
  type RouteWithParams,
} from './routeParams';
import type { RootRoute } from './routes';

/**
 * Moves between screens, for screens. `navigate` and `replace` apply the rules at once; the go-to
 * operations leave that to the container, which checks every change of route.
 */
function operations(navigator: NavigationProp<RootParamList>) {
  // Asks no rule itself; `navigate` and `replace` do so before they call it. Without `replace`,
  // `navigateAction` decides at this moment between opening a further record and returning to an
  // open screen.
  const openAny = (name: RootRoute, params: RouteParams, replace?: boolean) =>
    navigator.dispatch((replace ? replaceAction : navigateAction)(name, params));
  const open = <Name extends RootRoute>(name: Name, ...[params]: ParamArgs<Name>) =>
    openAny(name, params);
  const opener =
    <Name extends RootRoute>(name: Name) =>
    (...args: ParamArgs<Name>) =>
      open(name, ...args);
  // These work without the navigator. `goHome`, `goOder`, `goToArchive` and `goToFollowTradePage`
  // do ask `allowedRoute` at once, unlike the go-to operations below, and `goBack` does nothing
  // when there is nothing to go back to.
  const { goBack, reset, goHome, goOder, goToArchive, goToFollowTradePage } = NavigationService;

  // `useRoute` is handed on uncalled and remains a hook, so it may be called only while rendering.
  return {
    useRoute,
    goBack,
    reset,
    goHome,
    goOder,
    goToArchive,
    goToFollowTradePage,
    navigate<Name extends RootRoute>(name: Name, ...[params]: ParamArgs<Name>) {
      const target = allowedRoute(name, params);
      if (target) openAny(target.name, target.params);
    },
    replace<Name extends RootRoute>(name: Name, ...[params]: ParamArgs<Name>) {
      const target = allowedRoute(name, params);
      // Takes the place of the present screen only if the wanted route was allowed. A visitor who
      // asks for `withdraw` gets `login`, the names differ, and login is navigated to instead.
      if (target) openAny(target.name, target.params, target.name === name);
    },
    /** Back to the screen where it is open, with these parameters; else it takes the place of this one. */
    returnTo<Name extends RootRoute>(name: Name, ...[params]: ParamArgs<Name>) {
      // `allowedRoute` is not asked here, unlike in `navigate` and `replace`.
      navigator.dispatch(returnAction(name, params));
    },

    resetAndNavigate: reset,
    goToLogin: () => open('login'),
    goToDepositType: () => open('depositType'),
    goToCurrencyWallet: opener('currencyWallet'),
    goToAddBankCard: opener('addBankCard'),
    goToSecurityCenter: (type?: string) => open('securityCenter', { type }),
    goToPammDetail: (pammId: Id, name?: string, signal_search_status?: number) =>
      open('pammDetail', { pammId, name, signal_search_status }),
    goToSubscribePamm: () => open('subscribePamm'),
    goToReleasePamm: () => open('releasePamm'),
    // A `type` left out still travels as a key holding undefined; `useAppRoute` drops it on
    // reading.
    goToQELMore: (type?: string) => open('qelMore', { type }),
    goToSignalDetail: (id: Id, signal_audit_status?: number) =>
      open('signalDetail', { id, signal_audit_status }),
    goToQelMyRelease: () => open('qelMyRelease'),
    goToQelEditSignal: opener('qelEditSignal'),
    goToQelMyCopy: () => open('qelMyCopy'),
    goToQelRelease: opener('qelRelease'),
    goToQelReleaseDetail: (id: Id, signal_audit_status?: number) =>
      open('qelReleaseDetail', { id, signal_audit_status }),
    goToOriginPlatformSignalDetails: (id: Id, status?: number) =>
      open('originPlatformSignalDetails', { id, status }),
    goToOriginMyRelease: () => open('originMyRelease'),
    goToOriginReleaseForm: opener('originReleaseForm'),
    goToOriginEditSignal: opener('originEditSignal'),
    goToOriginPlatformMore: (type?: string) => open('originPlatformMore', { type }),
    goToSpanPlatformSignalDetails: (id: Id, status?: number) =>
      open('spanPlatformSignalDetails', { id, status }),
    goToSpanPlatformMore: (type?: string) => open('spanPlatformMore', { type }),
    goToSpanMyRelease: () => open('spanMyRelease'),
    goToSpanReleaseForm: opener('spanReleaseForm'),
    goToSpanEditSignal: opener('spanEditSignal'),
    depositChannel: () => open('depositChannel'),
    withdraw: opener('withdraw'),
    transfer: opener('transfer'),
    // With `replace` true the form takes the place of the present screen, so going back skips that
    // screen. The caller's route is not put through `allowedRoute` here.
    confirmDeposit: (params: ParamsGiven<'confirmDeposit'>, replace?: boolean) =>
      openAny('confirmDeposit', params, replace),
    localBankDeposit: (params: ParamsGiven<'localBankDeposit'>, replace?: boolean) =>
      openAny('localBankDeposit', params, replace),
    goToIBAppMain() {
      // Not awaited: the reset goes ahead while the mode is being stored, and `switchAppMode`
      // swallows a failed write. The reset drops the open screens, so going back cannot lead to
      // the other side.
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

/**
 * Under this name a screen gets the operations above, not the library's navigator, which is
 * imported here as `useNavigator`.
 */
export { useAppNavigation as useNavigation };

/**
 * The name of the calling screen's route, and its parameters as the table says, whether a screen or
 * a link gave them. The same object until one changes.
 */
export function useAppRoute<Name extends RouteWithParams>(
  route: Name,
): { name: string; params: ParamsRead<Name> } {
  // The name is that of the route really open, while `route` only picks the table. A screen shared
  // by routes with the same table, such as `originMyCopy` and `spanMyCopy`, can tell them apart by
  // it.
  const { name, params } = useRoute();
  // `readParams` builds a new object at each call, so without the memo effects that depend on the
  // parameters would run at every render. For `signalDetail`, `{ id: '5', signal_audit_status: '2'
  // }` is read as id '5' and status 2; an unreadable value is left out.
  return useMemo(
    () => ({ name, params: readParams(ROUTE_PARAMS[route], params) as ParamsRead<Name> }),
    [name, params, route],
  );
}
