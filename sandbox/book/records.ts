/** Times are milliseconds in UTC, amounts are in the currency beside them. */

/** A member's account on a trade server, or their wallet. Fields keep the server's names. */
export interface Account {
  id: number;
  /** With this id the member makes it the current one. */
  ext_id: number;
  memberId: number;
  /** External ones are held at other brokers. A copy does what a signal does, with money of the wallet. */
  kind: 'trading' | 'wallet' | 'external' | 'copy';
  /** Two servers can give the same login. The wallet's is the member's id. */
  loginid: number;
  /** 0 for the wallet. */
  server_id: number;
  server_name: string;
  mt_type: string;
  /** 1 live, 0 demo. */
  real: 0 | 1;
  account_name: string;
  /** The label of the group that it was opened in. */
  open_account_type: string;
  currency: string;
  leverage: number;
  /** 0 plain, 9 own-platform signal account, 10 PAMM. */
  account_type: 0 | 9 | 10;
  /** 1: standard signal account. */
  is_single: 0 | 1;
  /** 1: copy account. */
  is_follow: 0 | 1;
  /** When its record was made; its past can be older. */
  openedAt: number;
  /** What the member has set, for tests to look at. */
  passwords: { trading?: string; readOnly?: string };
  /** Of an external account: whether its broker can be reached. */
  isOnline: boolean;
  isArchived: boolean;
  isCurrent: boolean;
}

/** It holds the money of others as well: members invest in it, and it pays nobody else. */
export const isManaged = ({ account_type }: Pick<Account, 'account_type'>): boolean =>
  account_type === 10;

export type Verdict = 'done' | 'refused';
export type State = 'waiting' | Verdict;

/** Where money comes from or goes to; without an account it is the world outside. */
export interface Side {
  account?: Account;
  amount: number;
  currency: string;
}

export interface Movement {
  id: number;
  /** A bonus goes into the credit, everything else into the balance. */
  kind:
    | 'deposit'
    | 'withdrawal'
    | 'transfer'
    | 'topUp'
    | 'bonus'
    | 'rebate'
    | 'copy'
    | 'copyFee'
    | 'investment'
    | 'redemption'
    | 'pammFee';
  state: State;
  requestedAt: number;
  decidedAt?: number;
  from: Side;
  to: Side;
  /** What one unit that leaves is worth where it arrives. */
  rate: number;
  /** A part of what leaves. */
  fee: number;
  /** Which way it takes outside: a bank transfer unless it is named. */
  channel?: string;
}

/** The closing of a position or of a part of it. */
export interface Deal {
  id: number;
  kind: 'deal';
  account: Account;
  /** The ticket of the position; its parts share it. */
  position: number;
  symbol: string;
  /** The side of the position, as in `SELL_BUY`. */
  cmd: number;
  lots: number;
  openPrice: number;
  closePrice: number;
  openedAt: number;
  closedAt: number;
  tp: number;
  sl: number;
  profit: number;
  interest: number;
  commission: number;
}

export type Entry = Movement | Deal;

/** What a clerk decides. */
export interface Case {
  id: number;
  memberId: number;
  kind:
    | 'deposit'
    | 'withdrawal'
    | 'identity'
    | 'workOrder'
    | 'bio'
    | 'signal'
    | 'signalProfile'
    | 'investment'
    | 'openGroups';
  state: State;
  openedAt: number;
  decidedAt?: number;
  /** Why it was refused. */
  reason?: string;
}
