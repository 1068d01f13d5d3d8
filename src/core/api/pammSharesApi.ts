import { ask } from '../http/ask';
import type { Numeric } from '../trading/types';

import type { Id, List, OptionalWindow, PageQuery } from './shapes';

/** Whether the member earns on investments of others. */
export const getPammIsShareOrInvite = () => ask<boolean>(false, '/api/pamm/is_share_or_invite', {});

/** An investment that the member has brought. Amounts are in its currency, rates percent. */
export interface PammShareInviteRecord {
  id?: Id;
  /** The product. */
  uuid: string;
  copy_id: Id;
  strategy_name?: string;
  profile_photo?: string;
  /** The investor. */
  nickname?: string;
  avatar?: string;
  /** 1 by sharing, 2 by invitation, 3 by both. */
  is_share_or_invite?: Numeric;
  /** -1 waits for its settlement, 0 for its redemption, 1 runs; above that it has ended. */
  copy_status?: Numeric;
  /** What it is worth. */
  show_equity?: Numeric;
  currency_symbol?: string;
  share_amount?: Numeric;
  invite_amount?: Numeric;
  share_rate?: Numeric;
  invite_rate?: Numeric;
  /** Unix seconds. */
  copy_created_at?: Numeric;
}

export interface PammShareInviteSettlement {
  id?: Id;
  /** Two unix times with a hyphen between. */
  settle_period?: string;
  settle_time?: Numeric;
  member_share_fee?: Numeric;
  member_invite_fee?: Numeric;
  currency?: string;
}

export interface PammShareInviteSettlements extends Partial<List<PammShareInviteSettlement>> {
  summary?: { member_share_fee?: Numeric; member_invite_fee?: Numeric };
}

/** `type` is 1 for sharing and 2 for invitations. */
export const getPammSharedInvestments = (params: PageQuery & OptionalWindow & { type?: 1 | 2 }) =>
  ask<Partial<List<PammShareInviteRecord>>>(
    { list: () => [] },
    '/api/pamm/my_share_and_invite_sum',
    params,
  );

export const getPammShareSettlements = (
  params: PageQuery & OptionalWindow & { uuid: string; copy_id: Id },
) =>
  ask<PammShareInviteSettlements>(
    { list: () => [], summary: () => ({}) },
    '/api/pamm/my_share_and_invite_list',
    params,
  );
