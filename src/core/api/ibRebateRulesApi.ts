import { ask } from '../http/ask';
import { post } from '../http/client';
import type { Numeric } from '../trading/types';

import type { Id } from './shapes';

/** The tabs of the rebate rules, one for each kind of trading server. */
export const commissionServerType = () =>
  ask<{ value: string; label: string }[]>(
    [{ value: '', label: '' }],
    '/api/v2/agent/commission_config_server',
    {},
  );

/** What a broker and an agent below them earn by one rule. */
export interface CommissionRule {
  /** Two servers can give the same one. */
  rule_id: Id;
  title: string;
  symbol_title: string[];
  /** The broker's own rebate, the agent's, and what that one gets on top. */
  ib_value: Numeric;
  member_value: Numeric;
  extra_commission_value?: Numeric | null;
  /** "POINT" counts in pips, anything else in dollars, each for a lot. */
  comm_type: string;
  member_id: Id;
  server_id: Id;
}

/** `ver` and `title` may be "" for all. */
export const commissionData = (params: { member_id: number; ver: string; title: string }) =>
  ask<CommissionRule[]>([{ symbol_title: [] }], '/api/v2/agent/commission_config', params);

export const commissionServerConfigNew = (params: object) =>
  post('/api/agent/commission_server_new', params);

export const setCommission = (params: {
  member_id: number;
  server_id: Id;
  params: { rule_id: Id; value: number }[];
}) => post('/api/v2/agent/set_commission', params);

/** Gives the agent so many percent of the broker's own rebate, by every rule. */
export const setCommissionMulti = (params: { member_id: number; proportion: number }) =>
  post('/api/v2/agent/set_commission_multi', params);
