import type { SmartCopyStatus } from '../../src/core/api/smartCopyCopiesApi';
import type { Account, Case } from '../book/records';
import type { Member } from '../broker';
import type { Share } from '../copying/fees';
import type { Follower, Profile } from '../copying/records';

/** Times are milliseconds in UTC, amounts are in the signal's currency unless they are said to be dollars. */

export interface SmartProfile extends Profile {
  /** Everybody may see it, once it has come up to the conditions for that. */
  isOvert: boolean;
}

/** Rates are percent. */
export interface SmartTerms {
  minimum_deposit: number;
  /** The most that all followers together may put in. */
  capacity: number;
  /** Of the profit above the last high. */
  performace_fee: number;
  share1_value: number;
  share2_value: number;
  /** The first one for who has invited the follower, the next for who has invited that member. */
  inviteRates: number[];
  settlement: { type: 'days' | 'months'; value: number };
}

/** An account of the platform that others put their money on. */
export interface SmartSignal {
  id: number;
  publisher: Member;
  account: Account;
  profile: SmartProfile;
  terms: SmartTerms;
  isRecommended: boolean;
  createdAt: number;
  closedAt?: number;
  /** Of the publication. */
  review: Case;
  /** A new profile that is not live yet. */
  change?: { profile: SmartProfile; review: Case };
  /** When the profile was changed. */
  changes: number[];
}

/** Money from a wallet that does what a signal does, on an account of its own. */
export interface SmartCopy extends Follower {
  id: number;
  signal: SmartSignal;
  member: Member;
  createdAt: number;
  closedAt?: number;
  /** When the money was back in the wallet. */
  returnedAt?: number;
  /** The highest net value that was settled, with all that was put in since. */
  highest: number;
  settledUntil: number;
  /** Who has brought the follower to this signal. */
  sharer?: Member;
  /** Who has brought the follower to the broker, and who has brought that member. */
  inviters: Member[];
}

/** What a copy has come to in a period, and what it has paid for that. */
export interface Settlement {
  id: number;
  copy: SmartCopy;
  period: { start: number; end: number };
  invested: number;
  /** Before the fee. */
  equity: number;
  /** What the equity was measured against. */
  highest: number;
  profit: number;
  fee: number;
  /** Who got it, in dollars. */
  shares: Share[];
}

export const uuidOf = ({ id }: SmartSignal): string => `S${id}`;

/** 1 running, 2 stopping, 3 stopped. */
export const copyStatusOf = ({ closedAt, returnedAt }: SmartCopy): SmartCopyStatus => {
  if (returnedAt) return 3;
  return closedAt ? 2 : 1;
};
