import { ask } from '../http/ask';
import { post } from '../http/client';
import type { Numeric } from '../trading/types';

import type { FollowFamily, SubscriptionPrices } from './followSignalsApi';
import type { Id, Page, PageQuery, TimeBound } from './shapes';
import type { InformationAudit } from './signalProfileApi';

/** Their callers tell of what goes wrong. */
const UNTOLD = { showToast: false };

/** A signal that the member has published. Amounts are dollars, ratios percent, times unix seconds. */
export interface PublishedSignalRecord extends SubscriptionPrices {
  signal_id?: Id;
  /** Names it where the other is missing. */
  uuid?: Id;
  /** The login whose trades it shows. */
  account?: Id;
  sign_name?: string;
  apply_image?: string;
  /** The introduction comes under any of these. */
  description?: string;
  desc?: string;
  signal_desc?: string;
  /** -1 cancelled, 0 under review, 2 rejected, 9 live. */
  status?: Numeric;
  reject_content?: string;
  information_audit?: InformationAudit | null;
  /** 1 social, 0 private. */
  is_overt?: Numeric;
  /** 1: paid by subscription, 2 by a share of the profit. */
  fee_type?: Numeric;
  profit_fee?: Numeric;
  share1_value?: Numeric;
  share2_value?: Numeric;
  share1_amount?: Numeric;
  share2_amount?: Numeric;
  invite_config: { level: Numeric; value?: Numeric; amount?: Numeric }[];
  all_sub_fee?: Numeric;
  copy_count_ing?: Numeric;
  copy_count?: Numeric;
  /** What the member has earned. */
  real_get_fee?: Numeric;
  get_sub_fee?: Numeric;
  freeze_sub_fee?: Numeric;
  return_sub_fee?: Numeric;
  create_time?: Numeric;
  close_time?: Numeric;
}

/** What a follower has paid the member, and where it went. */
interface FollowerFees {
  copy_id?: Id;
  signal_id?: Id;
  signal_name?: string;
  fee_type?: Numeric;
  sub_fee?: Numeric;
  real_get_fee?: Numeric;
  share_fee?: Numeric;
  invite_fee?: Numeric;
  return_subscribe_fee?: Numeric;
  copy_status?: Numeric;
  copy_create_time?: Numeric;
  copy_expired_time?: Numeric;
}

export interface SignalFollowerRecord extends FollowerFees {
  apply_image?: string;
  get_sub_fee?: Numeric;
  freeze_sub_fee?: Numeric;
  close_time?: Numeric;
  /** Only in the cross-platform family: 0 once the copy has ended, and all fees with their two parts. */
  status?: Numeric;
  all_sub_fee?: Numeric;
  total_performace_fee?: Numeric;
}

export interface SignalEarningRecord extends FollowerFees {
  id?: Id;
  signal_profile_photo?: string;
  /** Above 0 while the signal runs. */
  signal_status?: Numeric;
  get_subscribe_fee?: Numeric;
  freeze_subscribe_fee?: Numeric;
  /** In the cross-platform family it has the other name. */
  settle_time?: Numeric;
  calculate_time?: Numeric;
}

/** What followers have paid, and where it went. */
export interface SubscriptionStatistics {
  get_subscribe_fee?: Numeric;
  freeze_sub?: Numeric;
  real_get?: Numeric;
  return_subscribe_fee?: Numeric;
  share_fee?: Numeric;
  invite_fee?: Numeric;
}

export interface SignalEarnings extends Page<SignalEarningRecord> {
  /** Only in the cross-platform family. */
  statics?: SubscriptionStatistics;
}

export interface PublishedSignals extends Page<PublishedSignalRecord> {
  /** The days and times within which a signal may be edited, with a comma between. */
  config?: { follow_edit_rate?: string };
}

/** Dollars that subscriptions have brought the member. */
export interface PublisherTotals {
  total_sub?: Numeric;
  get_sub_fee?: Numeric;
  freeze_sub_fee?: Numeric;
  share_fee?: Numeric;
  invite_fee?: Numeric;
}

/** What the review of its texts gave: 2 when a text went without. */
interface Reviewed {
  check_content_result: 1 | 2;
}

export interface NewSignal extends SubscriptionPrices, Reviewed {
  server_name: string;
  loginid: Id;
  name: string;
  desc: string;
  photo: string;
  is_overt: 0 | 1;
  fee_type: 1;
  share1_value?: Numeric;
  share2_value?: Numeric;
  invite_config: { level: number; value: Numeric }[];
}

interface PublisherFilter extends PageQuery {
  /** Subscriptions: added where the family knows signals that share the profit too. */
  fee_type?: 1;
  start_time?: TimeBound;
  end_time?: TimeBound;
}

/** How a signal is published is still to be agreed on with the server: path and fields are named nowhere else. */
const PUBLISH = 'publish';

/** What publishers see of their signals of one family. */
export const createPublisherApi = (family: FollowFamily) => {
  const path = (name: string): string => `/api/${family}/${name}`;
  const subscriptions = family === 'follow' ? { fee_type: 1 } : {};
  return {
    getPublishedSignals: (params: PublisherFilter & { status?: Numeric }) =>
      ask<PublishedSignals>({ list: [{ invite_config: [] }], total: 0 }, path('my_pub_list'), {
        ...subscriptions,
        ...params,
      }),

    getFollowers: (params: PublisherFilter & { keyword: string }) =>
      ask<Page<SignalFollowerRecord>>({ list: [], total: 0 }, path('my_pub_member_list'), {
        ...subscriptions,
        ...params,
      }),

    getPublisherEarnings: (params: PublisherFilter & { keyword: string }) =>
      ask<SignalEarnings>({ list: [], total: 0 }, path('my_fee_and_profit'), {
        ...subscriptions,
        ...params,
      }),

    /** By the way a signal is paid. */
    getPublisherTotals: () => ask<{ 1?: PublisherTotals } | null>(() => ({}), path('my_pub_sum')),

    publishSignal: (signal: NewSignal) => post(path(PUBLISH), signal, UNTOLD),
  };
};

// The same for both families

/** Withdraws what is under review as well. */
export const cancelFollowSignal = (params: { signal_id: Id }) =>
  post('/api/follow/cancel_signal', params, UNTOLD);

/** With open positions a signal can't be cancelled. */
export const getSignalHasPositions = (params: { signal_id: Id }) =>
  ask<{ is_position: boolean }>({ is_position: false }, '/api/follow/my_pub_is_position', params);

export const editFollowSignal = (
  params: Reviewed & { id: Id; name: string; desc: string; photo: string },
) => post('/api/v2/follow/edit', params, UNTOLD);
