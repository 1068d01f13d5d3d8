import { ask, askKeys } from '../http/ask';
import { post } from '../http/client';
import type { Numeric } from '../trading/types';

import type { FollowFamily } from './followSignalsApi';
import type { Id, List } from './shapes';

/** Their callers tell of what goes wrong. */
const UNTOLD = { showToast: false };

/** How symbols of the signal are named on the account that copies them. */
export interface SymbolMatchRules {
  /** From suffix to suffix, with their points; an empty text is none. */
  suffixs: Record<string, string>;
  symbols: Record<string, string>;
  /** What symbols without a suffix get. */
  mysuffix?: string;
}

/** How a signal is copied, as the member sets it up. */
export interface CopySettings {
  server_name: string;
  loginid: Id;
  mt_type: string;
  /** Months to pay for; an empty text prolongs nothing. */
  sub_month: 1 | 3 | 6 | 12 | '';
  /** 1: every order the other way round. */
  direct: 0 | 1;
  follow_type: 0;
  follow_times: number;
  fund_password: string;
  /** Of the member who shared the signal. */
  invite_code?: string;
  /** An empty list copies them all. */
  symbols?: string[];
  symbol_match?: SymbolMatchRules;
  /** Both in dollars; none without them. */
  target_profit?: number;
  stop_loss?: number;
}

/** An open position of the signal that a copy lacks. */
export interface MissedSignalPosition {
  id: Id;
  ticket: Id;
  /** 0 buy, otherwise sell. */
  cmd: Numeric;
  /** Ready to show. */
  open_time?: string;
  /** Lots. */
  volume?: Numeric;
  symbol: string;
  open_price: Numeric;
  current_price: Numeric;
  /** The signal's. */
  account: Id;
}

export interface MissedSignalPositions extends List<MissedSignalPosition> {
  /** The account that copies. */
  mt?: {
    server_name: string;
    loginid: Id;
    balance: Numeric;
    currency: string;
    /** What the copy has earned, in dollars and percent: only in the cross-platform family. */
    follow_profit_amount?: Numeric;
    earning_rate?: Numeric;
  };
}

/** Setting copies up, and mending what they missed. */
export const createSetupApi = (family: FollowFamily) => {
  const path = (name: string): string => `/api/${family}/${name}`;
  return {
    getSignalSourceSymbols: (params: { signal_id: Id }) =>
      askKeys(path('follow_symbol_list'), params),

    /** Those of an account. */
    getMySymbolList: (params: { server_name: string; loginid: Id; mt_type: string }) =>
      askKeys(path('my_symbol_list'), params),

    getFollowSymbolSuffixs: (params: { signal_id: Id } | { server: string; loginid: Id }) =>
      ask<string[]>([], path('follow_symbol_suffixs'), params),

    getSubCopy: (settings: CopySettings & { signal_id: Id }) => post(path('sub'), settings, UNTOLD),

    /** Limits and rules that the settings lack are lifted. */
    getEditCopy: (settings: CopySettings & { copy_id: Id }) =>
      post(path('edit_sub'), settings, UNTOLD),

    // Positions that a copy missed

    getMissedPositions: (params: { copy_id: Id }) =>
      ask<MissedSignalPositions>({ list: [], mt: () => ({}) }, path('signal_position_list'), {
        ...params,
        page_size: 10_000,
      }),

    /** Copies open positions of the signal after the fact. */
    replenishCopy: (params: { copy_id: Id; ticket: Id[] }) =>
      post(path('fix_order'), params, UNTOLD),
  };
};
