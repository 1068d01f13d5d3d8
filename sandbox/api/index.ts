import type { Family, Handler, Services } from '../reply';

import { createAccountOpeningHandlers } from './accountOpening';
import { createAccountReportHandlers } from './accountReports';
import { createAccountHandlers } from './accounts';
import { createAgreementHandlers } from './agreements';
import { createAssetHandlers } from './assets';
import { createAuthenticatorHandlers } from './authenticators';
import { createCampaignHandlers } from './campaigns';
import { createChartHandlers } from './charts';
import { createContactDetailHandlers } from './contactDetails';
import { createContentHandlers } from './content';
import { createContentReviewHandlers } from './contentReview';
import { createControlHandlers } from './control';
import { createCopiedProductHandlers } from './copiedProducts';
import { createCountryHandlers } from './countries';
import { createCourseHandlers } from './courses';
import { createCustomerManagerHandlers } from './customerManagers';
import { createDepositHandlers } from './deposits';
import { createDownloadHandlers } from './downloads';
import { createExternalAccountHandlers } from './externalAccounts';
import { createCommonFollowHandlers } from './follow/common';
import { createFollowHandlers } from './follow/handlers';
import { createFundingHandlers } from './funding';
import { createIbAccountHandlers } from './ib/accounts';
import { createIbAllotmentHandlers } from './ib/allotments';
import { createIbCommissionLogHandlers } from './ib/commissionLogs';
import { createIbCommissionReportHandlers } from './ib/commissionReports';
import { createIbCustomerHandlers } from './ib/customers';
import { createIbDashboardHandlers } from './ib/dashboard';
import { forBrokers } from './ib/forBrokers';
import { createIbFundHandlers } from './ib/funds';
import { createIbInviteCodeHandlers } from './ib/inviteCodes';
import { createIbOpenGroupHandlers } from './ib/openGroups';
import { createIbProxyReportHandlers } from './ib/proxyReport';
import { createIbRebateRuleHandlers } from './ib/rebateRules';
import { createIbTradeHandlers } from './ib/trades';
import { createIdentityHandlers } from './identity';
import { createLoginRecordHandlers } from './loginRecords';
import { createMemberHandlers } from './members';
import { createMovementHandlers } from './movements';
import { createPammHandlers } from './pamm/handlers';
import { createPayoutAccountHandlers } from './payoutAccounts';
import { createProfileHandlers } from './profiles';
import { createPromotionHandlers } from './promotions';
import { createPublicHandlers } from './public';
import { createPublicationHandlers } from './publications';
import { createReferralHandlers } from './referrals';
import { createRewardHandlers } from './rewards';
import { createSecurityHandlers } from './security';
import { createSignInHandlers } from './signIn';
import { createSmartCopyingHandlers } from './smartCopy/handlers';
import { createTradeHistoryHandlers } from './tradeHistory';
import { createTradingHandlers } from './trading';
import { createTransferHandlers } from './transfers';
import { createUploadHandlers } from './uploads';
import { createWithdrawalHandlers } from './withdrawals';
import { createWorkOrderHandlers } from './workOrders';

/**
 * One file per family of endpoints, as in `src/core/api`. To answer one more:
 *
 *     '/api/exchange/switch': forMember<typeof api.switchDefaultAccount>(({ member, body }) => …),
 *
 * The request function gives the types of `body` and of what is returned, which becomes the reply's
 * `data`; `forAnyone` answers visitors too. A `Refusal` thrown is a reply with another code than
 * 200, `say` sets the message of a good one. Money, accounts and clerks' decisions are in the
 * `book`; what only this family knows is a variable of its `create…` function.
 */
const FAMILIES: Family[] = [
  createPublicHandlers,
  createCountryHandlers,
  createMemberHandlers,
  createSecurityHandlers,
  createSignInHandlers,
  createAccountHandlers,
  createAccountOpeningHandlers,
  createExternalAccountHandlers,
  createTradingHandlers,
  createTradeHistoryHandlers,
  createMovementHandlers,
  createAssetHandlers,
  createAccountReportHandlers,
  createPayoutAccountHandlers,
  createTransferHandlers,
  createFundingHandlers,
  createDepositHandlers,
  createWithdrawalHandlers,
  createChartHandlers,
  createIdentityHandlers,
  createAgreementHandlers,
  createContactDetailHandlers,
  createAuthenticatorHandlers,
  createLoginRecordHandlers,
  createProfileHandlers,
  createWorkOrderHandlers,
  createCustomerManagerHandlers,
  createPublicationHandlers,
  createCourseHandlers,
  createReferralHandlers,
  createPromotionHandlers,
  createRewardHandlers,
  createContentHandlers,
  createCampaignHandlers,
  createContentReviewHandlers,
  createCommonFollowHandlers,
  createFollowHandlers('follow'),
  createFollowHandlers('follow2'),
  createPammHandlers,
  createSmartCopyingHandlers,
  createCopiedProductHandlers,
  ...[
    createIbCustomerHandlers,
    createIbAccountHandlers,
    createIbFundHandlers,
    createIbDashboardHandlers,
    createIbProxyReportHandlers,
    createIbCommissionReportHandlers,
    createIbCommissionLogHandlers,
    createIbTradeHandlers,
    createIbRebateRuleHandlers,
    createIbAllotmentHandlers,
    createIbOpenGroupHandlers,
    createIbInviteCodeHandlers,
  ].map(forBrokers),
  createUploadHandlers,
  createControlHandlers,
];

export function createHandlers(services: Services): Map<string, Handler> {
  const handlers = new Map<string, Handler>();
  for (const family of [...FAMILIES, createDownloadHandlers(handlers)]) {
    for (const [path, handler] of Object.entries(family(services))) {
      if (handlers.has(path)) throw new Error(`${path} is answered twice`);
      handlers.set(path, handler);
    }
  }
  return handlers;
}
