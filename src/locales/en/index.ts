import accountManage from './accountManage.json';
import assets from './assets.json';
import assetsPandect from './assetsPandect.json';
import assetsTradingAccount from './assetsTradingAccount.json';
import common from './common.json';
import commonDialog from './commonDialog.json';
import contractAgreement from './contractAgreement.json';
import customerService from './customerService.json';
import dailyCommission from './dailyCommission.json';
import dashboard from './dashboard.json';
import date from './date.json';
import deposit from './deposit.json';
import depositType from './depositType.json';
import externalAccount from './externalAccount.json';
import externalCreateAccount from './externalCreateAccount.json';
import file from './file.json';
import followTrade from './followTrade.json';
import forgetPassword from './forgetPassword.json';
import home from './home.json';
import ibCommon from './ibCommon.json';
import ibCustomer from './ibCustomer.json';
import ibFunds from './ibFunds.json';
import ibMine from './ibMine.json';
import ibReport from './ibReport.json';
import kyc from './kyc.json';
import login from './login.json';
import loyaltyReward from './loyaltyReward.json';
import mine from './mine.json';
import minePublicize from './minePublicize.json';
import myClient from './myClient.json';
import order from './order.json';
import originDetail from './originDetail.json';
import originMyCopy from './originMyCopy.json';
import originRecommend from './originRecommend.json';
import originRelease from './originRelease.json';
import pamm from './pamm.json';
import pammRecommend from './pammRecommend.json';
import panelIb from './panelIb.json';
import personalData from './personalData.json';
import platformActivity from './platformActivity.json';
import qelDetail from './qelDetail.json';
import qelMyCopy from './qelMyCopy.json';
import qelRecommend from './qelRecommend.json';
import qelRelease from './qelRelease.json';
import qelSignalSquare from './qelSignalSquare.json';
import rakeBack from './rakeBack.json';
import real from './real.json';
import register from './register.json';
import securityCenter from './securityCenter.json';
import settings from './settings.json';
import signalAccount from './signalAccount.json';
import spanMyCopy from './spanMyCopy.json';
import spanPlatformIndex from './spanPlatformIndex.json';
import spanRecommend from './spanRecommend.json';
import spanRelease from './spanRelease.json';
import tabs from './tabs.json';
import thirdParty from './thirdParty.json';
import trade from './trade.json';
import transfer from './transfer.json';
import verifyPhone from './verifyPhone.json';
import withdraw from './withdraw.json';
import workOrderCenter from './workOrderCenter.json';

/** Every namespace with its texts. The file of another language holds the same tree. */
export const enMessages = {
  common,
  home,
  tabs,
  settings,
  mine,
  personalData,
  order,
  date,
  trade,
  platformActivity,
  qelRelease,
  qelMyCopy,
  qelRecommend,
  qelSignalSquare,
  qelDetail,
  workOrderCenter,
  contractAgreement,
  assetsPandect,
  assetsTradingAccount,
  assets,
  depositType,
  loyaltyReward,
  deposit,
  withdraw,
  transfer,
  followTrade,
  originRelease,
  originMyCopy,
  originDetail,
  originRecommend,
  real,
  externalAccount,
  externalCreateAccount,
  login,
  accountManage,
  file,
  commonDialog,
  myClient,
  rakeBack,
  dailyCommission,
  spanRelease,
  spanMyCopy,
  spanPlatformIndex,
  spanRecommend,
  customerService,
  forgetPassword,
  register,
  thirdParty,
  verifyPhone,
  dashboard,
  securityCenter,
  pamm,
  pammRecommend,
  panelIb,
  ibReport,
  ibMine,
  ibCommon,
  ibCustomer,
  ibFunds,
  kyc,
  minePublicize,
  signalAccount,
};
