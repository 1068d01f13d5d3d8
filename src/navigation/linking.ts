import {
  getActionFromState,
  getPathFromState,
  getStateFromPath,
  type LinkingOptions,
} from '@react-navigation/native';

import type { RootParamList } from '@/core/navigation/navigationRef';

/** A stranger's link here could bind the stranger's identity to the member's account. */
const NEVER_BY_LINK = ['thirdParty', 'thirdPartyBind', 'thirdPartyRegister'];

/** Web addresses that are invitations; the deep-link handler offers them. */
const INVITE_PATHS =
  /^\/?(login\/register|copy-trading\/(qel|in-platform|out-platform)-copy|pamm\/pamm-signal)/;

/**
 * Links with the app's own scheme name the routes in their path, outermost first; the query gives
 * the innermost one's parameters. The main tabs lie beneath, so that there is a way back.
 */
export const linking: LinkingOptions<RootParamList> = {
  prefixes: ['zozuzazazo://'],
  // Without a table of screens the path itself names them.
  config: { initialRouteName: 'homeTabs' } as LinkingOptions<RootParamList>['config'],
  getStateFromPath(path, options) {
    if (INVITE_PATHS.test(path)) return undefined;
    const state = getStateFromPath(path, options);
    return state?.routes.some(({ name }) => NEVER_BY_LINK.includes(name)) ? undefined : state;
  },
  getPathFromState(state, options) {
    const [address = '', query] = getPathFromState(state, options).split('?');
    // What these screens are opened with belongs in no browser history.
    const isSecret = NEVER_BY_LINK.some((name) => address.endsWith(`/${name}`));
    return query && !isSecret ? `${address}?${query}` : address;
  },
  getActionFromState(state, options) {
    const action = getActionFromState(state, options);
    // A screen that is already open is returned to instead of opened a second time.
    return action?.type === 'NAVIGATE'
      ? { ...action, payload: { ...action.payload, pop: true } }
      : action;
  },
};
