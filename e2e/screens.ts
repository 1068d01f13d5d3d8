import type { ParamsGiven } from '../src/core/navigation/routeParams';
import { BROKER_ROUTES, type RootRoute } from '../src/core/navigation/routes';

import type { Opening } from './app';

/** What a route opens with, by a text that stands there once it has loaded; or why it is left out. */
type Looks<Name extends RootRoute> =
  Record<string, ParamsGiven<Name> | Record<string, never>> | string;

const IDENTITY = { email: 'newcomer@demo.example', platform: 'Google', bind_id: 'a' };

const LOOKS: { [Name in RootRoute]: Looks<Name> } = {
  // Trading
  homeTabs: {
    XAUUSD: { screen: 'home' },
    Equity: { screen: 'orders' },
    'Total Assets(USD)': { screen: 'assets' },
    'Download Center': { screen: 'mine' },
  },
  kline: { EURUSD: { symbolName: 'EURUSD' } },
  trade: { EURUSD: { symbolName: 'EURUSD' } },
  report: { 'Equity Curve': {} },

  // Funding
  depositChannel: { 'Viet QR': {} },
  confirmDeposit: { 'Card Payment': {} },
  localBankDeposit: { 'Remittance Certificate': { id: 14 } },
  withdraw: { 'Fee: 1 USD': {} },
  transfer: { 'To Account': {} },
  depositType: { 'Demo International': {} },
  currencyWallet: { 'Wallet Address': {} },
  addBankCard: { 'Name entry reference': { type: 'WIT' } },

  // Members
  login: { "Don't have an account?": {} },
  register: { 'Company Account': {} },
  forgetPassword: { 'Reset Password': {} },
  thirdParty: { 'Create a new REDOV account': IDENTITY },
  thirdPartyBind: { 'Confirm Link': IDENTITY },
  thirdPartyRegister: { 'Company Account': IDENTITY },
  archive: { 'About you': {} },
  personalData: { 'Registration Time': {} },
  editPersonalBio: { 'Submit for review': {} },
  securityCenter: { 'Login Password': {} },
  manageAccount: { 'Delete Account': {} },
  googleAuthenticator: { 'Download Authenticator App': {} },
  googleAuthenticatorNext: { 'Secret Key': { secret: 'GEZDGNBVGY3TQOJQ' } },
  accesskey: { 'Add Passkey': {} },
  deviceManage: { 'Current Device': {} },
  logsTabView: { Region: {} },
  loginLogs: 'the first tab of logsTabView',
  operationLog: { 'Operation Device': {} },
  settings: { Version: {} },
  themeMode: { 'Follow System': {} },
  customerService: { 'View More': {} },
  workOrderCenter: { 'Issue Description': {} },
  workOrderDetail: { 'Reply Content': { id: 5001 } },
  newWorkOrder: { 'Work Order Type': {} },
  personalDownloadCenter: { 'All modules': {} },
  downloadCenter: 'the same screen as personalDownloadCenter',
  contractAgreement: { 'Agreement Type': {} },
  agreementsDetails: { 'Handwritten Signature': { uuid: 'a', url: 'a.pdf', status: 1 } },
  richText: { 'Privacy Policy': { type: 'privacy_policy', title: 'Privacy Policy' } },
  htmlRichTextRender: { Terms: { type: 'this_follow_agreement', title: 'Terms' } },

  // Content and referrals
  platformActivities: { 'Swap rates': {} },
  notice: { 'Swap rates': {} },
  activityDetails: { 'Activity Period': { id: 60 } },
  announcementDetails: { 'Notification Time': { id: 900 } },
  videoDetails: { 'Course Details': { id: 24 } },
  liveDetails: { 'Live Time': { id: 297 } },
  personalLoyaltyReward: { 'Mini Game': {} },
  loyaltyReward: { 'Social Tasks': {} },
  minePublicize: { 'Get Code': {} },
  rakeBack: { 'Save QR Code': {} },
  myClient: { 'Priya Haddad': {} },
  clientInfo: { 'Daily Rebates': { id: 1132 } },
  dailyCommission: { "Client's Daily Rebates": { id: 1133, timer: 0 } },

  // Copy trading
  followTradePage: { 'My Copy': {} },
  searchPage: { 'Calm Water': { type: 'QEL' } },
  originPlatformMore: { 'Nordic Swing': {} },
  originPlatformSignalDetails: { 'Trading Statistics': { id: 6003 } },
  thisplatform: { XAUUSD: { detailData: { signal_id: 6003 } } },
  originMyCopy: { 'Quiet Majors': {} },
  originReplenishment: { 'Confirm Replenishment': { copy_id: 9001, signal_id: 6001 } },
  originMyRelease: { 'Sure Profit': {} },
  originReleaseForm: { 'Signal Account': {} },
  originEditSignal: { 'Signal Photo': { signal_id: 6027, sign_name: 'Sure Profit' } },
  originRecommend: { 'The Patient One': {} },
  originRecommendDetails: { 'Settlement Time': { item: { signal_id: 6020, copy_id: 9052 } } },
  spanPlatformMore: { 'High Yield': {} },
  spanPlatformSignalDetails: { 'Trading Statistics': { id: 6028 } },
  crossPlatform: { EURUSD: { detailData: { signal_id: 6028 } } },
  spanMyCopy: { 'Harbour Lights': {} },
  spanReplenishment: { 'Confirm Replenishment': { copy_id: 9054, signal_id: 6029 } },
  spanMyRelease: { 'World Tour': {} },
  spanReleaseForm: { 'Signal Account': {} },
  spanEditSignal: { 'Signal Photo': { signal_id: 6040, sign_name: 'World Tour' } },
  spanRecommend: { 'Copper Kettle': {} },
  spanRecommendDetails: { 'Settlement Time': { item: { signal_id: 6028, copy_id: 9067 } } },
  qelMore: { 'Calm Water': {} },
  signalDetail: { 'Trading Introduction': { id: 'S7001' } },
  qelMyCopy: { 'Investment Net Worth': {} },
  qelMyCopyDetails: { 'Stop Copy Trading': { item: { id: 70001, uuid: 'S7001' } } },
  qelMyRelease: { 'Morning Coffee': {} },
  qelRelease: { Leverage: {} },
  qelEditSignal: { 'Signal Photo': { uuid: 'S7013', strategy_name: 'Morning Coffee' } },
  qelReleaseDetail: { 'Lars Holt': { id: 'S7013' } },
  recommend: { 'Golden Ratio': {} },
  recommendDetails: { 'Settlement Time': { item: { uuid: 'S7005', copy_id: 70029 } } },
  pammDetail: { 'Trading Introduction': { pammId: 'P4001' } },
  subscribePamm: { 'Harbour Income': {} },
  pammRecommend: { 'Metals and Majors': {} },
  pammRecommendDetails: { 'Settlement Time': { item: { uuid: 'P4013', copy_id: 7037 } } },
  releasePamm: { 'Metals and Majors': {} },
  releasePammDetail: { 'Caleb Stone': { data: { uuid: 'P4013', signal_search_status: 1 } } },
  publishPamm: { 'Server Type': {} },
  editPamm: { 'Trading Introduction': { uuid: 'P4013', data: { uuid: 'P4013' } } },

  // The introducing broker's side
  IBAppMain: {
    'Total Assets': {},
    'Total Deposit (USD)': { screen: 'CustomerIb' },
    'Total Deposit Amount': { screen: 'FundsIb' },
    'Personal Area': { screen: 'MineIb' },
    'Statistics Scope Details': { screen: 'ReportIb' },
    'Total Count': { screen: 'ReportIb', params: { activeTab: 'CommissionDetails' } },
    'Volume (lots': { screen: 'ReportIb', params: { activeTab: 'CommissionReport' } },
    'USC Lots': { screen: 'ReportIb', params: { activeTab: 'TradeReport' } },
  },
  customerDetail: { 'View Sub Customers': { member_id: 1101, nickname: 'Mia1' } },
  memberAssets: { 'Wallet Account': { member_id: 1101, nickname: 'Mia1' } },
  tradeAccount: { 'MT Server': { member_id: 1101, nickname: 'Mia1' } },
  commissionDetails: { 'Rebates Type': { member_id: 1101 } },
  ibGroup: { 'client1104@demo.example': {} },
  allotRecord: { 'client1104@demo.example': {} },
  accountOpenManage: { 'Superior Name': {} },
  commissionSet: { 'My Rebates': { member_id: 1101, nickname: 'Mia1' } },
  inviteManage: { S1002: {} },
  createInviteCode: { 'Forbid client choosing account type': {} },
  directLevelDetail: { 'Tara Trader': { level: 1 } },

  notFound: { 'Go to Home': {} },
  demo: 'a gallery of components for developers',
};

const VISITOR_ROUTES: RootRoute[] = [
  'login',
  'register',
  'forgetPassword',
  'thirdParty',
  'thirdPartyBind',
  'thirdPartyRegister',
];

const TRADER = 'trader@demo.example';
const PARTNER = 'partner@demo.example';

function viewerOf(route: RootRoute): string | null {
  if (VISITOR_ROUTES.includes(route)) return null;
  return BROKER_ROUTES.includes(route) ? PARTNER : TRADER;
}

/** With a text that stands there once it has loaded. */
export type Screen = [text: string, ...Opening];

const screensOf = (viewer: string | null): Screen[] =>
  (Object.entries(LOOKS) as [RootRoute, Looks<RootRoute>][]).flatMap(([route, looks]) =>
    typeof looks === 'string' || viewerOf(route) !== viewer
      ? []
      : Object.entries(looks).map(([text, params]): Screen => [text, route, params]),
  );

/** Who sees which screens. Visitors have no address. */
export const SCREENS = [TRADER, PARTNER, null].map((email) => [email, screensOf(email)] as const);

/** What one test opens, after a single start of the app. */
export const inGroups = (screens: Screen[], size: number): Screen[][] =>
  screens.length > 0 ? [screens.slice(0, size), ...inGroups(screens.slice(size), size)] : [];
