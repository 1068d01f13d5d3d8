import type { CopySettings } from '../../src/core/api/followSetupApi';
import type { FollowFamily, SubscriptionPrices } from '../../src/core/api/followSignalsApi';
import type { Account, Case } from '../book/records';
import type { Member } from '../broker';

/** Times are milliseconds in UTC, amounts are dollars unless they are said to be something else. */

/** How many pictures signals can choose from. */
export const PICTURES = 12;

/** What a signal shows of itself to everybody. */
export interface Profile {
  name: string;
  desc: string;
  /** The id of a picture. */
  photo: number;
  /** Of a publisher who writes in another language. */
  translation?: { name: string; desc: string };
}

/** What a signal costs, and who has a part of that. Rates are percent. */
export interface Terms extends Required<SubscriptionPrices> {
  /** 1: paid by subscription, 2 by a share of the profit. */
  fee_type: 1 | 2;
  profit_fee: number;
  share1_value: number;
  share2_value: number;
  /** The first one for who has invited the follower, the next for who has invited that member. */
  inviteRates: number[];
}

/** An account that others may copy. */
export interface Signal {
  id: number;
  family: FollowFamily;
  publisher: Member;
  account: Account;
  profile: Profile;
  terms: Terms;
  isOvert: boolean;
  isRecommended: boolean;
  /** What it trades; nothing means everything. */
  symbols: string[];
  createdAt: number;
  closedAt?: number;
  /** Of the publication. */
  review: Case;
  /** A new profile that is not live yet. */
  change?: { profile: Profile; review: Case };
  /** When the profile was changed. */
  changes: number[];
}

/** An account that does what another one does. */
export interface Follower {
  signal: { account: Account };
  account: Account;
  settings: Pick<
    CopySettings,
    'direct' | 'follow_times' | 'symbols' | 'symbol_match' | 'target_profit' | 'stop_loss'
  >;
}

/** A signal that is copied onto an account. */
export interface Copy extends Follower {
  id: number;
  signal: Signal;
  member: Member;
  createdAt: number;
  closedAt?: number;
  isPaused?: boolean;
  /** Who has brought the follower to this signal. */
  sharer?: Member;
  /** Who has brought the follower to the broker, and who has brought that member. */
  inviters: Member[];
}

/** What a copy has made, or should have made, of a position of its signal. */
export interface CopiedOrder<Copying extends Follower = Copy> {
  id: number;
  copy: Copying;
  /** The copy may have moved to another one since. */
  account: Account;
  /** The position of the signal. */
  source: number;
  /** The position that copies it, unless it could not be opened. */
  ticket?: number;
  symbol: string;
  cmd: number;
  lots: number;
  at: number;
  /** Why it could not be opened. */
  memo?: string;
}

/** What a follower has paid. */
export interface Fee {
  id: number;
  copy: Copy;
  /** Which has paid. */
  account: Account;
  kind: 'subscription' | 'profit';
  amount: number;
  /** Of a subscription. */
  months: number;
  paidAt: number;
  /** What it is paid for. */
  period: [start: number, end: number];
  /** When those who earn it got it. */
  settledAt?: number;
  refundedAt?: number;
}

export const statusOf = ({
  closedAt,
  review,
}: Pick<Signal, 'closedAt' | 'review'>): -1 | 0 | 2 | 9 =>
  closedAt ? -1 : ({ waiting: 0, refused: 2, done: 9 } as const)[review.state];

/** 1 running, 0 paused, -1 ended. */
export const copyStatusOf = ({ closedAt, isPaused }: Copy): -1 | 0 | 1 =>
  closedAt ? -1 : isPaused ? 0 : 1;
