import { ask } from '../http/ask';
import type { RequestOptions } from '../http/client';
import type { Numeric } from '../trading/types';

import type { ProfitShareRecord } from './profitShareRecord';
import type { Id, List, OptionalWindow, PageQuery } from './shapes';

// What copies of own-platform signals earn the members who shared the signal or invited the follower

/** A copy on which the member earns. Amounts are in its currency, rates percent, times unix seconds. */
export interface ShareInviteRecord {
  id?: Id;
  copy_id: Id;
  /** The signal's. */
  uuid?: string;
  strategy_name?: string;
  profile_photo?: string;
  /** 1 by sharing, 2 by invitation, 3 by both. */
  is_share_or_invite?: Numeric;
  /** -1 to be settled, 0 to be redeemed, 1 running, 2 stopping, 3 and more stopped. */
  m_status?: Numeric;
  currency_symbol?: string;
  /** What the copy is worth. */
  show_equity?: Numeric;
  share_amount?: Numeric;
  invite_amount?: Numeric;
  share_level?: Numeric;
  invite_level?: Numeric;
  share_rate?: Numeric;
  invite_rate?: Numeric;
  /** The follower. */
  avatar?: string;
  nickname?: string;
  copy_member_id?: Id;
  member_id?: Id;
  copy_member_nickname?: string;
  copy_created_at?: Numeric;
}

export interface SharedQelCopies extends Partial<List<ShareInviteRecord>> {
  /** Some servers put it elsewhere. */
  total?: Numeric;
  /** Followers whom the member has brought, and those of them who copy now. */
  develop_member_count?: Numeric;
  current_subscribe_member_count?: Numeric;
}

/** `type` is 1 for sharing, 2 for invitations, and nothing or 3 for both. Bounds are unix seconds. */
export interface SharedCopiesFilter {
  type?: 1 | 2 | 3;
  m_status?: 1 | 2 | 3;
  copy_created_start?: number;
  copy_created_end?: number;
}

export const getSharedQelCopies = (
  params: PageQuery & SharedCopiesFilter,
  options?: RequestOptions,
) =>
  ask<SharedQelCopies>({ list: () => [] }, '/api/follow1/my_share_and_invite_sum', params, options);

/** Asks for a file in the download centre. The screen explains a refusal itself. */
export const exportMyShareAndInviteSum = (params: SharedCopiesFilter) =>
  ask<{ module_name?: string }>({}, '/api/follow1/export_my_share_and_invite_sum', params, {
    isBackground: true,
  });

/** What the member has earned. */
interface MemberShares {
  member_share_fee?: Numeric;
  member_invite_fee?: Numeric;
}

export type QelShareSettlement = MemberShares &
  Pick<ProfitShareRecord, 'id' | 'settle_period' | 'settle_time'>;

export interface QelShareSettlements extends Partial<List<QelShareSettlement>> {
  summary?: MemberShares & { member_share_rate?: Numeric; member_invite_rate?: Numeric };
}

export const getQelShareSettlements = (
  params: PageQuery & OptionalWindow & { uuid: Id; copy_id: Id },
) =>
  ask<QelShareSettlements>(
    { list: () => [], summary: () => ({}) },
    '/api/follow1/my_share_and_invite_list',
    params,
  );
