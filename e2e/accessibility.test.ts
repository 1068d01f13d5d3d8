import { AxeBuilder } from '@axe-core/playwright';
import type { Page } from '@playwright/test';

import { expect, openScreen, test, type Opening } from './app';

type Screen = [text: string, ...Opening];

/** Each screen with a text that stands there once it has loaded. A new screen joins in one line. */
const TRADER_SCREENS: Screen[] = [
  ['XAUUSD', 'homeTabs', { screen: 'home' }],
  ['Equity', 'homeTabs', { screen: 'orders' }],
  ['Download Center', 'homeTabs', { screen: 'mine' }],
  ['EURUSD', 'kline', { symbolName: 'EURUSD' }],
  ['EURUSD', 'trade', { symbolName: 'EURUSD' }],
  ['Fee: 1 USD', 'withdraw'],
  ['To Account', 'transfer'],
  ['Demo International', 'depositType'],
  ['Wallet Address', 'currencyWallet'],
  ['Name entry reference', 'addBankCard', { type: 'WIT' }],
  ['Login Password', 'securityCenter'],
  ['Delete Account', 'manageAccount'],
  ['Download Authenticator App', 'googleAuthenticator'],
  ['Secret Key', 'googleAuthenticatorNext', { secret: 'GEZDGNBVGY3TQOJQ' }],
  ['Add Passkey', 'accesskey'],
  ['Registration Time', 'personalData'],
  ['Submit for review', 'editPersonalBio'],
  ['View More', 'customerService'],
  ['Issue Description', 'workOrderCenter'],
  ['Reply Content', 'workOrderDetail', { id: 5001 }],
  ['Work Order Type', 'newWorkOrder'],
  ['All modules', 'personalDownloadCenter'],
  ['Current Device', 'deviceManage'],
  ['Region', 'logsTabView'],
  ['Version', 'settings'],
  ['Follow System', 'themeMode'],
  ['Agreement Type', 'contractAgreement'],
  ['Handwritten Signature', 'agreementsDetails', { uuid: 'a', url: 'a.pdf', status: 1 }],
  ['Terms', 'htmlRichTextRender', { type: 'this_follow_agreement', title: 'Terms' }],
  ['About you', 'archive'],
  ['Save QR Code', 'rakeBack'],
  ['Priya Haddad', 'myClient'],
  ['Daily Rebates', 'clientInfo', { id: 1132 }],
  ["Client's Daily Rebates", 'dailyCommission', { id: 1133, timer: 0 }],
  ['Privacy Policy', 'richText', { type: 'privacy_policy', title: 'Privacy Policy' }],
  ['Swap rates', 'platformActivities'],
  ['Swap rates', 'notice'],
  ['Activity Period', 'activityDetails', { id: 60 }],
  ['Notification Time', 'announcementDetails', { id: 900 }],
  ['Course Details', 'videoDetails', { id: 24 }],
  ['Live Time', 'liveDetails', { id: 297 }],
  ['Mini Game', 'personalLoyaltyReward'],
  ['Get Code', 'minePublicize'],
  ['Trading Statistics', 'originPlatformSignalDetails', { id: 6003 }],
  ['Trading Statistics', 'spanPlatformSignalDetails', { id: 6028 }],
  ['High Yield', 'spanPlatformMore'],
  ['EURUSD', 'crossPlatform', { detailData: { signal_id: 6028 } }],
  ['Harbour Lights', 'spanMyCopy'],
  ['Confirm Replenishment', 'spanReplenishment', { copy_id: 9054, signal_id: 6029 }],
  ['World Tour', 'spanMyRelease'],
  ['Signal Account', 'spanReleaseForm'],
  ['Signal Photo', 'spanEditSignal', { signal_id: 6040, sign_name: 'World Tour' }],
  ['Copper Kettle', 'spanRecommend'],
  ['Settlement Time', 'spanRecommendDetails', { item: { signal_id: 6028, copy_id: 9067 } }],
  ['Trading Introduction', 'signalDetail', { id: 'S7001' }],
  ['Investment Net Worth', 'qelMyCopy'],
  ['Stop Copy Trading', 'qelMyCopyDetails', { item: { id: 70001, uuid: 'S7001' } }],
  ['Morning Coffee', 'qelMyRelease'],
  ['Leverage', 'qelRelease'],
  ['Signal Photo', 'qelEditSignal', { uuid: 'S7013', strategy_name: 'Morning Coffee' }],
  ['Lars Holt', 'qelReleaseDetail', { id: 'S7013' }],
  ['Golden Ratio', 'recommend'],
  ['Settlement Time', 'recommendDetails', { item: { uuid: 'S7005', copy_id: 70029 } }],
  ['Trading Introduction', 'pammDetail', { pammId: 'P4001' }],
  ['Harbour Income', 'subscribePamm'],
  ['Metals and Majors', 'pammRecommend'],
  ['Settlement Time', 'pammRecommendDetails', { item: { uuid: 'P4013', copy_id: 7037 } }],
  ['Metals and Majors', 'releasePamm'],
  ['Caleb Stone', 'releasePammDetail', { data: { uuid: 'P4013', signal_search_status: 1 } }],
  ['Server Type', 'publishPamm'],
  ['Trading Introduction', 'editPamm', { uuid: 'P4013', data: { uuid: 'P4013' } }],
];
const PARTNER_SCREENS: Screen[] = [
  ['Total Assets', 'IBAppMain'],
  ['Total Deposit (USD)', 'IBAppMain', { screen: 'CustomerIb' }],
  ['Total Deposit Amount', 'IBAppMain', { screen: 'FundsIb' }],
  ['Personal Area', 'IBAppMain', { screen: 'MineIb' }],
  ['Statistics Scope Details', 'IBAppMain', { screen: 'ReportIb' }],
  ['Total Count', 'IBAppMain', { screen: 'ReportIb', params: { activeTab: 'CommissionDetails' } }],
  ['Volume (lots', 'IBAppMain', { screen: 'ReportIb', params: { activeTab: 'CommissionReport' } }],
  ['USC Lots', 'IBAppMain', { screen: 'ReportIb', params: { activeTab: 'TradeReport' } }],
  ['View Sub Customers', 'customerDetail', { member_id: 1101, nickname: 'Mia1' }],
  ['Wallet Account', 'memberAssets', { member_id: 1101, nickname: 'Mia1' }],
  ['MT Server', 'tradeAccount', { member_id: 1101, nickname: 'Mia1' }],
  ['Rebates Type', 'commissionDetails', { member_id: 1101 }],
  ['client1104@demo.example', 'ibGroup'],
  ['client1104@demo.example', 'allotRecord'],
  ['Superior Name', 'accountOpenManage'],
  ['My Rebates', 'commissionSet', { member_id: 1101, nickname: 'Mia1' }],
  ['S1002', 'inviteManage'],
  ['Forbid client choosing account type', 'createInviteCode'],
  ['Tara Trader', 'directLevelDetail', { level: 1 }],
];
const VISITOR_SCREENS: Screen[] = [
  ["Don't have an account?", 'login'],
  ['Company Account', 'register'],
  ['Reset Password', 'forgetPassword'],
];

/** Who sees which screens. Visitors have no address. */
const SCREENS: [email: string | null, screens: Screen[]][] = [
  ['trader@demo.example', TRADER_SCREENS],
  ['partner@demo.example', PARTNER_SCREENS],
  [null, VISITOR_SCREENS],
];

/** Starting the app takes longer than checking a screen; more screens in one test leave workers idle. */
const SCREENS_PER_TEST = 6;

/** Plenty on a busy machine. A screen that hangs is reported by its name before the test runs out of time. */
const TIME_PER_SCREEN = 40_000;

/** Many pale texts have their colours from the design; below this nobody can read them. */
const LEAST_CONTRAST = 2;

/** What is wrong with all that can be seen, by the checker's rules, with the elements concerned. */
async function findFaults(page: Page, colorScheme: 'light' | 'dark'): Promise<string[]> {
  await page.emulateMedia({ colorScheme });
  const { violations } = await new AxeBuilder({ page })
    .options({
      // Only the colours differ in dark mode.
      runOnly:
        colorScheme === 'dark' ? ['color-contrast'] : ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa'],
      resultTypes: ['violations'],
    })
    // Otherwise it waits half a minute for each frame that may run no scripts.
    .setLegacyMode()
    .analyze();
  return violations.flatMap(({ id, nodes }) =>
    nodes
      .filter(({ any: [check] }) => !(check?.data?.contrastRatio >= LEAST_CONTRAST))
      .map(({ html }) => `${id} (${colorScheme}): ${html}`),
  );
}

async function checkScreen(page: Page, [text, ...opening]: Screen): Promise<string[]> {
  // Closes the screen before. The checker would go through all that lie below, too.
  await openScreen(page, 'homeTabs', { screen: 'home' });
  await openScreen(page, ...opening);
  await expect(page.getByText(text).filter({ visible: true }).first()).toBeVisible();
  return [...(await findFaults(page, 'light')), ...(await findFaults(page, 'dark'))];
}

const inGroups = (screens: Screen[]): Screen[][] =>
  screens.length > 0
    ? [screens.slice(0, SCREENS_PER_TEST), ...inGroups(screens.slice(SCREENS_PER_TEST))]
    : [];

test.describe('an outside checker finds nothing that keeps people from using their screens', () => {
  test.beforeEach(({ page }) =>
    page.addInitScript(() => localStorage.setItem('followSystem', 'true')),
  );

  for (const [email, screens] of SCREENS)
    for (const group of inGroups(screens))
      test(`${email ?? 'visitors'}: ${group.map(([, name]) => name).join(', ')}`, async ({
        page,
        start,
        startAs,
      }) => {
        await (email ? startAs(email) : start());
        for (const screen of group) {
          const [text, name] = screen;
          const faults = await test
            .step(name, () => checkScreen(page, screen), { timeout: TIME_PER_SCREEN })
            .catch((error: unknown) => [String(error)]);
          expect.soft(faults, `${name} with "${text}"`).toEqual([]);
        }
      });
});
