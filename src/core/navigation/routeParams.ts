import type { CopySubscriptionRecord } from '../api/followCopiesApi';
import type { CopyShareInviteRecord } from '../api/followSharesApi';
import type { CopySignalDetail } from '../api/followSignalsApi';
import type { WithdrawAccount } from '../api/fundingApi';
import type { PammListConfig } from '../api/pammHoldingsApi';
import type { PublishedPammRecord } from '../api/pammManagerApi';
import type { PammShareInviteRecord } from '../api/pammSharesApi';
import type { SmartCopySubscription } from '../api/smartCopyCopiesApi';
import type { ShareInviteRecord } from '../api/smartCopySharesApi';
import { ORDER_TABS } from '../trading/constants';

import {
  count,
  flag,
  id,
  internal,
  number,
  oneOf,
  optional,
  readParams,
  record,
  text,
  type ParamTable,
  type ParamValues,
} from './param';
import type { IbTabRoute, RootRoute, TabRoute } from './routes';

/** The server names things by number or by text. */
export type Id = string | number;

/** A trading account or the wallet, as far as whoever opens a form for it knows it. */
export interface AccountParam {
  /** The login. */
  value: Id;
  server_id?: Id;
  currency?: string;
}

const account = optional(record<AccountParam>());

/** An identity of another service. A stranger's link here could bind theirs to the member's account. */
const identity = {
  email: internal(text),
  platform: optional(internal(text)),
  bind_id: internal(id),
};

const signal = { id, referrer_code: optional(text) };

/** The broker's word on a fund or signal. A link could offer again what the broker has refused. */
const review = optional(internal(number));

/** The signal to copy; to change a copy, that copy with the signal's fields. */
export type CopySetupSignal = CopySignalDetail & Partial<CopySubscriptionRecord>;

// The two products that copy between trading accounts have the same screens.

const copySetup = {
  detailData: record<CopySetupSignal>(),
  referrer_code: optional(text),
  type: optional(internal(oneOf('originPlatformEdit', 'crossPlatformEdit'))),
};

const copies = { tabIndex: optional(count) };

const figure = optional(internal(id));
const words = optional(internal(text));
const earned = optional(internal(number));

const replenishment = {
  copy_id: internal(id),
  signal_id: figure,
  signal_name: words,
  signal_apply_image: words,
  signal_currency: words,
  signal_profit_amount: figure,
  user_nickname: words,
  copy_count_ing: figure,
  copy_count: figure,
  copy_currency: words,
  mt_type: figure,
  profit: figure,
  earning_rate: figure,
};

const releaseForm = { follow_edit_rate: words };

const signalProfile = {
  signal_id: internal(id),
  sign_name: words,
  apply_image: words,
  desc: words,
  follow_edit_rate: words,
  reject_reason: words,
};

const sharedCopy = { item: record<CopyShareInviteRecord>() };

/** A member in the broker's network, as the list says who they are. */
const networkMember = { member_id: id, nickname: words, realname: words, userType: words };

/** A stranger's words over the broker's text would look like the broker's. */
const articleTitle = optional(internal(text));

/**
 * The parameters of each root route and tab; those without a line take none. A link that lacks a
 * required one opens nothing, so screens can rely on them; a required internal one closes the route
 * to every link.
 */
export const ROUTE_PARAMS = {
  // Tabs
  home: { pageIndex: optional(text) },
  orders: { activeTab: optional(oneOf(...Object.values(ORDER_TABS))) },

  // Trading
  kline: {
    symbolName: optional(text),
    // What the server says of the symbol; a link has no say in it.
    description: words,
    digits: optional(internal(count)),
    klineDate: optional(record<{ label: string; value: Id }[]>()),
  },
  trade: {
    symbolName: optional(text),
    // One press sends the order, so nobody else may fill it in.
    SellBuy: optional(internal(number)),
    volume: optional(internal(number)),
  },

  // Funding
  confirmDeposit: { id: optional(id), account },
  localBankDeposit: { id, account },
  withdraw: { account },
  transfer: { account, fromAccount: account },
  currencyWallet: {
    isEdit: optional(internal(flag)),
    editData: optional(record<WithdrawAccount>()),
  },
  addBankCard: {
    type: optional(oneOf('bank', 'WIT')),
    isEdit: optional(internal(flag)),
    isView: optional(internal(flag)),
    editData: optional(record<WithdrawAccount>()),
  },

  // Members
  register: { inviteCode: optional(text), inviteCodeLocked: optional(flag) },
  thirdParty: identity,
  thirdPartyBind: identity,
  thirdPartyRegister: identity,
  securityCenter: {
    type: optional(text),
    isVerify: optional(flag),
    pageIndex: optional(text),
  },
  googleAuthenticatorNext: {
    // A link here could bind a stranger's authenticator to the member's account.
    secret: internal(text),
    username: optional(internal(text)),
    passageKey: optional(internal(text)),
  },
  workOrderDetail: { id },
  contractAgreement: { type: optional(text) },
  agreementsDetails: {
    id: optional(id),
    uuid: id,
    type_text: optional(text),
    // Which document the member sees, and whether they can sign it.
    url: internal(text),
    status: optional(internal(number)),
  },
  downloadCenter: { moduleName: optional(text) },
  personalDownloadCenter: { moduleName: optional(text) },
  richText: { type: optional(text), title: articleTitle },
  htmlRichTextRender: { type: text, title: articleTitle },

  // Content and referrals
  announcementDetails: { id },
  activityDetails: { id },
  videoDetails: { id },
  liveDetails: { id },
  clientInfo: { id, createTime: optional(id) },
  dailyCommission: {
    id,
    /** The day, in unix seconds, and what it brought. */
    timer: number,
    totalVolumeNums: earned,
    totalUsdAmount: earned,
    saleCommission: earned,
  },

  // Copy trading
  followTradePage: { type: optional(text) },
  searchPage: {
    type: optional(oneOf('QEL', 'PAMM', 'OriginPlatform', 'SpanPlatform')),
    tradeAllowed: optional(flag),
  },
  pammDetail: {
    pammId: id,
    referrer_code: optional(text),
    name: optional(text),
    signal_search_status: review,
  },
  releasePammDetail: {
    data: record<PublishedPammRecord>(),
    config: optional(record<PammListConfig>()),
  },
  publishPamm: { pamm_edit_rate: words },
  editPamm: {
    uuid: internal(text),
    data: record<PublishedPammRecord>(),
    pamm_edit_rate: words,
    reject_reason: words,
  },
  pammRecommendDetails: { item: record<PammShareInviteRecord>() },
  qelMore: { type: optional(text) },
  signalDetail: { ...signal, signal_audit_status: review },
  qelMyCopy: copies,
  qelMyCopyDetails: { item: record<SmartCopySubscription>() },
  qelReleaseDetail: { id, signal_audit_status: review },
  qelRelease: { qel_edit_rate: words },
  qelEditSignal: {
    uuid: internal(text),
    strategy_name: words,
    description: words,
    profile_photo: words,
    is_overt: optional(internal(number)),
    qel_edit_rate: words,
    reject_reason: words,
  },
  recommendDetails: { item: record<ShareInviteRecord>() },
  originPlatformMore: { type: optional(text) },
  originPlatformSignalDetails: { ...signal, status: review },
  spanPlatformMore: { type: optional(text) },
  spanPlatformSignalDetails: { ...signal, status: review },
  thisplatform: copySetup,
  crossPlatform: copySetup,
  originMyCopy: copies,
  spanMyCopy: copies,
  originReplenishment: replenishment,
  spanReplenishment: replenishment,
  originReleaseForm: releaseForm,
  spanReleaseForm: releaseForm,
  originEditSignal: signalProfile,
  spanEditSignal: signalProfile,
  originRecommendDetails: sharedCopy,
  spanRecommendDetails: sharedCopy,

  // The introducing broker's side: its tabs, and the pages behind them
  ReportIb: {
    activeTab: optional(
      oneOf('ProxyReport', 'CommissionReport', 'CommissionDetails', 'TradeReport'),
    ),
    /** Rebates of trading, copies or managed accounts. */
    activeFilter: optional(oneOf('0', '1', '2')),
    tradeKeyword: optional(text),
    /** Whose trades the rebates come from. */
    member_id: optional(id),
  },
  FundsIb: {
    oryType: optional(oneOf('depositDetails', 'withdrawaDetails', 'giftDetails')),
    tabIndex: optional(count),
    member_id: optional(id),
  },
  customerDetail: {
    member_id: id,
    nickname: words,
    // Whether the broker may set the rebates of others, or of this one.
    authComShow: optional(internal(flag)),
    commission_button: optional(internal(flag)),
  },
  commissionDetails: { member_id: optional(id), activeFilter: optional(text) },
  memberAssets: networkMember,
  tradeAccount: networkMember,
  commissionSet: { member_id: id, nickname: words },
  directLevelDetail: { level: optional(id) },
} as const satisfies Partial<Record<Route, ParamTable>>;

type Table = typeof ROUTE_PARAMS;
export type Route = RootRoute | TabRoute | IbTabRoute;
export type RouteWithParams = keyof Table;

/** What a screen reads. */
export type ParamsRead<Name extends RouteWithParams> = ParamValues<Table[Name]>;

/** One of the tabs that a route holds. */
type TabTarget<Tab extends TabRoute | IbTabRoute> = {
  [Name in Tab]: { screen: Name; params?: ParamsGiven<Name> };
}[Tab];

/** What a route is opened with; undefined where that may be nothing. */
export type ParamsGiven<Name extends Route> = Name extends 'homeTabs'
  ? TabTarget<TabRoute> | undefined
  : Name extends 'IBAppMain'
    ? TabTarget<IbTabRoute> | undefined
    : Name extends RouteWithParams
      ? ParamsRead<Name> | (Record<never, never> extends ParamsRead<Name> ? undefined : never)
      : undefined;

/** The arguments after a route's name: its parameters, which may be left out if all are optional. */
export type ParamArgs<Name extends Route> =
  undefined extends ParamsGiven<Name> ? [params?: ParamsGiven<Name>] : [params: ParamsGiven<Name>];

/** Of any text, since links name what they like. */
const tableOf = (route: string): ParamTable =>
  Object.hasOwn(ROUTE_PARAMS, route) ? ROUTE_PARAMS[route as RouteWithParams] : {};

export const isInternal = (route: string, name: string): boolean =>
  Object.entries(tableOf(route)).some(([own, param]) => own === name && param.isInternal);

/** Whether the route can open with these parameters. */
export function hasRequired(route: string, params: object = {}): boolean {
  const table = tableOf(route);
  const values = readParams(table, params);
  return Object.entries(table).every(([name, param]) => param.isOptional || name in values);
}
