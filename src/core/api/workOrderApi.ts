import { ask, askWhetherDone } from '../http/ask';
import { post } from '../http/client';
import type { EmptyReply } from '../http/replyForm';
import type { Numeric } from '../trading/types';

import type { Id, Page, PageQuery } from './shapes';

/** A question or complaint of a member. */
export interface WorkOrder {
  id: Id;
  /** The trading account that it is about. */
  account: string;
  /** 0 processing, 1 replied, 9 resolved. */
  status: number | string;
  /** The urgency as the server names it, in Chinese. */
  time: string;
  /** The same in the member's language. */
  time_trans: string;
  type_trans: string;
  /** Unix seconds, as in all records here. */
  create_time: Numeric;
  content: string;
  /** Addresses joined by commas. */
  images: string;
  /** The number of a related trade or payment. */
  order_id?: string;
  closed_user_name?: string;
  /** 1 unsatisfied, 3 neutral, 5 satisfied; 2 when the member chose none. */
  evaluate_type?: number | string;
  evaluate_content?: string;
}

/** One message of the conversation. */
export interface WorkOrderStep {
  id: Id;
  /** 1 for the member, any other for the staff. */
  user_type: Numeric;
  reply_by_name?: string;
  create_time: Numeric;
  reply_content: string;
  image_list: string;
}

export interface WorkOrderCounts {
  processing?: number;
  processed?: number;
  closed?: number;
  total?: number;
}

interface WorkOrders {
  list: Partial<Page<WorkOrder>>;
  num?: WorkOrderCounts;
}

const NO_ORDERS: EmptyReply<WorkOrders> = {
  list: { list: () => [{ images: '' }], total: () => 0 },
  num: () => ({ processing: 0, processed: 0, closed: 0, total: 0 }),
};

interface WorkOrderQuery extends PageQuery {
  /** The empty text asks for all. */
  status: number | '';
  keyword: string;
  account: string;
  type: string;
}

export const getWorkOrders = (query: WorkOrderQuery) =>
  ask<WorkOrders>(NO_ORDERS, '/api/work_order/index', query);

/** The list with that one alone. */
export const getWorkOrder = (order: { id: Id }) =>
  ask<WorkOrders>(NO_ORDERS, '/api/work_order/index', order);

/** Newest first, without the member's opening message. */
export const getWorkOrderSteps = (order: { id: Id }) =>
  ask<WorkOrderStep[]>([{ image_list: '' }], '/api/work_order/get_work_order_step', order);

export const reopenWorkOrder = (order: { id: Id }) =>
  askWhetherDone('/api/work_order/reopen_order', order);

/** Their callers tell of what goes wrong. */
const UNTOLD = { showToast: false };

interface Closing {
  id: Id;
  evaluate_type: number;
  evaluate_content: string;
}

export const closeWorkOrder = (closing: Closing) =>
  post('/api/work_order/close_order', closing, UNTOLD);

interface Reply {
  id: Id;
  content: string;
  image_list: string[];
}

export const replyToWorkOrder = (reply: Reply) => post('/api/work_order/reply', reply, UNTOLD);

interface NewWorkOrder {
  time: Id;
  type: Id;
  account: string;
  content: string;
  orderid: string;
  images: string[];
}

export const submitWorkOrder = (order: NewWorkOrder) =>
  post('/api/work_order/submit', order, UNTOLD);

export interface WorkOrderOption {
  label: string;
  value: Id;
  /** Any of them marks the urgency that is chosen at first. */
  default?: unknown;
  isDefault?: unknown;
  is_default?: unknown;
}

/** Group "1" holds the urgencies, group "2" the types. */
export const getWorkOrderConfig = () =>
  ask<{ id: Id; value: WorkOrderOption[] }[]>([{ value: [] }], '/api/work_order/config', {});

export interface WorkOrderAccount {
  /** Such as "MT5-Live". */
  label: string;
  /** Server and login, such as "1-10001". */
  value: string;
}

export const getWorkOrderAccounts = () =>
  ask<WorkOrderAccount[]>([{ label: '', value: '' }], '/api/work_order/account');
