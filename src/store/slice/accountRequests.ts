import { v4 as uuid } from 'uuid';

import { getDefaultAccount } from '@/core/api/accountApi';
import {
  getTradeAccountSymbolApi,
  getTradeSymbolInfoApi,
  getTradeSymbolNoLoginApi,
  getTradeTypeApi,
  getTradeTypeNoLoginApi,
  type SymbolQuery,
} from '@/core/api/tradeApi';
import type { RequestOptions } from '@/core/http/client';
import { VISITOR_SERVER } from '@/core/trading/constants';
import type { MtAccount, SocketAccount, SymbolCategory } from '@/core/trading/types';

import { createAppThunk } from '../thunk';
import type { RootState } from '../types';

/** The app's own categories. Their titles are translated where they are drawn. */
export const FAVORITES: SymbolCategory = { id: -1, title: 'Favorites', type: 'favorites' };
export const ALL: SymbolCategory = { id: -2, title: 'All', type: '' };

/** The connection's failures speak for themselves; a refusal has been shown as a toast already. */
const failingWith = (text: string) => ({
  serializeError: (failure: unknown) => ({
    message: failure instanceof Error && failure.message ? failure.message : text,
  }),
});

/** An account that is not loaded yet counts as one, since most members have one. */
const tradesOnAccount = ({ auth, account }: RootState): boolean =>
  auth.isLoggedIn && Number(account.defaultAccount?.loginid) !== 0;

const accountQuery = ({ account: { defaultAccount } }: RootState) => ({
  exchange_name: defaultAccount?.server_name || VISITOR_SERVER,
  loginid: Number(defaultAccount?.loginid) || 0,
});

/** Newcomers whom the server tells of no account go on with what they had as visitors. */
export const fetchDefaultAccount = createAppThunk(
  'account/fetchDefaultAccount',
  async (options: RequestOptions | undefined, { getState }) => {
    const { data } = await getDefaultAccount(options);
    const { defaultAccount, visitorAccount } = getState().account;
    return data ?? (defaultAccount ? null : visitorAccount);
  },
);

/** A page of the symbols that the current account, or a visitor, can see. */
export async function loadSymbols(
  state: RootState,
  wanted: Pick<SymbolQuery, 'type' | 'keyword' | 'page' | 'page_size'>,
) {
  const request = tradesOnAccount(state) ? getTradeAccountSymbolApi : getTradeSymbolNoLoginApi;
  const { data } = await request({ ...accountQuery(state), ...wanted });
  return {
    list: data.list.map((row) => ({ ...row, uuid: uuid() })),
    total: data.total,
  };
}

export const fetchTradeSymbol = createAppThunk(
  'account/fetchTradeSymbol',
  async (
    {
      type,
      keyword = '',
      page: wantedPage,
      page_size = 15,
    }: Pick<SymbolQuery, 'type'> & Partial<SymbolQuery>,
    { getState },
  ) => {
    const page = wantedPage ?? getState().account.page;
    return { ...(await loadSymbols(getState(), { type, keyword, page, page_size })), page };
  },
  failingWith('网络请求失败'),
);

type TypeQuery = Parameters<typeof getTradeTypeApi>[0];

async function loadTypes(state: RootState, params: TypeQuery): Promise<SymbolCategory[]> {
  const hasAccount = tradesOnAccount(state);
  const { data } = await (hasAccount ? getTradeTypeApi : getTradeTypeNoLoginApi)(params);
  const categories = data.map((category) => {
    const title = category.title || category.type_name || '';
    return { ...category, title, type: title };
  });
  return [...(hasAccount ? [FAVORITES] : []), ...categories, ALL];
}

/** Loads the tabs of an account, and turns to the first of them. */
export const fetchTradeTypes = createAppThunk(
  'account/fetchTradeTypes',
  async (params: TypeQuery | undefined, { getState, dispatch, requestId }) => {
    const tradeTypes = await loadTypes(getState(), params ?? {});
    const isOvertaken = getState().account.latestRequest.tradeTypes !== requestId;
    if (!isOvertaken) {
      void dispatch(fetchTradeSymbol({ type: (tradeTypes[0] ?? ALL).type, page: 1 }));
    }
    return { tradeTypes };
  },
  failingWith('网络请求失败'),
);

/** Where the chosen tab stands among others; at the first one when it is gone. */
export const placeOfTab = (chosen: SymbolCategory | undefined, tabs: SymbolCategory[]): number =>
  Math.max(
    0,
    tabs.findIndex(({ id }) => id === chosen?.id),
  );

/** Loads the tabs of the same account anew, and leaves the member on theirs. */
export const renewTradeTypes = createAppThunk(
  'account/renewTradeTypes',
  async (_: void, { getState, dispatch }) => {
    const before = getState().account.tradeTypes;
    const tabs = await loadTypes(getState(), accountQuery(getState()));
    const { tradeTypes, tradeTypeIndex } = getState().account;
    if (tradeTypes !== before) return undefined;
    const chosen = tradeTypes[tradeTypeIndex];
    const { type } = tabs[placeOfTab(chosen, tabs)] ?? ALL;
    // The rows shown are of a tab that is gone, or has another name by now.
    if (type !== chosen?.type) void dispatch(fetchTradeSymbol({ type, page: 1 }));
    return tabs;
  },
);

/** The reply is dropped when the account changed meanwhile. */
async function loadSymbolInfo(
  symbols: string[],
  getState: () => RootState,
  options?: RequestOptions,
) {
  if (symbols.length === 0) return undefined;
  const query = accountQuery(getState());
  const asked = { symbol: symbols.join(','), ...query };
  const { data, message } = await getTradeSymbolInfoApi(asked, options);
  if (!data) throw new Error(message);
  const now = accountQuery(getState());
  const isSameAccount = now.loginid === query.loginid && now.exchange_name === query.exchange_name;
  return isSameAccount ? data : undefined;
}

/** Fetches what is not cached yet. */
export const fetchSymbolInfo = createAppThunk(
  'account/fetchSymbolInfo',
  async ({ symbol }: { symbol: string | string[] }, { getState }) => {
    const { symbolInfo } = getState().account;
    const missing = [symbol].flat().filter((name) => !symbolInfo[name]);
    return loadSymbolInfo(missing, getState);
  },
  failingWith('获取品种信息失败'),
);

/**
 * Asks again for what is cached: the broker changes sessions and limits while the app is open. Open
 * forms go on with what they have until the answer is there.
 */
export const renewSymbolInfo = createAppThunk(
  'account/renewSymbolInfo',
  async (_: void, { getState }) => {
    const before = getState().account.symbolInfo;
    const infos = await loadSymbolInfo(Object.keys(before), getState, { isBackground: true });
    const now = getState().account.symbolInfo;
    // What has changed since, such as a mark, is newer than the answer.
    return Object.fromEntries(
      Object.entries(infos ?? {}).filter(([symbol]) => now[symbol] === before[symbol]),
    );
  },
);

/** The account as the gateway is told of it. */
export const toSocketAccount = (account: MtAccount): SocketAccount => ({
  server_name: account.server_name || VISITOR_SERVER,
  loginid: account.loginid || 0,
  auth: '',
  server_host: account.server_host,
});

interface StartUp {
  /** Runs once the account is known; the symbols wait for a promise that it gives. */
  onAccountReady?: (account: SocketAccount) => Promise<void> | void;
  /** The store holds what the server has just said. */
  isAccountLoaded?: boolean;
}

/** Loads the current account, hands it on and loads the first symbols. */
export const loadIndexData = createAppThunk(
  'account/loadIndexData',
  async (startUp: StartUp | undefined, { dispatch, getState }) => {
    const isLoaded = startUp?.isAccountLoaded || (await dispatch(fetchDefaultAccount())).payload;
    // A newer start-up may have stored another account meanwhile, which counts then.
    const account = isLoaded ? getState().account.defaultAccount : null;
    void dispatch(renewSymbolInfo());
    if (!account) {
      await dispatch(fetchTradeTypes({ loginid: null }));
      return true;
    }
    const socketAccount = toSocketAccount(account);
    await startUp?.onAccountReady?.(socketAccount);
    await dispatch(
      fetchTradeTypes({
        loginid: Number(socketAccount.loginid),
        exchange_name: socketAccount.server_name,
      }),
    );
    return true;
  },
);
