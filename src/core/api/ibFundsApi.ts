import { ask } from '../http/ask';
import type { Numeric } from '../trading/types';

import type { Id, List, PageQuery } from './shapes';

/** The moments of a payment: decided, paid or asked for. */
export type FundTimeType = 'visit' | 'pay' | 'apply';

/** The bounds of one of these moments: unix seconds, or days "YYYY-MM-DD" of UTC+3. */
export type FundPeriod = Partial<
  Record<`${FundTimeType}_${'start' | 'end'}`, number> &
    Record<`${FundTimeType}_${'start' | 'end'}_date`, string>
>;

export interface IbFundQuery extends PageQuery, FundPeriod {
  /** "0" all, "1" the broker, "2" direct customers, "3" everybody below. */
  search_between: string;
  /** Finds customers. */
  keyword?: string;
  order_id?: string;
  timezone_utc3: 0 | 1;
  status?: string;
}

/** A deposit, withdrawal or bonus of a customer, in dollars. Each list has the fields of its kind. */
export interface IbFundRecord {
  id?: Id;
  member_id: Id;
  nickname: string;
  /** Of a deposit or bonus. */
  amount?: Numeric;
  withdraw_amount?: Numeric;
  /** Of a deposit or withdrawal. */
  order_id?: Id;
  /** Of a bonus. */
  ticket?: Id;
  /** The account that a bonus went to. */
  loginid?: Id;
  /** 9 done, 0 under way; failed is 3 for a withdrawal and -1 for the others. */
  status: Numeric;
  // Each moment as a text, or else in unix seconds.
  apply_date?: string;
  apply_time?: Numeric;
  pay_date?: string;
  pay_time?: Numeric;
  visit_date?: string;
  visit_time?: Numeric;
  /** Why a bonus was given. */
  rule?: string;
  /** The remark of a withdrawal: text, pictures, or a piece of a page. */
  memo?: string | null;
}

type FundLog = List<IbFundRecord> & { total_amount?: Numeric };

export const getDepositList = (filter: IbFundQuery) =>
  ask<FundLog>({ list: [] }, '/api/agent/pay_log', filter);

export const getWithdrawList = (filter: IbFundQuery) =>
  ask<FundLog>({ list: [] }, '/api/agent/withdraw_log', filter);

/** `total_amount` sums the bonuses, `total_in_amount` the deposits that earned them. */
export const getCreditList = (filter: IbFundQuery) =>
  ask<FundLog & { total_in_amount?: Numeric }>({ list: [] }, '/api/agent/credit_log', filter);
