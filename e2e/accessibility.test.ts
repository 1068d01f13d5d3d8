import { AxeBuilder } from '@axe-core/playwright';
import type { Page } from '@playwright/test';

import { expect, openScreen, test, type Opening } from './app';

/** Each screen with a text that stands there once it has loaded. A new screen joins in one line. */
const MEMBER_SCREENS: [text: string, ...Opening][] = [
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
const VISITOR_SCREENS: typeof MEMBER_SCREENS = [
  ["Don't have an account?", 'login'],
  ['Company Account', 'register'],
  ['Reset Password', 'forgetPassword'],
];

/** Many pale texts have their colours from the design; below this nobody can read them. */
const LEAST_CONTRAST = 2;

/** What is wrong with the screen in front, by the checker's rules, with the elements concerned. */
async function findFaults(page: Page, colorScheme: 'light' | 'dark'): Promise<string[]> {
  await page.emulateMedia({ colorScheme });
  const checker = new AxeBuilder({ page });
  // Only the colours differ in dark mode.
  if (colorScheme === 'dark') checker.withRules('color-contrast');
  else checker.withTags(['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa']);
  const { violations } = await checker.analyze();
  return violations.flatMap(({ id, nodes }) =>
    nodes
      .filter(({ any: [check] }) => !(check?.data?.contrastRatio >= LEAST_CONTRAST))
      .map(({ html }) => `${id}: ${html}`),
  );
}

async function checkScreens(page: Page, screens: typeof MEMBER_SCREENS): Promise<void> {
  const faults: Record<string, string[]> = {};
  for (const [text, ...opening] of screens) {
    await openScreen(page, ...opening);
    await expect(page.getByText(text).filter({ visible: true }).first()).toBeVisible();
    for (const colorScheme of ['light', 'dark'] as const) {
      const found = await findFaults(page, colorScheme);
      if (found.length > 0) faults[`${opening[0]}: ${text} (${colorScheme})`] = found;
    }
  }
  expect(faults).toEqual({});
}

test.beforeEach(({ page }) =>
  page.addInitScript(() => localStorage.setItem('followSystem', 'true')),
);

test('an outside checker finds nothing that keeps members from using their screens', async ({
  page,
  startAs,
}) => {
  test.setTimeout(20_000 + MEMBER_SCREENS.length * 15_000);
  await startAs('trader@demo.example');
  await checkScreens(page, MEMBER_SCREENS);
});

test('nor visitors from theirs', async ({ page, start }) => {
  test.setTimeout(20_000 + VISITOR_SCREENS.length * 15_000);
  await start();
  await checkScreens(page, VISITOR_SCREENS);
});
