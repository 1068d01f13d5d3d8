import { ask, askKeys, askValues } from '../http/ask';
import { post } from '../http/client';

import type { Id, List } from './shapes';
import type { ProfilePicture } from './signalProfileApi';

/** Their callers tell of what goes wrong. */
const UNTOLD = { showToast: false };

/** The texts have been reviewed: 2 when a text went without. */
interface PammProfile {
  name: string;
  description: string;
  /** The address of a picture from the list. */
  profile_photo: string;
  check_content_result: 1 | 2;
}

/** Percent for those who have invited an investor; levels are texts from "1" on. */
export interface PammInviteRate {
  level: string;
  value: number;
}

// The account that a new product trades on

export const getPammServerList = () =>
  askValues<{ id: Id; name: string }>([], '/api/pamm/mt_server_list');

export const getPammServerParams = (params: { server_id: number }) =>
  ask<{ account_type_list: string[]; leverage_list: string[] }>(
    { account_type_list: [], leverage_list: [] },
    '/api/pamm/account_type_list',
    params,
  );

// Its terms

/** The settlement cycles: "days", "weeks", "months", "month_end". */
export const getPammSettleTypeList = () => askKeys('/api/v2/pamm/settle_type_list');

export const getPammPictures = () =>
  ask<List<ProfilePicture>>({ list: [] }, '/api/pamm/pamm_pic_list', { page: 1, page_size: 100 });

export interface PammPublishRequest extends PammProfile {
  mt_server_id: number;
  account_type: string;
  max_leverage: number;
  currency_symbol: string;
  /** 1 public, 0 private. */
  is_overt: 0 | 1;
  /** The rates are percent; the management fee is for a year. */
  performace_fee: number;
  management_fee: number;
  share1_value: number;
  share2_value: number;
  commission_value: PammInviteRate[];
  minimum_deposit: 0;
  settle_interval_type: string;
  /** 1: investors see the trades. */
  trade_visible_status: 0 | 1;
}

export const publishPamm = (product: PammPublishRequest) =>
  post('/api/v2/pamm/publish', product, UNTOLD);

/** Commissions that the product has go back as they came. */
export interface PammEditRequest extends PammProfile {
  uuid: string;
  share1_value?: number;
  share2_value?: number;
  commission_value?: PammInviteRate[];
}

export const editPamm = (change: PammEditRequest) => post('/api/pamm/edit_my_pub', change, UNTOLD);

/** The same on servers of the second version. */
export const editPammData = (change: PammEditRequest) =>
  post('/api/v2/pamm/edit_pamm', change, UNTOLD);
