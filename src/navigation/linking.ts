import {
  findFocusedRoute,
  getActionFromState,
  getPathFromState,
  getStateFromPath,
  type LinkingOptions,
} from '@react-navigation/native';

import { navigateAction, type RootParamList } from '@/core/navigation/navigationRef';
import { hasRequired, isInternal } from '@/core/navigation/routeParams';
import { BROKER_ROUTES } from '@/core/navigation/routes';
import { APP_SCHEME } from '@/platform/appScheme';

/** Web addresses that are invitations; the deep-link handler offers them. */
const INVITE_PATHS =
  /^\/?(login\/register|copy-trading\/(qel|in-platform|out-platform)-copy|pamm\/pamm-signal)/;

type LinkState = NonNullable<ReturnType<typeof getStateFromPath>>;

const canOpen = ({ routes }: LinkState): boolean =>
  routes.every(
    ({ name, params, state }) => hasRequired(name, params) && (!state || canOpen(state)),
  );

/** Where the routes that a link names lead, and what lies beneath. */
function redirect({ routes }: LinkState): LinkState {
  const [first, second] = routes;
  // The copy tab is a button and no page.
  if (first?.name === 'homeTabs' && first.state?.routes.at(-1)?.name === 'copy') {
    return { routes: [{ name: 'homeTabs' }, { name: 'followTradePage', params: { type: 'QEL' } }] };
  }
  if (second && BROKER_ROUTES.includes(second.name)) {
    return { routes: [{ name: 'IBAppMain' }, second] };
  }
  return { routes };
}

/**
 * Links with the app's own scheme name the routes in their path, outermost first; the query gives
 * the innermost one's parameters. The main tabs lie beneath, so that there is a way back.
 */
export const linking: LinkingOptions<RootParamList> = {
  prefixes: [`${APP_SCHEME}://`],
  // Without a table of screens the path itself names them.
  config: { initialRouteName: 'homeTabs' } as LinkingOptions<RootParamList>['config'],
  getStateFromPath(path, options) {
    if (INVITE_PATHS.test(path)) return undefined;
    // Only browsers come here: on the way back to where they began.
    if (path === '/') return { routes: [{ name: 'homeTabs' }] };
    const state = getStateFromPath(path, options);
    const target = state && findFocusedRoute(state);
    if (target?.params) {
      const given = Object.entries(target.params);
      target.params = Object.fromEntries(given.filter(([name]) => !isInternal(target.name, name)));
    }
    return state && canOpen(state) ? redirect(state) : undefined;
  },
  getPathFromState(state, options) {
    const [address = '', query = ''] = getPathFromState(state, options).split('?');
    const route = findFocusedRoute(state)?.name ?? '';
    // What the app alone may give belongs in no browser history.
    const shown = query.split('&').filter((pair) => !isInternal(route, pair.split('=')[0] ?? ''));
    return [address, shown.join('&')].filter(Boolean).join('?');
  },
  getActionFromState(state, options) {
    // What would lie beneath at a start is open already.
    const action = getActionFromState({ routes: state.routes.slice(-1) }, options);
    if (action?.type !== 'NAVIGATE') return action;
    // A link opens screens as the app itself does.
    const { name, params } = action.payload as { name: string; params?: object };
    return navigateAction(name, params) as typeof action;
  },
};
