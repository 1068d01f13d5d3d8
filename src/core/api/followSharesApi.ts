import { ask } from '../http/ask';
import type { Numeric } from '../trading/types';

import type { FollowFamily } from './followSignalsApi';
import type { Id, List, OptionalWindow, PageQuery } from './shapes';

/** A copy on which the member earns, since they brought the follower. Amounts are dollars. */
export interface CopyShareInviteRecord {
  id?: Id;
  copy_id: Id;
  signal_id?: Id;
  signal_name?: string;
  apply_image?: string;
  /** 1 by sharing, 2 by invitation, 3 by both. */
  is_share_or_invite?: Numeric;
  copy_status?: Numeric;
  /** Lots. */
  volume?: Numeric;
  share_amount?: Numeric;
  invite_amount?: Numeric;
  /** Percent. */
  share_rate?: Numeric;
  invite_rate?: Numeric;
  copy_member_avatar?: string;
  copy_member_nickname?: string;
  /** Unix seconds. */
  copy_created_at?: Numeric;
}

export interface ShareInviteSettlement {
  id?: Id;
  /** Two unix times with a hyphen between. */
  settle_period?: string;
  settle_time?: Numeric;
  share_fee?: Numeric;
  invite_fee?: Numeric;
}

export interface ShareInviteSettlements extends List<ShareInviteSettlement> {
  summary?: { share_fee?: Numeric; invite_fee?: Numeric };
}

/** What copies of others earn the member. */
export const createSharesApi = (family: FollowFamily) => {
  const path = (name: string): string => `/api/${family}/${name}`;
  return {
    /** `type` is 1 for sharing and 2 for invitations. */
    getSharedCopies: (params: PageQuery & OptionalWindow & { type?: 1 | 2 }) =>
      ask<List<CopyShareInviteRecord>>({ list: [] }, path('my_share_and_invite_sum'), params),

    getShareSettlements: (params: PageQuery & OptionalWindow & { signal_id: Id; copy_id: Id }) =>
      ask<ShareInviteSettlements>({ list: [] }, path('my_share_and_invite_list'), params),
  };
};
