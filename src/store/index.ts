import { combineReducers, configureStore, type UnknownAction } from '@reduxjs/toolkit';
import { persistStore } from 'redux-persist';

import { isSameTradingAccount } from '@/core/trading/sameAccount';

import { forgetLastMember } from './forgetLastMember';
import { mirrorUserInfo } from './mirrorUserInfo';
import { persisted, restoreTokens } from './persistence';
import account, {
  nameChoices,
  resetSymbolInfo,
  selectHasUnnamedChoice,
} from './slice/AccountSlice';
import appReviewConfig from './slice/AppReviewConfigSlice';
import auth from './slice/AuthSlice';
import config from './slice/ConfigSlice';
import domain from './slice/DomainSlice';
import followSetting from './slice/FollowSettingSlice';
import htmlAsset from './slice/HtmlAssetSlice';
import language from './slice/LanguageSlice';
import marketData, { isLive } from './slice/MarketDataSlice';
import order, { resetOrderState } from './slice/OrderSlice';
import symbolAsset from './slice/SymbolAssetSlice';
import webSocket from './slice/WebSocketSlice';

const reduceAll = combineReducers({
  auth: persisted(
    'auth',
    auth,
    ['isLoggedIn', 'userInfo', 'banTime', 'withdrawBanTime', 'withdrawRiskSecurityText'],
    { migrate: restoreTokens },
  ),
  account: persisted('account', account, ['defaultAccount', 'tradeMode', 'choiceOwners']),
  language: persisted('language', language, ['lang', 'languageOptions', 'matchedLanguage']),
  marketData: persisted('marketData', marketData, ['marketData'], { throttle: 5000 }),
  htmlAsset,
  symbolAsset,
  webSocket,
  order,
  followSetting,
  config,
  domain: persisted('domain', domain, ['bestDomain', 'lastUpdated']),
  appReviewConfig,
});

/** Choices without a name are those of whoever is signed in first. */
function reduceNamed(
  state: ReturnType<typeof reduceAll> | undefined,
  action: UnknownAction,
): ReturnType<typeof reduceAll> {
  const next = reduceAll(state, action);
  const memberId = next.auth.userInfo?.id;
  if (memberId === undefined || !selectHasUnnamedChoice(next)) return next;
  return reduceAll(next, nameChoices(memberId));
}

/** Orders, and the terms on which symbols are traded, belong to an account and end with it. */
function reduceOthers(
  state: ReturnType<typeof reduceAll> | undefined,
  action: UnknownAction,
): ReturnType<typeof reduceAll> {
  const next = reduceNamed(state, action);
  const [before, after] = [state?.account.defaultAccount, next.account.defaultAccount];
  if (before === after || isSameTradingAccount(before, after)) return next;
  return [resetOrderState(), resetSymbolInfo()].reduce(reduceAll, next);
}

/**
 * Quotes and profits concern one slice alone and come thousands of times a second. They skip the
 * other slices, and the persistence too, which hears of them through `keepQuotes`.
 */
function rootReducer(
  state: ReturnType<typeof reduceAll> | undefined,
  action: UnknownAction,
): ReturnType<typeof reduceAll> {
  if (!state || !isLive(action)) return reduceOthers(state, action);
  const live = marketData(state.marketData, action);
  return { ...state, marketData: live as typeof state.marketData };
}

export const store = configureStore({
  reducer: rootReducer,
  middleware: (defaults) =>
    // Some slices hold values that are not plain data, such as a set of tickets.
    defaults({ serializableCheck: false, immutableCheck: false }).concat(
      mirrorUserInfo,
      forgetLastMember,
    ),
  // Changes of quotes and profits wake the views once per frame.
  enhancers: (defaults) => defaults({ autoBatch: { type: 'raf' } }),
});

/** Restores the persisted slices from now on. */
export const persistor = persistStore(store);
