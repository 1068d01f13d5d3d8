import type { Numeric } from '../trading/types';

import type { Id } from './shapes';

/**
 * What one settlement of a copy, or of a share in a managed account, has come to. Amounts are in
 * the row's currency, times are unix seconds.
 */
export interface ProfitShareRecord {
  id: Id;
  /** Two unix times with a hyphen between. */
  settle_period?: string;
  /** Stands in for an empty one, ready to show. */
  period?: string;
  calculate_time?: Numeric;
  settle_time?: Numeric;
  currency?: string;

  /** What was invested in. */
  strategy_uuid?: string;
  strategy_name?: string;
  strategy_profile_photo?: string;

  /** Who invested. */
  copy_member_id?: Id;
  copy_member_nickname?: string;
  /** Who brought them. */
  share_member_nickname?: string;
  copy_id?: Id;
  copy_amount?: Numeric;
  /** 1 running, 2 stopping, 3 stopped. */
  m_status?: Numeric;
  total_investment?: Numeric;
  total_withdrawal?: Numeric;

  /** The high-water mark. */
  copy_equity?: Numeric;
  /** The net value at the end of the period. */
  copy_settle_equity?: Numeric;
  /** The profit against the high-water mark. */
  copy_max_profit?: Numeric;
  /** The profit of the period, before and after fees. */
  copy_profit?: Numeric;
  copy_earn?: Numeric;

  performace_fee?: Numeric;
  management_fee?: Numeric;
  /** Parts of the fee that went to who shared, and to who invited. */
  share_fee?: Numeric;
  invite_fee?: Numeric;
}
