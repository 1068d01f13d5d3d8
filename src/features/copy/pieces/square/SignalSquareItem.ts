import type { Id } from '@/core/api/shapes';
import type { Numeric } from '@/core/trading/types';

/** What the lists show of a product that can be copied, whichever it is. Rates are percent. */
export interface SignalSquareItem {
  uuid: Id;
  pamm_name?: string;
  profile_photo?: string;
  /** The publisher. */
  nickname?: string;
  avatar?: string;
  /** Unix seconds. */
  created_at?: Numeric;
  total_earning_rate?: Numeric;
  /** A curve, in the order drawn. */
  earning_days?: readonly { date?: string; earning_rate: Numeric }[] | null;
  /** Not negative. */
  max_drawdown?: Numeric;
  performace_fee?: Numeric;
}
