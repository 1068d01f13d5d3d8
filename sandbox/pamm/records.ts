import type { Account, Case, State } from '../book/records';
import type { Member } from '../broker';
import type { Profile } from '../copying/records';

/** Times are milliseconds in UTC, amounts are in the currency of the product unless they are said to be something else. */

/** When a product is settled. */
export type Cycle = 'days' | 'weeks' | 'months' | 'month_end';

/** What investors pay, and who else has a part of that. Rates are percent. */
export interface Terms {
  /** Of what a holding has earned above its highest value. */
  performace_fee: number;
  /** Of its value, for a year. */
  management_fee: number;
  share1_value: number;
  share2_value: number;
  /** The first one for who has invited the investor, the next for who has invited that member. */
  inviteRates: number[];
  cycle: Cycle;
  minimum_deposit: number;
  /** What all investors together can put in. */
  capacity: number;
}

/** An account that its manager trades for others. */
export interface Product {
  id: number;
  uuid: string;
  publisher: Member;
  /** Whether the manager decides on applications, and not a clerk. */
  isOwnJudge: boolean;
  account: Account;
  profile: Profile;
  terms: Terms;
  isOvert: boolean;
  showsTrades: boolean;
  createdAt: number;
  closedAt?: number;
  /** Of the publication. */
  review: Case;
  /** A new profile that is not live yet. */
  change?: { profile: Profile; review: Case };
  /** When the profile was changed. */
  changes: number[];
  /** Who has given the manager a power of attorney. */
  signers: Set<Member>;
}

/** What an investor has in a product. */
export interface Holding {
  id: number;
  product: Product;
  member: Member;
  createdAt: number;
  lastBoughtAt: number;
  closedAt?: number;
  invested: number;
  withdrawn: number;
  /** Its value after the last settlement, with all that was put in or taken out since. */
  base: { time: number; amount: number };
  /** The highest such value. */
  highWater: number;
  /** Who has brought the investor to this product. */
  sharer?: Member;
  /** Who has brought the investor to the broker, and who has brought that member. */
  inviters: Member[];
}

/** How the app names them. */
export const APPLICATION = {
  SUBSCRIPTION: 1,
  ADDITION: 5,
  REDEMPTION: 10,
  FULL_REDEMPTION: 15,
  CLOSING: 20,
} as const;

/** An investor wants to put money in, or to have it back. */
export interface Application {
  id: number;
  type: (typeof APPLICATION)[keyof typeof APPLICATION];
  product: Product;
  member: Member;
  amount: number;
  /** Where the money comes from or goes to, and how much that is in its currency. */
  account: Account;
  converted: number;
  /** What is redeemed. */
  holding?: Holding;
  sharer?: Member;
  inviters: Member[];
  createdAt: number;
  state: State;
  decidedAt?: number;
  /** What the investor reads of the decision. */
  remark?: string;
}

/** The fees of a holding for a while. */
export interface Settlement {
  id: number;
  holding: Holding;
  period: [start: number, end: number];
  /** By then. */
  invested: number;
  withdrawn: number;
  /** Before the fees. */
  value: number;
  highWater: number;
  /** Of the period. */
  profit: number;
  performance: number;
  management: number;
}

export const isInvestment = ({ type }: Pick<Application, 'type'>): boolean =>
  type < APPLICATION.REDEMPTION;
