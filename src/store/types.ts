import type { ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';

import type { AppConfig, FollowSettings } from '@/core/types';

import type { AccountState } from './slice/AccountSlice';
import type { AppReviewConfigState } from './slice/AppReviewConfigSlice';
import type { AuthState } from './slice/AuthSlice';
import type { DomainState } from './slice/DomainSlice';
import type { FetchedState } from './slice/fetchedSlice';
import type { HtmlAssetState } from './slice/HtmlAssetSlice';
import type { LanguageState } from './slice/LanguageSlice';
import type { MarketDataState } from './slice/MarketDataSlice';
import type { OrderState } from './slice/OrderSlice';
import type { SymbolAssetState } from './slice/SymbolAssetSlice';
import type { WebSocketState } from './slice/WebSocketSlice';

/** Written out rather than inferred, since the slices' own actions read it. */
export interface RootState {
  auth: AuthState;
  account: AccountState;
  language: LanguageState;
  marketData: MarketDataState;
  htmlAsset: HtmlAssetState;
  symbolAsset: SymbolAssetState;
  webSocket: WebSocketState;
  order: OrderState;
  followSetting: FetchedState<FollowSettings>;
  config: FetchedState<AppConfig>;
  domain: DomainState;
  appReviewConfig: AppReviewConfigState;
}

export type AppDispatch = ThunkDispatch<RootState, undefined, UnknownAction>;
