import { createSlice, isAnyOf, prepareAutoBatched, type PayloadAction } from '@reduxjs/toolkit';

import { ACCOUNT_TYPE, TRADE_MODE, type OrderEntryMode } from '@/core/trading/constants';
import type {
  MtAccount,
  Numeric,
  SymbolCategory,
  SymbolInfo,
  SymbolRow,
} from '@/core/trading/types';

import type { RootState } from '../types';

import {
  fetchDefaultAccount,
  fetchSymbolInfo,
  fetchTradeSymbol,
  fetchTradeTypes,
  loadIndexData,
  placeOfTab,
  renewSymbolInfo,
  renewTradeTypes,
} from './accountRequests';
import { endsLogin } from './AuthSlice';

export {
  fetchDefaultAccount,
  fetchSymbolInfo,
  fetchTradeSymbol,
  fetchTradeTypes,
  loadIndexData,
  renewSymbolInfo,
  renewTradeTypes,
};

/** What outlives a login, and yet counts for nobody but the member who has chosen it. */
const OWN_CHOICES = ['tradeMode', 'remindChecked'] as const;
type OwnChoice = (typeof OWN_CHOICES)[number];

export interface AccountState {
  /** The current trading account. */
  defaultAccount: MtAccount | null;
  /** The server has told this login which one it has, if only that there is none. */
  isAccountKnown: boolean;
  /** What there was before this login without a `loginid`: it has the address of the prices. */
  visitorAccount: MtAccount | null;
  /** Loading it has failed. What the app tries by itself afterwards leaves that until it succeeds. */
  hasAccountFailed: boolean;
  /** The `ext_id` of the account that is being made the current one. */
  switchTarget: Numeric | null;
  /** The tabs of the market list. */
  tradeTypes: SymbolCategory[];
  /** The loaded rows of the selected tab. */
  tradeSymbol: SymbolRow[];
  /** The next page to load. */
  page: number;
  hasMore: boolean;
  tradeTypeIndex: number;
  tradeMode: OrderEntryMode;
  /** Who has made each of these choices. */
  choiceOwners: Partial<Record<OwnChoice, Numeric>>;
  symbolInfo: Record<string, SymbolInfo>;
  tradeTypesLoading: boolean;
  tradeSymbolLoading: boolean;
  tradeTypesError: string | null;
  tradeSymbolError: string | null;
  /** The market list shows placeholder rows. */
  isSkeletonLoading: boolean;
  /** The latest request of each kind; replies to earlier ones are dropped. */
  latestRequest: { account?: string; tradeTypes?: string; tradeSymbol?: string };
}

const initialState: AccountState = {
  defaultAccount: null,
  isAccountKnown: false,
  visitorAccount: null,
  hasAccountFailed: false,
  switchTarget: null,
  tradeTypes: [],
  tradeSymbol: [],
  page: 1,
  hasMore: true,
  tradeTypeIndex: 0,
  tradeMode: TRADE_MODE.STANDARD,
  choiceOwners: {},
  symbolInfo: {},
  tradeTypesLoading: false,
  tradeSymbolLoading: false,
  tradeTypesError: null,
  tradeSymbolError: null,
  isSkeletonLoading: false,
  latestRequest: {},
};

/** Empties the rows, also of a page that is still on its way. */
function clearSymbols(state: AccountState) {
  state.tradeSymbol = [];
  state.page = 1;
  state.hasMore = true;
  state.tradeSymbolLoading = false;
  delete state.latestRequest.tradeSymbol;
}

const accountSlice = createSlice({
  name: 'account',
  initialState,
  reducers: {
    setDefaultAccount(state, { payload }: PayloadAction<MtAccount | null>) {
      state.defaultAccount = payload;
    },
    /** Its figures come with each position that the trade server closes: views wake once per frame. */
    updateCurrentAccount: {
      reducer(state, { payload }: PayloadAction<Partial<MtAccount>>) {
        if (state.defaultAccount) Object.assign(state.defaultAccount, payload);
      },
      prepare: prepareAutoBatched<Partial<MtAccount>>(),
    },
    resetAccountState(state) {
      state.defaultAccount = null;
    },
    setSwitchTarget(state, { payload }: PayloadAction<Numeric | null>) {
      state.switchTarget = payload;
    },
    setTradeTypes(state, { payload }: PayloadAction<SymbolCategory[]>) {
      state.tradeTypes = payload;
    },
    setTradeTypeIndex(state, { payload }: PayloadAction<number>) {
      state.tradeTypeIndex = payload;
    },
    setTradeSymbol(state, { payload }: PayloadAction<SymbolRow[]>) {
      state.tradeSymbol = payload;
    },
    addTradeSymbol(state, { payload }: PayloadAction<SymbolRow>) {
      state.tradeSymbol.push(payload);
    },
    deleteTradeSymbol(state, { payload }: PayloadAction<string>) {
      state.tradeSymbol = state.tradeSymbol.filter((row) => row.symbol !== payload);
    },
    setPage(state, { payload }: PayloadAction<number>) {
      state.page = payload;
    },
    resetTradeSymbol: clearSymbols,
    resetErrors(state) {
      state.tradeTypesError = null;
      state.tradeSymbolError = null;
    },
    setTradeMode(state, { payload }: PayloadAction<OrderEntryMode>) {
      state.tradeMode = payload;
      delete state.choiceOwners.tradeMode;
    },
    /** Makes a choice that of whoever is signed in now. */
    takeChoice(state, { payload }: PayloadAction<OwnChoice>) {
      delete state.choiceOwners[payload];
    },
    /** Puts a member's name to the choices that have none. */
    nameChoices(state, { payload }: PayloadAction<Numeric>) {
      for (const choice of OWN_CHOICES) state.choiceOwners[choice] ??= payload;
    },
    setSymbolInfo(state, { payload }: PayloadAction<Record<string, SymbolInfo>>) {
      Object.assign(state.symbolInfo, payload);
    },
    setSymbolInfoProperty(
      state,
      {
        payload: { symbol, property, value },
      }: PayloadAction<{ symbol: string; property: keyof SymbolInfo; value: unknown }>,
    ) {
      state.symbolInfo[symbol] = { ...state.symbolInfo[symbol], [property]: value } as SymbolInfo;
    },
    resetSymbolInfo(state) {
      state.symbolInfo = {};
    },
    setIsSkeletonLoading(state, { payload }: PayloadAction<boolean>) {
      state.isSkeletonLoading = payload;
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(loadIndexData.pending, (state) => {
        clearSymbols(state);
        state.isSkeletonLoading = true;
      })
      .addCase(loadIndexData.rejected, (state) => {
        state.isSkeletonLoading = false;
      })
      .addCase(fetchDefaultAccount.pending, (state, { meta }) => {
        state.latestRequest.account = meta.requestId;
        if (!meta.arg?.isBackground) state.hasAccountFailed = false;
      })
      .addCase(fetchDefaultAccount.fulfilled, (state, { payload, meta }) => {
        if (state.latestRequest.account !== meta.requestId) return;
        state.hasAccountFailed = false;
        state.isAccountKnown = true;
        if (payload) state.defaultAccount = payload;
      })
      .addCase(fetchDefaultAccount.rejected, (state, { meta }) => {
        if (state.latestRequest.account === meta.requestId) state.hasAccountFailed = true;
      })
      .addCase(fetchTradeTypes.pending, (state, { meta }) => {
        state.latestRequest.tradeTypes = meta.requestId;
        state.tradeTypesLoading = true;
        state.tradeTypesError = null;
      })
      .addCase(fetchTradeTypes.fulfilled, (state, { payload, meta }) => {
        if (state.latestRequest.tradeTypes !== meta.requestId) return;
        state.tradeTypes = payload.tradeTypes;
        state.tradeTypeIndex = 0;
        // Its rows are on their way.
        state.page = 1;
        state.tradeTypesLoading = false;
      })
      .addCase(fetchTradeTypes.rejected, (state, { error, meta }) => {
        if (state.latestRequest.tradeTypes !== meta.requestId) return;
        state.tradeTypesLoading = false;
        state.tradeTypesError = error.message ?? null;
        state.isSkeletonLoading = false;
      })
      .addCase(renewTradeTypes.fulfilled, (state, { payload: tabs }) => {
        if (!tabs) return;
        state.tradeTypeIndex = placeOfTab(state.tradeTypes[state.tradeTypeIndex], tabs);
        state.tradeTypes = tabs;
      })
      .addCase(fetchTradeSymbol.pending, (state, { meta }) => {
        state.latestRequest.tradeSymbol = meta.requestId;
        state.tradeSymbolLoading = true;
        state.tradeSymbolError = null;
      })
      .addCase(fetchTradeSymbol.fulfilled, (state, { payload, meta }) => {
        if (state.latestRequest.tradeSymbol !== meta.requestId) return;
        const { list, total, page } = payload;
        state.tradeSymbol = page === 1 ? list : [...state.tradeSymbol, ...list];
        state.hasMore = state.tradeSymbol.length < total;
        state.page = state.hasMore ? page + 1 : page;
        state.tradeSymbolLoading = false;
        if (page === 1) state.isSkeletonLoading = false;
      })
      .addCase(fetchTradeSymbol.rejected, (state, { error, meta }) => {
        if (state.latestRequest.tradeSymbol !== meta.requestId) return;
        state.tradeSymbolLoading = false;
        state.tradeSymbolError = error.message ?? null;
        state.isSkeletonLoading = false;
      })
      .addMatcher(
        isAnyOf(fetchSymbolInfo.fulfilled, renewSymbolInfo.fulfilled),
        (state, { payload }) => {
          Object.assign(state.symbolInfo, payload);
        },
      )
      // The account is that of a login, and must not serve the next one if its own cannot be had.
      .addMatcher(endsLogin, (state) => {
        const last = state.defaultAccount;
        if (last && !Number(last.loginid)) state.visitorAccount = last;
        state.defaultAccount = null;
        state.isAccountKnown = false;
        state.hasAccountFailed = false;
        state.switchTarget = null;
        delete state.latestRequest.account;
      }),
});

export const {
  setDefaultAccount,
  updateCurrentAccount,
  resetAccountState,
  setSwitchTarget,
  setTradeTypes,
  setTradeTypeIndex,
  setTradeSymbol,
  addTradeSymbol,
  deleteTradeSymbol,
  setPage,
  resetTradeSymbol,
  resetErrors,
  setTradeMode,
  takeChoice,
  nameChoices,
  setSymbolInfo,
  setSymbolInfoProperty,
  resetSymbolInfo,
  setIsSkeletonLoading,
} = accountSlice.actions;

export default accountSlice.reducer;

export const selectAccountState = (state: RootState) => state.account;

export const selectDefaultAccount = (state: RootState) => state.account.defaultAccount;
/** Whether nobody knows yet which account a signed-in member has, or that they have none. */
export const selectIsAccountAwaited = ({ auth, account }: RootState) =>
  auth.isLoggedIn && account.defaultAccount === null && !account.isAccountKnown;
export const selectHasAccountFailed = (state: RootState) => state.account.hasAccountFailed;
/** No order goes out while there is one: nobody could say which account it would be for. */
export const selectSwitchTarget = (state: RootState) => state.account.switchTarget;
export const selectAccountLoginId = (state: RootState) =>
  state.account.defaultAccount?.loginid ?? 0;
export const selectAccountServerName = (state: RootState) =>
  state.account.defaultAccount?.server_name;
export const selectAccountServerId = (state: RootState) =>
  Number(state.account.defaultAccount?.server_id) || 0;
export const selectAccountCurrency = (state: RootState) =>
  state.account.defaultAccount?.currency || 'USD';
export const selectAccountType = (state: RootState) =>
  state.account.defaultAccount?.mt_type || ACCOUNT_TYPE.MT4;
export const selectAccountBalance = (state: RootState) =>
  state.account.defaultAccount?.balance || 0;
export const selectAccountEquity = (state: RootState) => state.account.defaultAccount?.equity || 0;
export const selectAccountCredit = (state: RootState) => state.account.defaultAccount?.credit || 0;
export const selectAccountMargin = (state: RootState) =>
  Number(state.account.defaultAccount?.margin);
export const selectAccountMarginFree = (state: RootState) => {
  const marginFree = state.account.defaultAccount?.margin_free;
  return marginFree !== undefined && Number(marginFree) !== 0 ? marginFree : 'Demo';
};
export const selectAccountReal = (state: RootState) => state.account.defaultAccount?.real ?? 0;
export const selectAccountName = (state: RootState) =>
  state.account.defaultAccount?.account_name ?? '';
export const selectAccountServerOffsetSeconds = (state: RootState) =>
  state.account.defaultAccount?.server_offset_seconds ?? 0;

export const selectTradeTypes = (state: RootState) => state.account.tradeTypes;
export const selectTradeSymbol = (state: RootState) => state.account.tradeSymbol;
export const selectPage = (state: RootState) => state.account.page;
export const selectHasMore = (state: RootState) => state.account.hasMore;
export const selectTradeTypeIndex = (state: RootState) => state.account.tradeTypeIndex;
export const selectHasUnnamedChoice = ({ account }: Pick<RootState, 'account'>) =>
  OWN_CHOICES.some((choice) => account.choiceOwners[choice] === undefined);
/** Whether a choice counts for whoever is signed in, or has no name yet. */
export const selectIsOwnChoice =
  (choice: OwnChoice) =>
  ({ account, auth }: RootState): boolean => {
    const owner = account.choiceOwners[choice];
    return owner === undefined || String(owner) === String(auth.userInfo?.id);
  };
export const selectTradeMode = (state: RootState) =>
  selectIsOwnChoice('tradeMode')(state) ? state.account.tradeMode : TRADE_MODE.STANDARD;
export const selectIsSkeletonLoading = (state: RootState) => state.account.isSkeletonLoading;
export const selectTradeTypesLoading = (state: RootState) => state.account.tradeTypesLoading;
export const selectTradeSymbolLoading = (state: RootState) => state.account.tradeSymbolLoading;
export const selectTradeTypesError = (state: RootState) => state.account.tradeTypesError;
export const selectTradeSymbolError = (state: RootState) => state.account.tradeSymbolError;
export const selectSymbolInfo = (state: RootState) => state.account.symbolInfo;
export const selectSymbolInfoBySymbol = (symbol: string) => (state: RootState) =>
  state.account.symbolInfo[symbol];
